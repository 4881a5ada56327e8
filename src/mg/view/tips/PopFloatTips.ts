/** Message that pops up in the middle of the screen. It is more noticeable than the usual small messages. */
import { Timeline } from '../../../engine';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { FloatTips } from './FloatTips';

export class PopFloatTips extends FloatTips {
  protected override imageBackgroundName() {
    return 'ui/jgg/jgg_17_2.png';
  }

  protected override getSizeGrid() {
    return '1,49,0,86';
  }

  protected override fontColor() {
    return '#FEF9CE';
  }

  protected override fontSize() {
    return 26;
  }

  protected override shift() {
    return 15;
  }

  override play() {
    this.pos(ScreenAdapter.middle.x, ScreenAdapter.middle.y).scale.set(0);
    this.alpha = 1;
    const timeline = new Timeline(() => this.ended());
    timeline.to(this, { scaleX: 1, scaleY: 1 }, 200).hold(200).to(this, { y: 466.9 }, 800, { ease: 'quartOut' });
    this.run(timeline.hold(500).to(this, { alpha: 0 }, 1000));
  }
}
