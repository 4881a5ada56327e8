/** What contests across servers have in common, those of players and those of guilds: tables that read alike, and their badges. */
import { BaseProxy } from '../../framework/BaseProxy';
import { RPPathMgr } from '../../redpoint/RPPathMgr';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';
import type { KfRankActivityGiftRef } from './kfRankActivityTables';
import { serverName } from './serverName';

export type Contest = DynamicActivityVO | null | undefined;

export abstract class ContestProxy extends BaseProxy {
  /** Names, texts and pictures. */
  abstract getActivityRef(activity: Contest): { title: string } | null;
  abstract getGiftRef(activity: Contest): readonly KfRankActivityGiftRef[];
  /** Of its card; all other badges hang below. */
  abstract getRPPathListItem(activityId: string): string;

  getGiftBuyInfoByType(activity: Contest, type: number) {
    return this.getGiftRef(activity).filter((gift) => gift.type === type);
  }

  getRankStageRef(activity: Contest) {
    return activity?.refs.rankStageRef ?? null;
  }

  /** What is ranked. */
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

  /** Of her own reward. */
  getRPPathTabPerson(activityId: string) {
    return RPPathMgr.p2(this.getRPPathGift(activityId), 'Person');
  }
}
