/** Short message in a stack of messages: it rises from the middle of the screen to a free line, and fades out. */
import { type Callback, runCallback, Timeline, timer } from '../../../engine';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { FloatTips } from './FloatTips';

const LINE_HEIGHT = 44;
/** Messages that are at least this wide, in layout pixels, stay visible longer, because they take longer to read. */
const WIDE = 400;
/** Milliseconds after which another message can use this message's place in the stack. */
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

  /** How many lines of the stack this message covers. */
  get lineCount() {
    return this.line.wordWrap ? 2 : 1;
  }

  /**
   * Moves the message to place `slot` in the stack. `done` runs twice: when another message can use this place, and
   * when this message is gone.
   */
  override play(slot = 0, done: Callback | null = null) {
    this.pos(ScreenAdapter.middle.x, ScreenAdapter.middle.y);
    this.alpha = 1;
    this.done = done;
    // If the timer belonged to `this`, it would stop when the message is destroyed, and the message's place in the
    // stack would stay taken.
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

  /** Removes the message at once, because the same text is shown again. */
  giveWay() {
    this.destroy();
    runCallback(this.done, this);
  }
}
