/** What the player could give to her guild's buildings. */
import { InvestState } from '../../runtime/net/protocol/enums';
import { ItemUtils } from '../item/ItemUtils';
import { InvestProxy } from './InvestProxy';
import { InvestRefMgr } from './InvestRefMgr';

/** What a building takes now; at the top what it took for its last level. */
export function costOf(pointId: number) {
  const level = InvestProxy.re.getGuildPointVO(pointId)?.level ?? 0;
  const { it } = InvestRefMgr;
  return it.getGuildPointLevelRef(pointId, level)?.cost || it.getGuildPointLevelRef(pointId, level - 1)?.cost || '';
}

/** Pieces in her bag; none outside the fight. */
export function giftsFor(pointId: number) {
  if (InvestProxy.re.getInvestInfoVO()?.state !== InvestState.fight) return 0;
  return ItemUtils.design2itemList(costOf(pointId)).reduce((sum, item) => sum + item.getBagCount(), 0);
}
