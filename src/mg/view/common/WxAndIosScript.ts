/**
 * Shows the label "cash" (现金) beside prices in real money. There is no label on iOS and inside a host app, where
 * prices are shown in soul jade (a currency of the game).
 */
import { isIOSAndMiniGame } from '../../../core/defs/HostConstants';
import { Component, Image } from '../../../engine';

export class WxAndIosScript extends Component {
  private imgZh: Image | null = null;
  private shown = true;

  override onAwake() {
    if (isIOSAndMiniGame) return;
    this.imgZh = new Image('ui/common/zh.png').pos(-29, -40);
    Object.assign(this.imgZh, { name: 'imWxZh', visible: this.shown });
    this.owner.addChild(this.imgZh);
  }

  setImgZh(visible: boolean) {
    this.shown = visible;
    if (this.imgZh) this.imgZh.visible = visible;
  }
}
