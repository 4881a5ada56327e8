/**
 * Animation of a prize wheel: the hand moves from slot to slot, and slows down until it stops at the prize.
 * Meanwhile the player can't tap anything.
 */
import { type Node, timer } from '../../../engine';
import { EmptyDialog } from '../../../mg/view/common/EmptyDialog';

const SLOTS = 12;
const TURNS = 2;
/** Milliseconds that the wheel's hand stays at each slot before it slows down. */
const STEP = 100;
/**
 * Milliseconds until the first step. The first step is quicker, so that the player sees at once that the hand moves.
 */
const FIRST = 80;
/**
 * Number of steps at the end in which the hand slows down. Each lasts `STEP` milliseconds longer than the one before.
 */
const SLOW = 6;
/** Milliseconds between the last step and the end of the animation. */
const HOLD = 500;

export class WheelSpin {
  /** Index of the slot at which the wheel's hand points. */
  private slot = 0;
  private ended: (() => void) | null = null;

  /** `frame` marks the slot at which the hand points. It turns with the hand, but the pictures in it stay upright. */
  constructor(
    private readonly frame: Node,
    private readonly hand: Node,
  ) {}

  /**
   * Turns the wheel's hand around twice, and then on to the slot with the index `target`. If `target` is negative, the
   * hand stops where it started.
   */
  turnTo(target: number, ended: () => void) {
    const from = this.slot;
    this.slot = target < 0 ? from : target;
    this.ended = ended;
    EmptyDialog.ins().show();
    this.point(from);
    timer.once(FIRST, this, this.step, [from + 1, TURNS * SLOTS + this.slot - from - 1]);
  }

  /** Stops the animation and lets the player tap again. Doesn't call `ended`. */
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
