/**
 * State and requests of milestones in ranking contests (冲榜): scores for which players get rewards. Also loads a
 * leaderboard again when the server says that it has changed.
 */
import { BaseProxy } from '../../framework/BaseProxy';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type { CmdDynamicRankActivityBC } from '../../gen/proto/rankActivity_pb';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdEnumActivityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { ChangeProxy } from '../change/ChangeProxy';
import { showGains } from '../item/showGains';
import { KFChallengeGuildRankProxy } from '../kfRankActivity/KFChallengeGuildRankProxy';
import { KFChallengeRankProxy } from '../kfRankActivity/KFChallengeRankProxy';
import { RankProxy } from '../rank/RankProxy';
import { DyRankActivityProxy } from './DyRankActivityProxy';

export class RankStageRewardProxy extends BaseProxy {
  static override readonly NAME = 'RankStageRewardProxy';

  static get re() {
    return registered(this);
  }

  /** Ids of the milestones whose reward is claimed, by activity id. */
  private readonly _ids = new Map<string, number[]>();

  override onRegister() {
    SocketClient.it.on(CmdCode.DynamicRankActivityBc, this, this.onBoardChanged);
  }

  override clear() {
    this._ids.clear();
  }

  /**
   * Returns the ids of the milestones whose reward the player has claimed, or null if the server hasn't sent them yet.
   */
  getIds(activityId: string) {
    return this._ids.get(activityId) ?? null;
  }

  async sendRankStageInfo(activityId: string) {
    const reply = await SocketClient.it.send(CmdCode.RankStageInfo, { activityId });
    this._ids.set(reply.activityId, reply.rewardIds);
    this.sendNotification(CmdCode.RankStageInfo);
  }

  async sendRankStageReward(activityId: string, rewardId: number) {
    const reply = await SocketClient.it.send(CmdCode.RankStageReward, { activityId, rewardId });
    this._ids.set(reply.activityId, [...(this._ids.get(reply.activityId) ?? []), reply.rewardId]);
    this.tell(CmdCode.RankStageReward, reply.reward);
  }

  async sendRankStageAllReward(activityId: string) {
    const reply = await SocketClient.it.send(CmdCode.RankStageAllReward, { activityId });
    this._ids.set(reply.activityId, reply.rewardIds);
    this.tell(CmdCode.RankStageAllReward, reply.reward);
  }

  private tell(code: PlainNews, reward: CmdItemVO[]) {
    showGains(reward);
    this.sendNotification(code);
  }

  private async onBoardChanged({ activityId }: CmdDynamicRankActivityBC) {
    const isKnown = await this.fetchBoard(activityId);
    if (isKnown) this.sendNotification(CmdCode.DynamicRankActivityBc);
  }

  /** Loads the leaderboard of a contest again. Returns false if there is no such contest. */
  private async fetchBoard(activityId: string) {
    const state = DyRankActivityProxy.re.getDyRankActivityVO(activityId);
    if (state) {
      await RankProxy.re.send2203(state.rankType);
      ChangeProxy.re.dropReached(activityId, RankProxy.re.myRankVO(state.rankType)?.getRank());
      // In contests between guilds, milestones depend on the player's own score, which this request loads.
      if (state.isGuild) await DyRankActivityProxy.re.sendGuildMemberRank(activityId, state.rankType);
      return true;
    }
    const activity = DynamicActivityProxy.re.getActivityVOById(activityId);
    if (!activity?.noClose) return false;
    if (activity.activityType === CmdEnumActivityType.kfRankActivity) {
      const { re } = KFChallengeRankProxy;
      await re.sendBoardOf(activity);
      const ranked = activity.rows('kfRankActivityConfigRef')[0]?.refId ?? 0;
      ChangeProxy.re.dropReached(activityId, re.getRankInfo(ranked)?.selfPersonInfo?.getRank());
      return true;
    }
    if (activity.activityType !== CmdEnumActivityType.kfGuildRankActivity) return false;
    const { re } = KFChallengeGuildRankProxy;
    await Promise.all([re.sendCmdKfGuildMemberRankReq(activityId), re.sendCmdKfGuildRankListReq(activityId)]);
    return true;
  }
}
