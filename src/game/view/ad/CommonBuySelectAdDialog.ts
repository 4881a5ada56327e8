/**
 * Dialog where the player gets more attempts at a limited action. They can use an item or buy attempts. If the game
 * runs as a mini-game inside a host app, they can also watch an advertisement.
 */
import { Lang } from '../../../core/text/Lang';
import { NodeEvent } from '../../../engine';
import { host } from '../../../framework/host';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ADProxy } from '../../../model/ad/ADProxy';
import { ADRewardRefMgr } from '../../../model/ad/ADRewardRefMgr';
import { CommonBuySelectDialog } from '../common/item/CommonBuySelectDialog';

declare global {
  interface ScreenArgs {
    CommonBuySelectAdDialog: [use: number, counted: number];
  }
}

export class CommonBuySelectAdDialog extends CommonBuySelectDialog {
  static override readonly NAME = 'CommonBuySelectAdDialog';

  private get adId() {
    const [use] = this.getArgs<'CommonBuySelectAdDialog'>();
    return ADProxy.idOfItem(use);
  }

  override onInitUI() {
    super.onInitUI();
    this.view.btnWatchAd.on(NodeEvent.Tap, this, this.onClickWatch);
  }

  protected override showBoxAd() {
    const { boxWatchAd, lblWatchAd, btnWatchAd } = this.view;
    boxWatchAd.visible = host.isMiniGame;
    const canWatch = !!this.adId && ADProxy.re.hasAD(this.adId);
    lblWatchAd.text = canWatch ? Lang.zz25 : Lang.zz26;
    btnWatchAd.gray = !canWatch;
  }

  private onClickWatch() {
    const { adId, view } = this;
    if (!adId) return;
    if (!ADProxy.re.hasAD(adId)) return UIHelper.showTips(Lang.zz27);
    const rewarded = () => {
      const text = ADRewardRefMgr.it.getADRewardRefById(adId)?.test;
      if (text) UIHelper.showTips(text);
      // The player may have closed the dialog while the advertisement was playing.
      if (!view.destroyed) this.showBoxAd();
    };
    ADProxy.re.watchAD(adId, rewarded, false);
  }
}
