/** Returns the milestone to show beside the prize wheel: the first whose reward isn't claimed, otherwise the last. */
import { ActivityRankProxy } from '../../../model/forwardRank/ActivityRankProxy';

export function currentDrawTier() {
  const { re } = ActivityRankProxy;
  const { totalCount = 0, processIds = [] } = re.getlotteryInfo() ?? {};
  const tiers = re.getLotteryProcessRef();
  const isMeant = ({ refId, needScore }: (typeof tiers)[number]) =>
    needScore > totalCount || !processIds.includes(refId);
  return tiers.find(isMeant) ?? tiers.at(-1);
}
