/** Leads from an event to the contest across servers in which it counts. */
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { KFChallengeRankProxy } from '../../../model/kfRankActivity/KFChallengeRankProxy';

/** Nothing opens where there is none. */
export async function openContest(kfRefId: number) {
  const { re } = KFChallengeRankProxy;
  const activity = re.getDynamicActivityRank(kfRefId);
  if (!activity) return;
  await re.sendRankActivityInfo(activity.activityId);
  ViewMgr.it.pushByName('KFChallengeRankDetailView', activity);
}
