/** Message that one of the player's values has changed, such as power. It rises from the middle of the screen. */
import { ToolHtmlText } from '../../../core/util/ToolHtmlText';
import { Timeline } from '../../../engine';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { CommonRechargeTipsItemUI } from '../../../gen/ui/ui/common/CommonRechargeTipsItemUI';
import { FloatTips } from './FloatTips';

/** Width that the background needs beside the text, in layout pixels. The background fades out there. */
const ENDS = 190;

export class RechargeFloatTips extends FloatTips {
  // The constructor of the base class sets this field in `build`. Without `declare`, it would be reset afterwards.
  declare private layout: CommonRechargeTipsItemUI;

  protected override build() {
    this.layout = this.addChild(new CommonRechargeTipsItemUI());
  }

  protected override imageBackgroundName() {
    return '';
  }

  protected override fontColor() {
    return this.layout.lbNum.color;
  }

  protected override fontSize() {
    return this.layout.lbNum.fontSize;
  }

  override setText(html: string) {
    const { lbNum, boxTips, width, height } = this.layout;
    ToolHtmlText.setHtml(lbNum, html);
    boxTips.width = ENDS + lbNum.textWidth;
    this.layout.pos(-width / 2, -height / 2);
  }

  override play() {
    const { width, height } = this.parent ?? { width: 2 * ScreenAdapter.middle.x, height: 2 * ScreenAdapter.middle.y };
    this.pos(width / 2, height / 2);
    this.alpha = 1;
    const timeline = new Timeline(() => this.ended());
    timeline.to(this, { y: height * 0.25 }, 800, { ease: 'quartOut' });
    this.run(timeline.hold(500).to(this, { alpha: 0 }, 1000));
  }
}
