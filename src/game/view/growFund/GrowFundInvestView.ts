/**
 * Dialog where the player buys a growth fund (成长基金), which gives a reward for each goal that they reach. Lists the
 * rewards that they can claim right after the purchase.
 */
import { Lang } from '../../../core/text/Lang';
import { type Callback, NodeEvent } from '../../../engine';
import { GrowFundInvestViewUI } from '../../../gen/ui/ui/growFund/GrowFundInvestViewUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { GrowFundProxy } from '../../../model/growFund/GrowFundProxy';
import { GrowFundUtil } from '../../../model/growFund/GrowFundUtil';
import { ITEM_PRICE } from '../../../model/growFund/growFundTables';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { listGoods } from '../item/item/listGoods';

/**
 * Fills the dialog from the config row of one fund, found by the activity ID in the arguments. It
 * sends no purchase itself: a tap on the button closes the dialog and then hands the `buy`
 * callback, which the opener supplied, to `runForOpener`. `GrowFundItem` opens it after the free
 * reward of a step is taken.
 */
declare global {
  interface ScreenArgs {
    GrowFundInvestView: readonly [activityId: string, buy: Callback];
  }
}

export class GrowFundInvestView extends BaseMediator<GrowFundInvestViewUI> {
  static override readonly NAME = 'GrowFundInvestView';
  override readonly layout = GrowFundInvestViewUI;

  override onInitUI() {
    const { imgFund, lbValue, lbNow, list, lbVipExp, btnBuy, imgPrice } = this.view;
    const [activityId, buy] = this.getArgs<'GrowFundInvestView'>();
    const row = GrowFundProxy.re.getTypeRefById(activityId);
    // An unknown activity ID closes the dialog before any field is filled or the button gets its
    // handler.
    if (!row) return this.destroy();
    imgFund.skin = row.imgTitle;
    lbValue.text = row.value;
    lbNow.text = Lang.t49;
    listGoods(list, GrowFundUtil.getWaitingRewards(activityId));
    // The price type decides two things together: a price in items shows the icon of its first
    // item and hides the VIP text, and any other price does the reverse.
    const isForItems = row.priceType === ITEM_PRICE;
    lbVipExp.text = GrowFundUtil.genLabVipExp(row);
    lbVipExp.visible = !isForItems;
    imgPrice.skin = isForItems ? ItemUtils.design2itemList(row.price)[0].getItemIcon() : '';
    btnBuy.label = GrowFundUtil.genGrowthFundBtnName(row);
    btnBuy.on(NodeEvent.Tap, this, () => {
      this.destroy();
      this.runForOpener(buy);
    });
  }
}
