/** Functions that find out which items the player can donate to guild buildings in the guild war (商会争锋). */
import { InvestState } from '../../runtime/net/protocol/enums';
import { ItemUtils } from '../item/ItemUtils';
import { InvestProxy } from './InvestProxy';
import { InvestRefMgr } from './InvestRefMgr';

/**
 * Returns the items that a building needs for its next level. At the highest level, returns the items for the last
 * upgrade.
 */
export function costOf(pointId: number) {
  const level = InvestProxy.re.getGuildPointVO(pointId)?.level ?? 0;
  const { it } = InvestRefMgr;
  return it.getGuildPointLevelRef(pointId, level)?.cost || it.getGuildPointLevelRef(pointId, level - 1)?.cost || '';
}

/**
 * Returns how many items the player can donate to a building now. Donations are possible only while the guilds fight.
 */
export function giftsFor(pointId: number) {
  if (InvestProxy.re.getInvestInfoVO()?.state !== InvestState.fight) return 0;
  return ItemUtils.design2itemList(costOf(pointId)).reduce((sum, item) => sum + item.getBagCount(), 0);
}
