/** Dialog that offers a monthly card, for example after a story stage, or when a card has ended. */
import { MonthlyCardRefMgr } from '../../../core/config/MonthlyCardRefMgr';
import type { eMonthCardType } from '../../../core/defs/eMonthCardType';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import { TimerUtils } from '../../../core/util/TimerUtils';
import { type Node, NodeEvent, type RichText } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { MonthCardDialogUI } from '../../../gen/ui/ui/quickFrame/MonthCardDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { listGoods } from '../item/item/listGoods';

declare global {
  interface ScreenArgs {
    /**
     * The card is required, unlike the tab of MonthCardDialog, because the dialog shows just this
     * one offer.
     */
    MonthCardPushDialog: readonly [card: eMonthCardType];
  }
}

export class MonthCardPushDialog extends BaseMediator<MonthCardDialogUI> {
  static override readonly NAME = 'MonthCardPushDialog';
  override readonly layout = MonthCardDialogUI;

  private get card() {
    return MonthlyCardRefMgr.it.getMonthlyCardRefById(this.getArgs<'MonthCardPushDialog'>()[0]);
  }

  /**
   * Looked up at each read, since the product can be missing at first and present after the list
   * has loaded.
   */
  private get product() {
    return RechargeProxy.re.getRechargeVOByProductId(this.card?.productId ?? 0);
  }

  /** Waits for the list of products, which may not be loaded yet. */
  override async onInitUI() {
    const { view, card } = this;
    await RechargeProxy.re.requestRechargeProducts();
    // The player may close the dialog during the wait. Its view must not be touched after that.
    if (view.destroyed) return;
    // Read only after the wait. Taken together with card above, it could still be missing on the
    // first opening.
    const { product } = this;
    // Without a card or its product there is no price to offer, so the dialog closes itself
    // instead of staying empty.
    if (!card || !product) return this.destroy();
    view.lbTitle.text = card.name;
    view.imgRole.skin = `ui/monthCard/role${card.refId}.png`;
    listGoods(view.listReward, card.mainReward);
    listGoods(view.listDaily, card.dailyReward);
    // Each part between line breaks becomes a numbered row: A<br>B gives 1.A and 2.B.
    const lines = (card.desc1 ?? '').split('<br>');
    // Set before the array, so that the rows are drawn by this handler. It reads the text from
    // lines by index, the same list that fills the array.
    view.listDesc.renderHandler = (row: Node, index: number) => {
      (row.getChildByName('htmlDesc') as RichText).html = `${index + 1}.${lines[index]}`;
    };
    view.listDesc.array = lines;
    view.btnBuy.label = `${Lang.local_money_signal}${product.payConfig.price}`;
    view.lbVip.text = StringUtil.format(Lang.xf71, product.payConfig.vipExp ?? 0);
    // Connected last, so a tap during the wait cannot start an order.
    view.btnBuy.on(NodeEvent.Tap, this, this.buy);
  }

  private buy() {
    const { product } = this;
    if (!product) return;
    const opendays = this.card?.opendays ?? 1;
    // Too early means a tip and no order, and the dialog stays open. Without opendays the limit is
    // 1.
    if (TimerUtils.distanceOpenServiceDay() < opendays)
      return UIHelper.showTips(StringUtil.format(Lang.x232, opendays));
    RechargeProxy.re.requestGetGameOrderId(product, CmdPayType.MonthlyCard);
    // Closes as soon as the order is requested, without waiting for the payment.
    this.destroy();
  }

  override finalClose() {
    EventCenter.eventAll(NotifyName.DIALOG_CLOSE, 'MonthCardDialog');
  }
}
