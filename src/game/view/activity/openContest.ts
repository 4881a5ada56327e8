/** Leads from an event to the contest across servers in which it counts. Nothing opens where there is none. */
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { KFChallengeRankProxy } from '../../../model/kfRankActivity/KFChallengeRankProxy';

const contestOf = (kfRefId: number) => KFChallengeRankProxy.re.getDynamicActivityRank(kfRefId);

export async function openContest(kfRefId: number) {
  const activity = contestOf(kfRefId);
  if (!activity) return;
  await KFChallengeRankProxy.re.sendRankActivityInfo(activity.activityId);
  ViewMgr.it.pushByName('KFChallengeRankDetailView', activity);
}

export function openContestPacks(kfRefId: number) {
  const activity = contestOf(kfRefId);
  if (activity) KFChallengeRankProxy.re.showPackView(activity.activityId, activity.rows('kfRankActivityConfigRef')[0]);
}

export function openContestRewards(kfRefId: number) {
  const activity = contestOf(kfRefId);
  if (activity) KFChallengeRankProxy.re.showGiftView(activity.activityId, activity.rows('kfRankActivityConfigRef')[0]);
}
