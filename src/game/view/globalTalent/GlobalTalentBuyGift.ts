/** Dialog where the player buys one more visit to a famous talent (君山会), a character whom players visit for rewards. */
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../engine';
import { drawsAt, type Reactions } from '../../../framework/Mediator';
import { CommonVipBuyCountDialogUI } from '../../../gen/ui/ui/vip/CommonVipBuyCountDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { GlobalTalentProxy } from '../../../model/globalTalent/GlobalTalentProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { CmdCode } from '../../../runtime/net/CmdCode';

/**
 * Shows the price of one more visit and how many can still be bought, and sends the purchase on
 * confirmation. `offer` asks the proxy afresh for each use, so `buy` checks the current price and
 * count and not those drawn earlier. The dialog closes as soon as the request is sent, without
 * waiting for the reply.
 */
declare global {
  interface ScreenArgs {
    /**
     * Passed unchanged to `visitsToBuy` and to the purchase request, so the offer shown and the
     * purchase made concern the same number.
     */
    GlobalTalentBuyGift: number;
  }
}

export class GlobalTalentBuyGift extends BaseMediator<CommonVipBuyCountDialogUI> {
  static override readonly NAME = 'GlobalTalentBuyGift';
  override readonly layout = CommonVipBuyCountDialogUI;

  override onInitUI() {
    this.view.btnCancel.on(NodeEvent.Tap, this, () => this.destroy());
    this.view.btnConfirm.on(NodeEvent.Tap, this, this.buy);
    this.show();
  }

  private get offer() {
    return GlobalTalentProxy.re.visitsToBuy(this.getArgs<'GlobalTalentBuyGift'>());
  }

  private show() {
    const { lbAsk, imgCost, lbOffer, lbLeft, btnConfirm } = this.view;
    const { left, price } = this.offer;
    lbAsk.text = Lang.p117;
    imgCost.skin = price.getItemIcon();
    lbOffer.text = `${price.count}${Lang.y119}`;
    lbLeft.text = `(${StringUtil.format(Lang.y164, Math.max(0, left))})`;
    // The button only turns gray and is not disabled here, so `buy` has to check the count again
    // and can explain why nothing is bought.
    btnConfirm.gray = left <= 0;
  }

  private buy(click: PointerEvent) {
    const { left, price } = this.offer;
    // The price is checked first. A player who lacks the items and has no purchases left is told
    // about the items.
    if (!ItemUtils.checkAndShowConsumeEnoughWithLog([price], click)) return;
    if (left <= 0) return UIHelper.showTips(Lang.Lang.l11);
    GlobalTalentProxy.re.sendGlobalTalentBuyGiftStrength(this.getArgs<'GlobalTalentBuyGift'>());
    this.destroy();
  }

  protected override readonly reactions: Reactions = drawsAt([CmdCode.GlobalTalentBuyGiftStrength], () => this.show());
}
