/**
 * Functions that list the milestones of a growth fund (成长基金), format its price and buy it. Players buy a fund once, and
 * get rewards as they progress in the game.
 */
import { eFnId } from '../../core/defs/eFnId';
import { Lang } from '../../core/text/Lang';
import { longToNumber } from '../../core/util/longToNumber';
import { StringUtil } from '../../core/util/StringUtil';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { ItemUtils } from '../item/ItemUtils';
import type { ItemVO } from '../item/ItemVO';
import { GlobalData } from '../player/GlobalData';
import { RechargeProxy } from '../recharge/RechargeProxy';
import { GrowFundItemVO, GrowFundState, growFundState } from './GrowFundItemVO';
import { GrowFundProxy } from './GrowFundProxy';
import { type GrowFundTypeRef, ITEM_PRICE } from './growFundTables';

const nested = Lang.Lang;
/** Titles of the growth funds, by type. Players buy a fund and get rewards for progress, such as a higher level. */
const titles: Record<number, string> = {
  1: nested.j8,
  3: nested.j10,
  4: nested.j11,
  5: nested.j9,
  6: nested.j12,
  8: Lang.w156,
  9: Lang.x217,
  10: Lang.x218,
  11: Lang.x219,
  12: Lang.x220,
  13: Lang.x221,
  14: Lang.x222,
  15: Lang.x223,
  16: Lang.x220,
  17: Lang.x219,
  18: Lang.x220,
};

export class GrowFundUtil {
  static titleOf(type: number) {
    return titles[type] ?? '';
  }

  /** Returns the milestones of each growth fund of this type. The keys are the numbers (`page`) of the funds. */
  static getPageListData(type: number): Map<number, GrowFundItemVO[]> {
    const pages = new Map<number, GrowFundItemVO[]>();
    const { re } = GrowFundProxy;
    for (const info of re.getFundInfos(type)) {
      const row = re.getTypeRefById(info.activityId) as GrowFundTypeRef;
      const steps = re.getTaskRefs(info.activityId).map((task) => {
        const state = growFundState(info, row, task);
        return new GrowFundItemVO().setRefIdAndLv(info.activityId, task, longToNumber(info.progress), state);
      });
      pages.set(row.page, [...(pages.get(row.page) ?? []), ...steps]);
    }
    return pages;
  }

  /** Returns the rewards that the player could claim at once after buying the fund. */
  static getWaitingRewards(activityId: string): ItemVO[] {
    const row = GrowFundProxy.re.getTypeRefById(activityId);
    const steps = (row && GrowFundUtil.getPageListData(row.type).get(row.page)) ?? [];
    const reached = steps.filter(({ state }) => state === GrowFundState.FreeTaken || state === GrowFundState.Claimable);
    const items: ItemVO[] = [];
    for (const step of reached) ItemUtils.addItem(items, step.getReward());
    return items;
  }

  // ---- prices, and buying a fund

  /** Returns the price as players see it: "68" for 68 yuan, or "500投资" for 500 diamonds (投资 means "invest"). */
  static priceText(row: GrowFundTypeRef) {
    const price = row.priceType === ITEM_PRICE ? priceOf(row).count + Lang.p439 : productOf(row)?.payConfig.price;
    return String(price ?? row.priceRmb);
  }

  static genGrowthFundBtnName(row: GrowFundTypeRef) {
    const text = GrowFundUtil.priceText(row);
    return row.priceType === ITEM_PRICE ? text : Lang.local_money_signal + text + Lang.p439;
  }

  static genLabVipExp(row: GrowFundTypeRef) {
    const vipExp = row.priceType === ITEM_PRICE ? 0 : productOf(row)?.payConfig.vipExp;
    return StringUtil.format(Lang.xf71, vipExp ?? 0);
  }

  static growthFundBuy(activityId: string) {
    const row = GrowFundProxy.re.getTypeRefById(activityId);
    if (!row) return;
    if (GlobalData.player.vipLevel < row.needVipLevel) {
      UIHelper.showTips(Lang.p168);
      UIHelper.showRechargeDiamondView(eFnId.diamondsRecharge);
    } else if (row.priceType !== ITEM_PRICE) {
      // Loads the products again, because the request at the login may have failed.
      const { re } = RechargeProxy;
      void re.requestRechargeProducts().then(() => re.requestGetGameOrderId(productOf(row)));
    } else if (checkTipsPrice(row)) {
      const { count, itemName } = priceOf(row);
      UIHelper.showConfirmView(StringUtil.format(Lang.p170, count, itemName), () => {
        if (checkTipsPrice(row)) GrowFundProxy.re.sendDynamicGrowFundBuy(activityId, row.refId);
      });
    }
  }
}

const priceOf = ({ price }: GrowFundTypeRef) => ItemUtils.design2itemList(price)[0];
const productOf = ({ productId }: GrowFundTypeRef) => RechargeProxy.re.getRechargeVOByProductId(productId);

/** Returns true if the player can pay the price. Otherwise says what is missing, and opens the top-up screen. */
function checkTipsPrice(row: GrowFundTypeRef) {
  const price = priceOf(row);
  if (price.isEnough) return true;
  UIHelper.showTips(price.itemName + Lang.p169);
  UIHelper.showRechargeDiamondView(eFnId.diamondsRecharge);
  return false;
}
