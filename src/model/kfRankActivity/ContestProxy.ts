/**
 * Base class for the state of cross-server contests (跨服冲榜), between players or between guilds: data tables and badges.
 */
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
   * Path of the badge on the contest's list entry. This badge lights up whenever one of the contest's other badges
   * does.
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

  /** Path of the badge for the reward that the player gets for their own rank. */
  getRPPathTabPerson(activityId: string) {
    return RPPathMgr.p2(this.getRPPathGift(activityId), 'Person');
  }
}
