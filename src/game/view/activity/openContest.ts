/**
 * Functions that open the screens of a contest between players of several game servers: ranks, packs and rewards. They
 * do nothing if `contest` is null, because not every timed activity has such a contest.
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
