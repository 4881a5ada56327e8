/** Ways to earn more coins, in the order in which `MakeMoneyView` lists them. */
import { PlayerLevelRefMgr } from '../../../core/config/PlayerLevelRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import { Lang } from '../../../core/text/Lang';
import { StringUtil } from '../../../core/util/StringUtil';
import type { PointerEvent } from '../../../engine';
import type { ScreenName } from '../../../gen/screens';
import type { Opening } from '../../../mg/view/common/screenArgs';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import { BuildingUtil } from '../../../model/building/BuildingUtil';
import type { IndustryInfoVO } from '../../../model/building/IndustryInfoVO';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { ShopItemRefMgr } from '../../../model/shop/ShopItemRefMgr';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { isUnlocked } from '../../../model/shop/unlockRules';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { VehicleUtil } from '../../../model/vehicle/VehicleUtil';
import { SdkUtils } from '../../../sdk/SdkUtils';
import { buildingCtrl } from './buildingCtrl';

/**
 * The array below is built once, when the module loads. Texts and numbers that depend on the
 * language or the player's progress are therefore functions, which read the current state at each
 * call.
 */
export interface MoneyWay {
  /** Name under which taps on this list entry are logged. */
  name: string;
  caption: () => string;
  icon: string;
  advice: () => string;
  figure?: () => string;
  progress?: () => [current: number, total: number];
  hasNews?: () => boolean;
  isHidden?: () => boolean;
  go: (event: PointerEvent) => unknown;
}

/** Marketing points that one shop celebration costs. */
const FIREWORKS = 100;

/**
 * Shops without data and locked shops are left out. The order of `getBuildingRef` is kept, and it
 * decides which shop counts as the first one in `enter`. The list is built anew at each call, so
 * it reflects the latest unlocks.
 */
const shops = () =>
  BuildingUtil.getBuildingRef()
    .map(({ refId }) => BuildingProxy.re.getIndustryInfoVO(refId))
    .filter((info): info is IndustryInfoVO => !!info?.isUnlock);
const seats = () => shops().flatMap(({ talentInfo }) => talentInfo.filter(({ unlock }) => unlock));
/**
 * A `refId` above 0 means that the seat is taken. `hasFreeSeat` tests the opposite, so change both
 * together.
 */
const seated = () => seats().filter(({ refId }) => refId > 0);
const hasFreeSeat = ({ talentInfo }: IndustryInfoVO) => talentInfo.some(({ unlock, refId }) => unlock && refId <= 0);
const canExtend = ({ refId }: IndustryInfoVO) => buildingCtrl.checkBuildExtensionRP1({ refId });
/**
 * Limit for one shop, not for all of them together. Without a data row for the player's level it
 * is 0, which makes `canHire` false for every shop.
 */
const mostWorkers = () => PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)?.maxWorkerNum ?? 0;
const canHire = ({ industryRefId, workerNum }: IndustryInfoVO) => {
  const [cost] = BuildingUtil.getRecruitNumCost(industryRefId, workerNum, 1);
  // `cost` is undefined if the cost list is empty, so `!!cost` has to come before its fields are
  // read. Having exactly the required amount is enough.
  return workerNum < mostWorkers() && !!cost && ItemUtils.getResItemNum(cost.itemRefId) >= cost.count;
};

/** Opens the first shop for which `isWanted` returns true. If there is none, opens the player's first shop. */
function enter(isWanted: (info: IndustryInfoVO) => boolean, { target }: PointerEvent) {
  const own = shops();
  const shop = own.find(isWanted) ?? own[0];
  // With no unlocked shop, `own[0]` is undefined although its type doesn't say so. The tap then
  // does nothing.
  if (!shop) return;
  ViewMgr.it.pushFrom(target, 'IndustryMain', [shop.refId, '']);
}

/**
 * Pass 0 as `fnId` for a screen that needs no unlocking: `checkTipsOpen` is then skipped. The type
 * parameter ties `args` to the arguments that the named screen takes.
 */
function open<Name extends ScreenName>(fnId: eFnId | 0, name: Name, { target }: PointerEvent, ...args: Opening<Name>) {
  if (!fnId || OpenMgr.checkTipsOpen(fnId)) ViewMgr.it.pushFrom(target, name, ...args);
}

/** Returns how many bags of coins the player can still buy in the item shop, or the condition that unlocks them. */
function moneyBags() {
  // Each matching row overwrites both values, so the last one decides. If no row sells coins, the
  // result stays at 0 with no condition.
  let [stock, condition] = [0, ''];
  for (const { shopItemRefId, purchaseTimes } of ShopProxy.re.getShopExchangeVO(eShopId.HundredGoodsShop).getItems()) {
    const row = ShopItemRefMgr.it.getShopItemRefById(shopItemRefId);
    const [goods] = ItemUtils.design2itemList(row?.item ?? '');
    if (!row || goods?.itemRefId !== eItem.GOLD_SURFACE) continue;
    const isOpen = isUnlocked(row);
    // If 5 can be bought and the player has bought 2, `stock` is 3. A locked row gives 0 instead,
    // which also keeps `hasNews` false.
    stock = isOpen ? row.amount - purchaseTimes : 0;
    condition = isOpen ? '' : row.taskDesc;
  }
  return { stock, condition };
}

export const moneyWays: readonly MoneyWay[] = [
  {
    name: 'MakeMoneyZSSCItem',
    caption: () => Lang.l19,
    icon: 'ui/system/icon/icon_system_shop_00.png',
    advice: () => Lang.y116,
    figure() {
      const { stock, condition } = moneyBags();
      // The first text that isn't empty is shown: the one from `checkOpen`, then the condition of
      // the locked row, and only then the remaining stock.
      return OpenMgr.checkOpen(eFnId.shop) || condition || StringUtil.format(Lang.y117, stock);
    },
    hasNews: () => moneyBags().stock > 0,
    isHidden: () => SdkUtils.hideRecharge,
    go: (event) => open(eFnId.shop, 'ShopExchangeView', event, [eShopId.HundredGoodsShop]),
  },
  {
    name: 'MakeMoneyKSZQItem',
    caption: () => Lang.p937,
    icon: 'ui/system/icon/icon_system_kuaisuzhuanqian.png',
    advice: () => Lang.p568,
    go: (event) => open(0, 'ItemMoneyCardDialog', event),
  },
  {
    name: 'MakeMoneyQDItem',
    caption: () => Lang.p933,
    icon: 'ui/system/icon/icon_system_qingdian.png',
    advice: () => Lang.p569,
    figure: () => `${Lang.p570}:${ItemUtils.getResItemNum(eItem.MARKETING_POINT)}`,
    // Enough points alone don't count while the marketing function is closed. With the function
    // open, 99 points give false and 100 give true.
    hasNews: () => ItemUtils.getResItemNum(eItem.MARKETING_POINT) >= FIREWORKS && OpenMgr.checkOpenId(eFnId.marketing),
    go: (event) => open(eFnId.marketing, 'ActivityDialog', event),
  },
  {
    name: 'MakeMoneyWorkerItem',
    caption: () => '招募伙计',
    icon: 'ui/system/icon/icon_system_zhaomuhuoji.png',
    advice: () => '伙计越多，铺子每分钟赚得越多',
    // Two shops with 3 and 4 workers and a limit of 10 per shop give [7, 20].
    progress: () => [shops().reduce((sum, { workerNum }) => sum + workerNum, 0), shops().length * mostWorkers()],
    hasNews: () => shops().some(canHire),
    // Uses the same test as `hasNews`, so a tap leads to a shop that caused the news. If no shop
    // can hire, `enter` falls back to the first one.
    go: (event) => enter(canHire, event),
  },
  {
    name: 'MakeMoneyJZHBItem',
    caption: () => Lang.p935,
    icon: 'ui/system/icon/icon_system_jinzhuhuoban.png',
    advice: () => Lang.p567,
    progress: () => [seated().length, seats().length],
    hasNews: () => shops().some(hasFreeSeat),
    go: (event) => enter(hasFreeSeat, event),
  },
  {
    name: 'MakeMoneyDPKJItem',
    caption: () => Lang.p936,
    icon: 'ui/system/icon/icon_system_extension_01.png',
    advice: () => Lang.p563,
    figure: () => `${Lang.p564}:${shops().reduce((sum, { level }) => sum + level, 0)}`,
    // `canExtend` also updates the shop's badge, so it must run for every shop. `some` would stop too early.
    hasNews: () => shops().filter(canExtend).length > 0,
    go: (event) => enter(canExtend, event),
  },
  {
    name: 'MakeMoneyHBItem',
    caption: () => Lang.p818,
    icon: 'ui/system/icon/icon_system_yingcai.png',
    advice: () => Lang.p566,
    go: (event) => open(eFnId.talent, 'TalentInfoView', event),
  },
  {
    name: 'MakeMoneyZJSDItem',
    caption: () => Lang.p817,
    icon: 'ui/system/icon/icon_system_zuojia.png',
    advice: () => Lang.p571,
    figure: () => {
      // A seated talent whose data is missing counts as having no car, but still counts in the
      // total after the slash.
      const riding = seated().filter(({ refId }) => (TalentProxy.re.getTalentInfoVO(refId)?.carUniqueId ?? 0) > 0);
      return `${Lang.p572}:${riding.length}/${seated().length}`;
    },
    go: (event) => VehicleUtil.showVehicleGarageView('MakeMoneyZJSDItem', event),
  },
];
