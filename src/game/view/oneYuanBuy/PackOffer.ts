/** Shows the small daily packs (一元特惠) and a button that buys all of them, on the top-up screen and in a dialog. */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import { StringUtil } from '../../../core/util/StringUtil';
import { NodeEvent } from '../../../engine';
import type { NewsName } from '../../../framework/news';
import type { OneYuanPacksUI } from '../../../gen/ui/ui/oneYuanBuy/OneYuanPacksUI';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';
import type { DyOneYuanBuyVO } from '../../../model/oneYuanBuy/DyOneYuanBuyVO';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { DyOneYuanBuyItem } from './item/DyOneYuanBuyItem';

/**
 * Fills the list of packs and the box below it, which serves either as a button for buying all
 * packs or as a display of the bonus gift. The page and the dialog each build a PackOffer on their
 * own controls and use packNews to know when to refresh. show() reads everything from the state
 * and RechargeProxy again, so it can be repeated after each message.
 */
export const packNews: readonly NewsName[] = [
  CmdCode.DynamicOneYuanBuyInfoList,
  CmdCode.ProductInfo,
  CmdCode.DynamicOneYuanBuyReward,
  CmdCode.DynamicOneYuanBuyRewardBc,
];

/**
 * Names just the controls used here, so that both layouts fit.
 */
type Controls = Pick<OneYuanPacksUI, 'list' | 'boxAll' | 'itemGift' | 'lbAll' | 'lbAllVip' | 'lbAllState' | 'btnAll'>;

export class PackOffer {
  constructor(
    private readonly view: Controls,
    private readonly state: DyOneYuanBuyVO,
  ) {
    // Bound here and not in show(), so that showing again doesn't add handlers.
    view.btnAll.on(NodeEvent.Tap, this, this.buyAll);
  }

  private get product() {
    return RechargeProxy.re.getRechargeVOByProductId(this.state.config?.productId ?? 0);
  }

  show() {
    const { state } = this;
    const { list, boxAll, itemGift, lbAll, lbAllVip, lbAllState, btnAll } = this.view;
    // Only the first item of the configured reward is shown as the gift.
    const [gift] = ItemUtils.design2itemList(state.config?.reward);
    // Shows the button that buys all packs only if more than one pack is for sale.
    const sellsAll = state.refs.filter(({ free }) => !free).length > 1;
    // With one free and two paid packs, the count is 2 and the box sells them all. With one free
    // and one paid pack, the box appears only if there is a gift.
    boxAll.visible = sellsAll || !!gift;
    // Lets the list take the space of the hidden box.
    if (!boxAll.visible) list.bottom = 0;
    const rows = state.refs.map((pack) => ({ state, pack }));
    GameUtil.setList(list, rows, DyOneYuanBuyItem);
    itemGift.visible = !!gift;
    if (gift) {
      itemGift.setData(gift);
      itemGift.showGive(true);
    }
    const config = this.product?.payConfig;
    const [isAllowed, isAll] = [state.isAllowBuyAll(), state.isBuyAll()];
    if (!sellsAll) lbAll.text = '购买即赠';
    lbAllVip.text = sellsAll ? StringUtil.format(Lang.xf71, config?.vipExp ?? 0) : (gift?.itemName ?? '');
    // Stays hidden until the product is known, as there is no price to show before.
    btnAll.visible = sellsAll && !!config;
    btnAll.label = config && isAllowed ? `${Lang.local_money_signal}${config.price}` : Lang.p118;
    // Disabled only once everything is bought. If buying all is merely not allowed, the button is
    // gray but still takes taps, so buyAll() can explain why.
    btnAll.disabled = isAll;
    btnAll.gray = !isAllowed;
    lbAllState.visible = btnAll.visible && !isAllowed;
    lbAllState.text = isAll ? Lang.w225 : Lang.w226;
  }

  private buyAll() {
    if (!this.state.isAllowBuyAll()) return UIHelper.showTips(Lang.w224);
    // The pay type marks the order as one for all packs; single packs use DynamicOneYuanBuy.
    RechargeProxy.re.requestGetGameOrderId(this.product, CmdPayType.DynamicOneYuanAllBuy);
  }
}
