/** Data about the current level of a guild building in the guild war (商会争锋), and about the next level. */
import { InvestProxy } from '../../../../model/invest/InvestProxy';
import { InvestRefMgr } from '../../../../model/invest/InvestRefMgr';

export function levelState(pointId: number) {
  const { it } = InvestRefMgr;
  const level = InvestProxy.re.getGuildPointVO(pointId)?.level ?? 0;
  const current = it.getGuildPointLevelRef(pointId, level);
  return { level, current, next: it.getGuildPointLevelRef(pointId, level + 1), isTop: current?.cost === '' };
}
