/** Base class for the state of cross-server contests (跨服冲榜), in which players or guilds of several servers compete. */
import { BaseProxy } from '../../framework/BaseProxy';
import { RPPathMgr } from '../../redpoint/RPPathMgr';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import type { KfRankActivityGiftRef } from './kfRankActivityTables';
import { serverName } from './serverName';

export type Contest = DynamicActivityVO | null | undefined;

export abstract class ContestProxy extends BaseProxy {
  /** Returns the data row with the contest's name, texts and pictures. */
  abstract getActivityRef(activity: Contest): { title: string } | null;
  abstract getGiftRef(activity: Contest): readonly KfRankActivityGiftRef[];
  /**
   * Returns the path that identifies the badge (red dot) on this contest's entry in the list of contests. This badge is
   * on while any other badge of the contest is on.
   */
  abstract getRPPathListItem(activityId: string): string;

  getGiftBuyInfoByType(activity: Contest, type: number) {
    return this.getGiftRef(activity).filter((gift) => gift.type === type);
  }

  getRankStageRef(activity: Contest) {
    return activity?.refs.rankStageRef ?? null;
  }

  /** Returns the name of the score by which players or guilds are ranked. */
  getRankTypeName(activity: Contest, _type?: number) {
    return this.getActivityRef(activity)?.title ?? '';
  }

  getServerName(serverId: number) {
    return serverName(serverId);
  }

  getRPPathRankStage(activityId: string) {
    return RPPathMgr.p2(this.getRPPathListItem(activityId), 'RankStage');
  }

  getRPPathGift(activityId: string) {
    return RPPathMgr.p2(this.getRPPathListItem(activityId), 'Gift');
  }

  /** Returns the path that identifies the badge (red dot) for the reward that depends on the player's own rank. */
  getRPPathTabPerson(activityId: string) {
    return RPPathMgr.p2(this.getRPPathGift(activityId), 'Person');
  }
}
