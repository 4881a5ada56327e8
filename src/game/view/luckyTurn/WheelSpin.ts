/** The hand of a wheel: it runs round the slots and slows down onto the prize. Nobody taps anything meanwhile. */
import { type Node, timer } from '../../../engine';
import { EmptyDialog } from '../../../mg/view/common/EmptyDialog';

const SLOTS = 12;
const TURNS = 2;
const STEP = 100;
/** She sees at once that it turns: a frame is part of the first step. */
const FIRST = 80;
/** Each of the last steps takes a step's time longer. */
const SLOW = 6;
const HOLD = 500;

export class WheelSpin {
  /** Where the hand stands. */
  private slot = 0;
  private ended: (() => void) | null = null;

  /** The frame stands upright round the prize that the hand points at. */
  constructor(
    private readonly frame: Node,
    private readonly hand: Node,
  ) {}

  /** Two turns and the way to the slot; without one it comes back to where it is. */
  turnTo(target: number, ended: () => void) {
    const from = this.slot;
    this.slot = target < 0 ? from : target;
    this.ended = ended;
    EmptyDialog.ins().show();
    this.point(from);
    timer.once(FIRST, this, this.step, [from + 1, TURNS * SLOTS + this.slot - from - 1]);
  }

  /** The wheel is closed: the hand gives up, and taps are heard again. */
  stop() {
    if (!this.ended) return;
    this.ended = null;
    timer.clearAll(this);
    EmptyDialog.ins().hide();
  }

  private step(at: number, left: number) {
    this.point(at);
    if (left) timer.once(STEP * Math.max(1, SLOW + 1 - left), this, this.step, [at + 1, left - 1]);
    else timer.once(HOLD, this, this.end);
  }

  private point(at: number) {
    const angle = (360 / SLOTS) * (at % SLOTS);
    this.frame.rotation = this.hand.rotation = angle;
    for (const picture of this.frame.children) picture.rotation = -angle;
  }

  private end() {
    const { ended } = this;
    this.stop();
    ended?.();
  }
}
