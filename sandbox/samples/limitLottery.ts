/**
 * Sample data with which `npm run shot` draws the screens of the magpie tree, where players throw rings into a tree to
 * win clothes.
 */
import { eItem } from '../../src/core/defs/eItem';
import { ItemProxy } from '../../src/model/item/ItemProxy';
import { ItemVO } from '../../src/model/item/ItemVO';
import { RechargeProxy } from '../../src/model/recharge/RechargeProxy';
import { magpieSuit } from '../tables/support/garments';

/**
 * Players tap the background to close this dialog. `npm run shot -- --tour` must not report that the rewards cover the
 * middle of this background.
 */
export const meant = { LimitLotteryDressDetailDialog: { covered: ['boxBgClose'] } };

/** Sets how many of this item the player owns. */
function has(refId: eItem, count: number) {
  ItemProxy.re.setItemNum(refId, count - ItemProxy.re.getCount(refId));
}

export const LimitLotteryTreeView = () => has(eItem.LimitLotteryRing, 3);
export const LimitLotteryView = () => has(eItem.LimitLotteryPearl, 28);
export const LimitLotteryActivityExchangeDialog = () => has(eItem.LimitLotteryPearl, 28);
export const LimitLotteryActivityTaskDialog = () => RechargeProxy.re.requestRechargeProducts();
export const LimitLotteryDressDetailDialog = () => {
  has(eItem.LimitLotteryRing, 3);
  const [robe, cape] = magpieSuit.garments.slice(1, 4);
  const things = [eItem.NEEDLEWORK, eItem.CLOTH, eItem.ZhaoMuQuan, eItem.SILVER_SURFACE, eItem.GOLD, eItem.CLOTH];
  const ids = [things[0], robe.refId, ...things.slice(1), cape.refId, things[2], eItem.LimitLotteryPearl];
  return [ids.map((refId, index) => new ItemVO(refId, (index % 3) + 1)), null, null, false];
};
