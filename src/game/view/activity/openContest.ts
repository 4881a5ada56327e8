/**
 * Opens screens of the contest between game servers that belongs to a timed activity. Does nothing if there is no
 * contest.
 */
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import type { DynamicActivityVO } from '../../../model/activity/DynamicActivityVO';
import { KFChallengeRankProxy } from '../../../model/kfRankActivity/KFChallengeRankProxy';

type Contest = DynamicActivityVO | null | undefined;

export async function openContest(contest: Contest) {
  if (!contest) return;
  await KFChallengeRankProxy.re.sendRankActivityInfo(contest.activityId);
  ViewMgr.it.pushByName('KFChallengeRankDetailView', contest);
}

export function openContestPacks(contest: Contest) {
  if (contest) KFChallengeRankProxy.re.showPackView(contest.activityId, contest.rows('kfRankActivityConfigRef')[0]);
}

export function openContestRewards(contest: Contest) {
  if (contest) KFChallengeRankProxy.re.showGiftView(contest.activityId, contest.rows('kfRankActivityConfigRef')[0]);
}
