/** State and requests of all item shops, including those of features such as the guild or the arena. */
import { FunctionOpenRefMgr } from '../../core/config/FunctionOpenRefMgr';
import { Second } from '../../core/defs/Constants';
import { eITEM_TYPE } from '../../core/defs/eITEM_TYPE';
import { eItem } from '../../core/defs/eItem';
import { eShopId } from '../../core/defs/eShopId';
import { eShopShowType } from '../../core/defs/eShopShowType';
import { eShopType } from '../../core/defs/eShopType';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { GameUtil } from '../../core/util/GameUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { PointerEvent } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { Dictionary } from '../../framework/Dictionary';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdShopInfoRspMsg,
  CmdShopItemVO,
  CmdShopPurchaseItemRspMsg,
  CmdShopRefreshRspMsg,
  CmdShopVO,
} from '../../gen/proto/shop_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { badgeControllers } from '../../redpoint/badgeControllers';
import { RPPathMgr } from '../../redpoint/RPPathMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdItemType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DressUtil } from '../dress/DressUtil';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { showGains, showGainTips } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { UserLocalStore } from '../player/UserLocalStore';
import { TalentProxy } from '../talent/TalentProxy';
import { TalentUtil } from '../talent/TalentUtil';
import { ShopExchangeVO } from './ShopExchangeVO';
import { type ShopItemRef, ShopItemRefMgr } from './ShopItemRefMgr';
import { type ShopRef, ShopRefMgr } from './ShopRefMgr';
import { type ShopRefreshRef, ShopRefreshRefMgr } from './ShopRefreshRefMgr';
import { getStockLimitsName, getStockName } from './stock';
import { isUnlocked } from './unlockRules';

declare global {
  interface NewsBodies {
    [CmdCode.ShopPurchaseItem]: CmdShopPurchaseItemRspMsg;
  }
}

type Click = PointerEvent | null;

/** Shops that open a dialog to show what the player has bought. The other shops only show a short tip. */
const showyShops: readonly eShopId[] = [
  eShopId.SoulmateClothesShop1,
  eShopId.SoulmateClothesShop2,
  eShopId.SoulmateClothesShop3,
  eShopId.SoulmateClothesShop4,
  eShopId.ClothesShop,
  eShopId.ColouredGlaze,
  eShopId.DiamondShopSecondPage,
  eShopId.WishCardShop,
];
/**
 * In these shops, a simple dialog (`CommonAlertDialog`) asks the player to confirm purchases with diamonds. All other
 * purchases that need a confirmation use `ShopConfirmBuySingleView`.
 */
const packShops: readonly number[] = [eShopType.Talent, eShopType.GiftShop];

/** The server sends discounts in ten-thousandths of the full price. */
const FULL_PRICE = 10_000;

const seconds = (ms: number) => Math.floor(ms / Second);

export class ShopProxy extends BaseProxy {
  static override readonly NAME = 'ShopProxy';

  static get re() {
    return registered(this);
  }

  private readonly shops = Dictionary.create<ShopExchangeVO>();
  private wishTreeShop: CmdShopVO | null = null;
  private detailItemId = 0;

  override onRegister() {
    EventCenter.ED.on(CmdCode.HourRefreshBc, this, () => this.checkBadges());
    EventCenter.ED.on(NotifyName.FUC_OPEN_NEW, this, (ids: readonly number[] = []) => {
      const shops = ShopRefMgr.it.shopRefDict.values();
      if (shops.some(({ funcOpenId }) => ids.includes(funcOpenId))) void this.askAll();
    });
  }

  override getInitReqFns() {
    return { cmdCode: CmdCode.ShopInfo, fn: (reply: CmdShopInfoRspMsg) => this.postShopInfo(reply) };
  }

  override clear() {
    this.shops.clear();
    this.wishTreeShop = null;
    this.detailItemId = 0;
  }

  /** Updates the shops at midnight, because items with a daily limit can be bought again. */
  override async dealOClock() {
    await this.askAll();
  }

  /**
   * Updates all shops except those that get new items at set hours: an update would remove the badge that tells the
   * player about the new items.
   */
  private async askAll() {
    const { vos } = await SocketClient.it.send(CmdCode.ShopInfo, {}, true);
    this.postShopInfo({ vos: vos.filter(({ shopId }) => !ShopRefMgr.it.getShopRefById(shopId)?.refreshTimes) });
  }

  // ---- requests

  async requestShopInfo(shopId: number) {
    this.postShopInfo(await SocketClient.it.send(CmdCode.ShopInfo, { shopId }));
  }

  /** Requests a purchase. Returns false if the player can't pay. `costs` replaces the price in the data table. */
  requestShopPurchaseItem(
    shopId: number,
    shopItemRefId: number,
    count = 1,
    priceFactor = 1,
    costs: readonly ItemVO[] = [],
  ): boolean {
    if (!(count > 0)) return false;
    const row = ShopItemRefMgr.it.getShopItemRefById(shopItemRefId);
    if (!ItemUtils.checkAndShowConsumeEnough(costs.length ? costs : row?.price, count, priceFactor)) return false;
    if (costs.length && row?.shopId === eShopId.SilkRoadShop && !checkTipsCoins(costs[0])) return false;
    // Returns before the server replies. If the server refuses the purchase, the player sees a tip.
    this.purchase(shopId, shopItemRefId, count);
    return true;
  }

  private async purchase(shopId: number, shopItemRefId: number, count: number) {
    this.postShopPurchaseItem(await SocketClient.it.send(CmdCode.ShopPurchaseItem, { shopId, shopItemRefId, count }));
  }

  /** Replaces the random items of a shop with new ones. This may cost tickets or diamonds. */
  async requestShopRefresh(shopId: number) {
    const reply: CmdShopRefreshRspMsg = await SocketClient.it.send(CmdCode.ShopRefresh, { shopId });
    this.getShopExchangeVO(reply.shopId).setCmdShopRefresh(reply);
    this.sendNotification(CmdCode.ShopRefresh, reply);
  }

  postShopInfo({ vos }: Pick<CmdShopInfoRspMsg, 'vos'>) {
    const now = seconds(TimerUtils.serverTime);
    for (const shop of vos) {
      UserLocalStore.setShopGetInfoTime(shop.shopId, now);
      this.getShopExchangeVO(shop.shopId).setCmdShopInfo(shop);
      if (shop.shopId === eShopId.WishTreeShop) this.wishTreeShop = shop;
      this.checkBadges(shop.shopId);
    }
    this.sendNotification(
      CmdCode.ShopInfo,
      vos.map(({ shopId }) => shopId),
    );
  }

  private postShopPurchaseItem(reply: CmdShopPurchaseItemRspMsg) {
    const { shopId, reward } = reply;
    if (reward.length && reward[0].itemType !== CmdItemType.talentReward) {
      if (showyShops.includes(shopId)) showGains(reward, { queued: false });
      else showGainTips(reward);
    }
    this.getShopExchangeVO(shopId).setCmdShopPurchaseItem(reply);
    this.checkBadges(shopId);
    this.sendNotification(CmdCode.ShopPurchaseItem, reply);
  }

  private checkBadges(shopId = 0) {
    (badgeControllers.get('shopCtrl') as { checkRedPoint?(shopId: number): void } | undefined)?.checkRedPoint?.(shopId);
  }

  // ---- shops and items

  getShopExchangeVO(shopId: number): ShopExchangeVO {
    const known = this.shops.get(shopId);
    if (known) return known;
    const shop = new ShopExchangeVO();
    this.shops.set(shopId, shop);
    return shop;
  }

  /** Returns the shops that are tabs of the screen `shopType`. Leaves out shops that aren't in use. */
  getShopRefs(shopType: number): ShopRef[] {
    const rows = ShopRefMgr.it.shopRefDict.values();
    return byId(rows.filter(({ parentId, isOpen }) => parentId === shopType && isOpen === 1));
  }

  getShopItems(shopId: number): ShopItemRef[] {
    return byId(ShopItemRefMgr.it.shopItemRefDict.values().filter((row) => row.shopId === shopId));
  }

  getShopRefreshRefs(shopId: number): ShopRefreshRef[] {
    return byId(ShopRefreshRefMgr.it.shopRefreshRefDict.values().filter(({ shopRefId }) => shopRefId === shopId));
  }

  /** Returns how often a day the player can refresh a shop's items: for free if `kind` is 0, otherwise by paying. */
  getShopRefreshCount(shopId: number, kind: number) {
    const rows = this.getShopRefreshRefs(shopId);
    const row = rows.find(({ vipRefId }) => vipRefId === GlobalData.player.vipLevel) ?? rows.at(-1);
    return (kind ? row?.itemRefreshCount : row?.freeRefreshCount) ?? 0;
  }

  shopIsOpen(shopId: number) {
    const row = ShopRefMgr.it.getShopRefById(shopId);
    return !!row && (!row.funcOpenId || OpenMgr.checkOpenId(row.funcOpenId));
  }

  /** Returns true if the shop has got new items today since it was last loaded on this device. */
  checkHasNewMark(shopId: number) {
    const row = ShopRefMgr.it.getShopRefById(shopId);
    if (row?.isOpen !== 1 || row.showType !== eShopShowType.Square || !row.refreshTimes) return false;
    const last = UserLocalStore.getShopGetInfoTime(shopId);
    const [now, zero] = [TimerUtils.serverTime, TimerUtils.getNowZeroPoint()].map(seconds);
    return row.refreshTimes.split('_').some((time) => zero + Number(time) <= now && zero + Number(time) > last);
  }

  /** Returns true if the wish tree's shop sells something that the player doesn't have yet and can pay for. */
  checkWishShopCanBuy() {
    return (this.wishTreeShop?.item ?? []).some(({ purchaseTimes, shopItemRefId }) => {
      const row = ShopItemRefMgr.it.getShopItemRefById(shopItemRefId);
      const [goods] = ItemUtils.design2itemList(row?.item);
      return !purchaseTimes && goods && !ItemUtils.getResItemNum(goods.itemRefId) && ItemUtils.isCostEnough(row?.price);
    });
  }

  hasTalentByFragment(itemId: number) {
    const talentId = TalentUtil.getFragmentFindTalentRefId(itemId);
    return !!talentId && !!TalentProxy.re.getTalentInfoVO(talentId);
  }

  /** Sets the item to which the clothes shop scrolls when it opens, 0 for none. */
  setShopDetailItemId(shopItemId: number) {
    this.detailItemId = shopItemId;
  }

  getShopDetailItemId() {
    return this.detailItemId;
  }

  // ---- conditions and prices of purchases

  isItemUnlock(row: ShopItemRef) {
    return isUnlocked(row);
  }

  /** Returns true if the player has to confirm a purchase. Cheap items are bought at once. */
  buyDoubleCheck({ shopItemRefId }: Pick<CmdShopItemVO, 'shopItemRefId'>) {
    const thresholds = ItemUtils.design2itemList(GameUtil.getConstantRefValue('ShopBuyDoubleCheckItemCost'));
    const costs = ItemUtils.design2itemList(ShopItemRefMgr.it.getShopItemRefById(shopItemRefId)?.price);
    return !costs.some(({ itemRefId, count }) =>
      thresholds.some((threshold) => threshold.itemRefId === itemRefId && count < threshold.count),
    );
  }

  /**
   * Returns which dialog asks the player to confirm a purchase: true for the dialog for packs, false for the dialog for
   * single items.
   */
  checkConfirmView(shopId: number, { shopItemRefId }: Pick<CmdShopItemVO, 'shopItemRefId'>) {
    const [cost] = ItemUtils.design2itemList(ShopItemRefMgr.it.getShopItemRefById(shopItemRefId)?.price);
    return packShops.includes(shopId) && cost?.itemRefId === eItem.DIAMONDS;
  }

  /**
   * Returns the part of the price that the player pays, such as 0.85. Only shops whose `showType` is `Square` have
   * discounts.
   */
  getPriceFactor(shopId: number, { discount = FULL_PRICE }: Partial<CmdShopItemVO>) {
    return ShopRefMgr.it.getShopRefById(shopId)?.showType === eShopShowType.Square ? discount / FULL_PRICE : 1;
  }

  readonly getStockName = getStockName;
  readonly getStockLimitsName = getStockLimitsName;

  // ---- opening a shop

  /** Opens the screen of a shop. If an item is given, the screen scrolls to it. */
  openShopViewById(shopId: number, from?: unknown, _ignored?: unknown, click?: Click, itemId?: number) {
    const row = ShopRefMgr.it.getShopRefById(shopId);
    if (!row) return UIHelper.showTips(`${Lang.p29}id = ${shopId}`);
    if (row.funcOpenId && !OpenMgr.checkTipsOpen(row.funcOpenId, click)) return;
    if (DressUtil.isDressShop(shopId) && this.sellsClothes(shopId))
      ViewMgr.it.pushFrom(click?.target, 'DressShopView2', [shopId, from]);
    else if (row.exchange) ViewMgr.it.pushFrom(click?.target, 'ShopExchangeView', itemId ? [shopId, itemId] : [shopId]);
    else
      ViewMgr.it.pushFrom(
        click?.target,
        'ShopView',
        itemId ? [row.parentId, shopId, from, undefined, itemId] : [row.parentId, shopId, from],
      );
  }

  /**
   * Returns true if the shop currently sells clothes. This depends on its items, because the soulmate shop sometimes
   * sells presents instead.
   */
  private sellsClothes(shopId: number) {
    return this.getShopItems(shopId).some(({ item }) => {
      return ItemUtils.design2itemList(item)[0]?.type === eITEM_TYPE.clothes;
    });
  }

  /** Opens the screen with all shops of a group as its tabs. */
  openShopViewByType(shopType: number, from?: unknown, prefix?: string, click?: Click) {
    const rows = this.getShopRefs(shopType);
    if (!rows.length) return UIHelper.showTips(`${Lang.p28}id = ${shopType}`);
    if (rows.some(isFuncOpen))
      return ViewMgr.it.pushFrom(click?.target, 'ShopView', [shopType, undefined, from, prefix]);
    UIHelper.showTips(FunctionOpenRefMgr.it.getFunctionOpenRefById(rows[rows.length - 1].funcOpenId)?.desc);
  }

  // ---- paths of badges

  getShopLabelRPPath(shopId: number, prefix = openPrefix()) {
    return RPPathMgr.p3(prefix, ShopRefMgr.it.getShopRefById(shopId)?.parentId ?? 0, shopId);
  }

  getShopItemRPPath(shopItemId: number, prefix = openPrefix()) {
    const shopId = ShopItemRefMgr.it.getShopItemRefById(shopItemId)?.shopId ?? 0;
    return RPPathMgr.p2(this.getShopLabelRPPath(shopId, prefix), shopItemId);
  }
}

export const isFuncOpen = ({ funcOpenId }: ShopRef) => !funcOpenId || !OpenMgr.checkOpen(funcOpenId);

const byId = <Row extends { id: number }>(rows: Row[]) => rows.sort((a, b) => a.id - b.id);

/** Returns false and shows a tip if a purchase would leave the player with too few silk road coins for trading. */
function checkTipsCoins({ count }: ItemVO) {
  const kept = GameUtil.getConstantRefNumber('SILK_ROAD_RETAIN_MONEY') || 0;
  if (count <= ItemUtils.getResItemNum(eItem.SILK_ROAD_COIN) - kept) return true;
  UIHelper.showTips(Lang.y63);
  return false;
}

/**
 * Returns the prefix for the keys of all badges (red dots) in the shop screen. The prefix depends on the screen from
 * which the player opened the shop.
 */
function openPrefix() {
  const screen = ViewMgr.it.getMediator('ShopView') as { getRPPathPrefix?(): string } | null;
  return screen?.getRPPathPrefix?.() ?? '';
}
