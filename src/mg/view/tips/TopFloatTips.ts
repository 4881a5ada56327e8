/** Short message that comes down from the upper edge of the screen, and goes back up. */
import { Timeline } from '../../../engine';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { FloatTips } from './FloatTips';

const ABOVE = -100;

export class TopFloatTips extends FloatTips {
  protected override imageBackgroundName() {
    return 'ui/jgg/jgg_87.png';
  }

  protected override fontColor() {
    return '#ffffff';
  }

  protected override fontSize() {
    return 30;
  }

  override play() {
    this.pos(ScreenAdapter.middle.x, ABOVE).scale.set(0);
    this.alpha = 1;
    const timeline = new Timeline(() => this.ended());
    timeline.to(this, { scaleX: 1, scaleY: 1 }, 200).hold(200).to(this, { y: 210 }, 800, { ease: 'quartOut' });
    this.run(timeline.hold(500).to(this, { alpha: 0, y: ABOVE }, 1000));
  }
}
