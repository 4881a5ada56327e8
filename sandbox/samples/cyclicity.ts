/**
 * Sample data with which `npm run shot` draws the tab pages of the lantern fair, an activity where players do tasks and
 * exchange lantern parts for rewards.
 */
import { CyclicityType } from '../../src/core/defs/CyclicityType';
import { TabArgs } from '../../src/mg/view/common/TabArgs';
import { ItemProxy } from '../../src/model/item/ItemProxy';
import { RechargeProxy } from '../../src/model/recharge/RechargeProxy';
import { PICTURE, SILK, TASSEL } from '../tables/support/lanternFair';

const page = (data: CyclicityType) => TabArgs.create({ data });

export const CyclicityMainView = () => undefined;
export const CyclicityMainView$task = () => page(CyclicityType.task);
export const CyclicityMainView$investment = async () => {
  await RechargeProxy.re.requestRechargeProducts();
  return page(CyclicityType.investment);
};
export const CyclicityMainView$charge = () => page(CyclicityType.charge);
export const CyclicityMainView$collect = () => {
  for (const [index, refId] of [PICTURE, SILK, TASSEL].entries())
    ItemProxy.re.setItemNum(refId, 3 - index - ItemProxy.re.getCount(refId));
  return page(CyclicityType.collect);
};
