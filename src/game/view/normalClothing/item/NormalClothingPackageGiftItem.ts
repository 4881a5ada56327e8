/**
 * List entry for a pack that is free, or costs items or real money. It is used in the shops of clothing activities
 * (节气华裳) and of the furniture draw (家具赏), a lottery where players win furniture.
 */
import { ColorConsts } from '../../../../core/defs/Colors';
import { Lang } from '../../../../core/text/Lang';
import { StringUtil } from '../../../../core/util/StringUtil';
import { NodeEvent, type PointerEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { NormalClothingPackageGiftItemUI } from '../../../../gen/ui/ui/normalClothing/item/NormalClothingPackageGiftItemUI';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { WxAndIosScript } from '../../../../mg/view/common/WxAndIosScript';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import type { FurnitureLotteryShopRef } from '../../../../model/furnitureLottery/furnitureLotteryTables';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import type { ItemVO } from '../../../../model/item/ItemVO';
import type { NormalClothingPackageVO } from '../../../../model/normalClothing/NormalClothingPackageVO';
import { NormalClothingProxy } from '../../../../model/normalClothing/NormalClothingProxy';
import { RechargeProxy } from '../../../../model/recharge/RechargeProxy';
import { CmdPayType } from '../../../../runtime/net/protocol/enums';
import { showStack } from '../../common/component/showStack';
import { dressButton } from '../../common/dressButton';
import { listGoods } from '../../item/item/listGoods';
import { buyFurnitureGoods, furnitureGoods } from '../furnitureGoods';
import { limitText } from './ShelfItem';

/**
 * Draws packs from two shops with the same layout and buys them. `setData` and `setData2` turn
 * their different sources into a `Pack`, and `show` stores and draws it without knowing which shop
 * it came from. A tap goes to `onBuy`, which reads the stored pack and takes one of three ways:
 * free, real money or items.
 */
const PER_PLANK = 2;
/**
 * Value of `type` that a row of the furniture shop needs to count as free.
 */
const PACK = 2;

/**
 * Common form of a pack from either shop. What differs between the shops when buying is held in
 * `buy` and `payType`.
 */
interface Pack {
  index: number;
  name: string;
  reward: string;
  /**
   * Rewards for using the contents, with tokens first and fame second. Packs of the furniture shop
   * leave it out, which hides that part of the entry.
   */
  useReward?: string;
  limitType: number;
  /**
   * Number of packs the player can still buy, not the full limit. With a limit of 5 and 2 bought,
   * `furnitureGoods` gives 3.
   */
  canBuyMax: number;
  limit: number;
  sellout: boolean;
  free: boolean;
  hasBadge: boolean;
  /** Id of the pack in the list of payments, or 0 if it isn't sold for real money. */
  productId: number;
  payType: CmdPayType;
  /** Price of one pack, if it is sold for items. */
  cost?: ItemVO;
  /**
   * Sends the request for free packs and those sold for items. Real money goes through
   * `RechargeProxy` instead.
   */
  buy(count: number): unknown;
}

export class NormalClothingPackageGiftItem extends NormalClothingPackageGiftItemUI {
  override $varName = 'NormalClothingPackageGiftItem';
  /**
   * Field initializers run after the base constructor, so `boxMark` has to be created there.
   */
  private readonly marker = this.boxMark.addComponent(WxAndIosScript);
  private pack: Pack | null = null;

  constructor() {
    super();
    this.btnBuy.on(NodeEvent.Tap, this, this.onBuy);
  }

  setData(pack: NormalClothingPackageVO) {
    const { activityId, ref, index, name, limitType, canBuyMax, limit, sellout, free, showRp } = pack;
    this.show({
      index,
      name,
      limitType,
      canBuyMax,
      limit,
      sellout,
      free,
      hasBadge: showRp,
      reward: ref.reward,
      useReward: ref.useReward,
      productId: ref.productId,
      cost: pack.costExchange ? pack.cost : undefined,
      payType: CmdPayType.normalClothingType,
      buy: (count) => NormalClothingProxy.re.requestNormalClothingDirectBuy(activityId, ref.refId, count),
    });
  }

  setData2(activityId: string, row: FurnitureLotteryShopRef, index: number) {
    const { limitType, canBuyMax, limit, sellout } = furnitureGoods(activityId, row, index);
    // Both conditions are needed: a row of type 2 with `productId` 0 is free, but with a positive
    // `productId` it is sold for real money.
    const free = row.type === PACK && row.productId <= 0;
    this.show({
      index,
      limitType,
      canBuyMax,
      limit,
      sellout,
      free,
      hasBadge: free && !sellout,
      name: row.name,
      reward: row.reward,
      productId: row.productId,
      payType: CmdPayType.furnitureLotteryDirectBuy,
      buy: (count) => buyFurnitureGoods(activityId, row.refId, count),
    });
  }

  /**
   * Looked up from the stored pack on each read, so it can't belong to a pack shown earlier. Gives
   * null before the first `show` and for packs without a payment id.
   */
  private get product() {
    const { productId = 0 } = this.pack ?? {};
    return productId > 0 ? RechargeProxy.re.getRechargeVOByProductId(productId) : null;
  }

  private show(pack: Pack) {
    // Has to come first, because `product` below reads the stored pack.
    this.pack = pack;
    const { free, sellout, cost, canBuyMax, limitType, limit } = pack;
    // Set just for packs with a known payment product. The VIP text, the marker and the price on
    // the button all depend on it.
    const config = free ? undefined : this.product?.payConfig;
    // Two entries share a shelf, so the image is drawn by the first of each pair: indexes 0, 2 and
    // 4 show it, 1 and 3 don't.
    this.imgShelf.visible = pack.index % PER_PLANK === 0;
    this.lbName.text = pack.name;
    listGoods(this.listReward, pack.reward);
    this.showUse(pack.useReward);
    this.imgDone.visible = sellout;
    this.boxCost.visible = !!cost;
    if (cost) {
      showStack(this.imgCost, this.lbCost, cost);
    }
    this.lbVip.text = config ? StringUtil.format(Lang.xf71, config.vipExp ?? 0) : '';
    this.marker.setImgZh(!!config);
    // A pack sold for items gets a general label here, as its price is shown in `boxCost`.
    const price = config ? Lang.local_money_signal + config.price : Lang.p118;
    // Being sold out outranks being free for the style, but a free pack keeps its label.
    dressButton(this.btnBuy, sellout ? 'off' : free ? 'main' : 'way', free ? Lang.p612 : price);
    this.btnBuy.gray = sellout;
    this.lbLimit.text = limitText(limitType, canBuyMax, limit);
    this.lbLimit.color = canBuyMax > 0 ? ColorConsts.GREEN10 : ColorConsts.RED8;
    RPMgr.setIcon(pack.hasBadge, this.btnBuy);
  }

  /** Shows the tokens and the fame that the player gets by using the items in the pack. */
  private showUse(useReward = '') {
    // Relies on the order of the list. With fewer than two rewards `fame` is missing, and the
    // whole box is hidden before `coins` is used.
    const [coins, fame] = ItemUtils.design2itemList(useReward);
    this.boxUse.visible = !!fame;
    if (!fame) return;
    showStack(this.imgUse1, this.lbUse1, coins);
    this.lbUse2.text = fame.getBriefCount();
  }

  private onBuy(event: PointerEvent) {
    const { pack, product } = this;
    if (!pack) return;
    const { cost } = pack;
    if (pack.sellout) return UIHelper.showTips(Lang.p344);
    // Bound to the pack that was tapped, so the purchase stays with it even if the entry shows
    // another pack before the player confirms.
    const buy = (count: number) => pack.buy(count);
    if (pack.free) return buy(1);
    if (pack.productId > 0) {
      // Without payment data no order can be requested, so the tap has no effect.
      if (!product) return;
      return RechargeProxy.re.requestGetGameOrderId(product, pack.payType);
    }
    if (!cost || !ItemUtils.checkAndShowConsumeEnoughWithLog([cost], event)) return;
    // The check above covers a single pack; this one repeats it for the number the player chose,
    // before the request is sent.
    const buyMany = (count: number) => ItemUtils.checkAndShowConsumeEnough([cost], count) && buy(count);
    ViewMgr.it.pushByName('CommonBuyConfirmDialog2', [null, cost, buyMany, null, pack.canBuyMax]);
  }
}
