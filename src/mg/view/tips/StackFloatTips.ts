/** One line of the stack of tips: it rises from the middle to its place, stays long enough to be read, and fades. */
import { type Callback, runCallback, Timeline, timer } from '../../../engine';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { FloatTips } from './FloatTips';

const LINE_HEIGHT = 44;
/** Wider ones have more to read. */
const WIDE = 400;
const REPORT_AFTER = 2000;

export class StackFloatTips extends FloatTips {
  protected override imageBackgroundName() {
    return 'ui/jgg/jgg_87.png';
  }

  protected override fontColor() {
    return '#ffffff';
  }

  protected override fontSize() {
    return 26;
  }

  private done: Callback | null = null;

  /** How many lines of the stack it covers. */
  get lineCount() {
    return this.line.wordWrap ? 2 : 1;
  }

  /** `done` runs twice: when the place can be taken again, and when the tip is gone. */
  override play(slot = 0, done: Callback | null = null) {
    this.pos(ScreenAdapter.middle.x, ScreenAdapter.middle.y);
    this.alpha = 1;
    this.done = done;
    // The place gets free even where the tip was destroyed before.
    timer.once(REPORT_AFTER, {}, () => runCallback(done, this));
    const timeline = new Timeline(() => {
      this.ended();
      runCallback(done, this);
    });
    const y = (this.parent?.height ?? 2 * ScreenAdapter.middle.y) * 0.2 + LINE_HEIGHT * slot;
    timeline.to(this, { y }, 800, { ease: 'quartOut' });
    const isWide = (this.background?.width ?? 0) >= WIDE;
    this.run(timeline.hold(isWide ? 1500 : 800).to(this, { alpha: 0 }, 1000));
  }

  /** Goes at once, for one that says the same again. */
  giveWay() {
    this.destroy();
    runCallback(this.done, this);
  }
}
