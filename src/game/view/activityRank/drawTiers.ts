/**
 * Chooses the milestone that is shown beside the token contest's prize wheel: the first one whose reward isn't claimed,
 * or the last one if all rewards are claimed.
 */
import { ActivityRankProxy } from '../../../model/forwardRank/ActivityRankProxy';

export function currentDrawTier() {
  const { re } = ActivityRankProxy;
  const { totalCount = 0, processIds = [] } = re.getlotteryInfo() ?? {};
  const tiers = re.getLotteryProcessRef();
  const isMeant = ({ refId, needScore }: (typeof tiers)[number]) =>
    needScore > totalCount || !processIds.includes(refId);
  return tiers.find(isMeant) ?? tiers.at(-1);
}
