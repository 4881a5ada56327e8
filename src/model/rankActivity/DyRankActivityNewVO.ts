/** Lists the contests (有奖冲榜) in which players compete for ranks: those on their own server, and cross-server ones. */
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import { KFChallengeGuildRankProxy } from '../kfRankActivity/KFChallengeGuildRankProxy';
import { KFChallengeRankProxy } from '../kfRankActivity/KFChallengeRankProxy';
import { RankProxy } from '../rank/RankProxy';
import { DyRankActivityProxy } from './DyRankActivityProxy';
import type { DyRankActivityVO } from './DyRankActivityVO';

const { kfRankActivity, kfGuildRankActivity } = CmdEnumActivityType;

export class DyRankActivityNewVO {
  private own: DyRankActivityVO[] = [];
  private acrossServers: DynamicActivityVO[] = [];

  getDyRankActivityVO() {
    return this.own;
  }

  getDynamicActivityVO() {
    return this.acrossServers;
  }

  /** Updates the contests of the player's server, and requests the leader of each. */
  setDyRankActivityVO() {
    this.own = runningFirst(DyRankActivityProxy.re.getActivitySorted(), ({ info }) => info);
    RankProxy.re.send2202(this.own.map(({ rankType: type }) => ({ type, index: 1, pageSize: 1 })));
  }

  /** Updates the cross-server contests, and requests their leaderboards. */
  setDynamicActivityVO() {
    const { re } = DynamicActivityProxy;
    const listed = [...re.getActivityVOs(kfRankActivity), ...re.getActivityVOs(kfGuildRankActivity)];
    this.acrossServers = runningFirst(
      listed.sort((a, b) => sortOf(a) - sortOf(b)),
      (activity) => activity,
    );
    for (const activity of this.acrossServers) askForBoard(activity);
  }
}

function askForBoard(activity: DynamicActivityVO) {
  const { activityId, activityType } = activity;
  if (activityType === kfRankActivity) return void KFChallengeRankProxy.re.sendBoardOf(activity);
  KFChallengeGuildRankProxy.re.sendCmdKfGuildRankActivityInfoReq(activityId);
  KFChallengeGuildRankProxy.re.sendCmdKfGuildRankListReq(activityId);
}

function sortOf(activity: DynamicActivityVO) {
  const table = activity.activityType === kfRankActivity ? 'kfRankActivityRef' : 'kfGuildRankActivityRef';
  return activity.rows(table)[0]?.sort ?? 0;
}

/** Moves running contests to the front. The order is otherwise unchanged. */
function runningFirst<T>(list: readonly T[], infoOf: (element: T) => DynamicActivityVO | null): T[] {
  const isRunning = (element: T) => (infoOf(element)?.getSurplusTime ?? 0) > 0;
  return [...list.filter(isRunning), ...list.filter((element) => !isRunning(element))];
}
