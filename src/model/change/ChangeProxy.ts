/** Log (变更消息) of changes in the player's power and income, and notices about the player's ranks in contests. */
import { NotifyName } from '../../core/defs/NotifyName';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { registered } from '../../framework/registered';
import type { CmdChangeLog, CmdChangeLogBC, CmdChangeLogRspMsg } from '../../gen/proto/player_pb';
import type { CmdActivityRankScoreChangeBC, CmdRankNextReward, CmdRankReduce } from '../../gen/proto/rankActivity_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { CommonProxy } from '../common/CommonProxy';

/** Type of an entry in the change log: a change of the player's power or of their income. */
export enum ChangeType {
  Power = 1,
  Income = 2,
}

export enum RankNews {
  /** Other players have overtaken the player. */
  Lost = 0,
  /** The player is close to a rank with a better reward. */
  Near = 1,
}

/**
 * Notice about a rank. For `Lost`, `first` and `second` are the old and the new rank. For `Near`, `first` is the score
 * that the player still needs to reach the better rank `second`.
 */
export type RankNotice = readonly [news: RankNews, activityId: string, first: number, second: number];

const markOf = (type: number) => `ChangeMsg${type}`;

export class ChangeProxy extends BaseProxy {
  static override readonly NAME = 'ChangeProxy';

  static get re() {
    return registered(this);
  }

  /** True while the banner on the city screen shows a notice. */
  isShowTip = false;
  private readonly logs = new Map<number, CmdChangeLog[]>();
  /** Notices about lost ranks, by activity id, the oldest first. */
  private readonly lost = new Map<string, CmdRankReduce>();
  /** Notices about better ranks that the player has almost reached, by activity id, the oldest first. */
  private readonly near = new Map<string, CmdRankNextReward>();

  override onRegister() {
    const client = SocketClient.it;
    client.on(CmdCode.ChangeLogBc, this, this.onLog);
    client.on(CmdCode.ActivityRankScoreChangeBc, this, this.onRanks);
  }

  override getInitReqFns() {
    return [{ cmdCode: CmdCode.ChangeLog, fn: (reply: CmdChangeLogRspMsg) => this.takeAll(reply) }];
  }

  override clear() {
    for (const kept of [this.logs, this.lost, this.near]) kept.clear();
    this.isShowTip = false;
  }

  // ---- log of income and power changes

  private takeAll({ infos }: CmdChangeLogRspMsg) {
    for (const { type, logs } of infos) this.logs.set(type, logs);
    this.sendNotification(NotifyName.ChangeMsg);
  }

  private onLog({ type, log }: CmdChangeLogBC) {
    if (log) this.getInfos(type).push(log);
    this.sendNotification(NotifyName.ChangeMsg);
  }

  getInfos(type: number) {
    const logs = this.logs.get(type) ?? [];
    this.logs.set(type, logs);
    return logs;
  }

  isNew(type: number) {
    return this.getInfos(type).some((log) => this.isNewLog(type, log));
  }

  isNewLog(type: number, { time }: CmdChangeLog) {
    return Number(time) > Number(CommonProxy.re.getValue(markOf(type)) ?? 0);
  }

  /** Marks the log entries of one type (power or income) as read. */
  isRead(type: number) {
    CommonProxy.re
      .sendPlayerAppendInfoSave(markOf(type), String(TimerUtils.serverTime), true)
      .then(() => this.sendNotification(NotifyName.ChangeMsg));
  }

  // ---- notices about ranks in contests

  private onRanks({ reduces, nextRewards }: CmdActivityRankScoreChangeBC) {
    for (const notice of reduces) {
      this.lost.set(notice.activityId, notice);
      this.near.delete(notice.activityId);
    }
    for (const notice of nextRewards) if (!this.lost.has(notice.activityId)) this.near.set(notice.activityId, notice);
    if (!this.isShowTip && ViewMgr.it.getTop()?.getMediatorName() === 'MainCityView') this.showRankTip();
    this.sendNotification(CmdCode.ActivityRankScoreChangeBc);
  }

  showRankTip() {
    this.dropEnded();
    if (this.lost.size || this.near.size) this.sendNotification(NotifyName.ChangeRankTip);
  }

  /** Drops notices about contests that are over. */
  private dropEnded() {
    for (const notices of [this.lost, this.near]) {
      for (const id of notices.keys()) if (!DynamicActivityProxy.re.activityIsOpenAndGoing(id)) notices.delete(id);
    }
  }

  /**
   * Deletes the notice about a lost rank if the player has won that rank back, and the notice about a better rank if
   * the player has reached that rank. `place` is the player's current rank, 0 or less for none.
   */
  dropReached(activityId: string, place = 0) {
    if (place <= 0) return;
    if (place <= (this.lost.get(activityId)?.oldRank ?? 0)) this.lost.delete(activityId);
    if (place <= (this.near.get(activityId)?.targetRank ?? 0)) this.near.delete(activityId);
  }

  /** Removes the next notice and returns it. Lost ranks come first. */
  getRankInfo(): RankNotice | undefined {
    const [lost] = this.lost.values();
    if (lost) {
      this.lost.delete(lost.activityId);
      return [RankNews.Lost, lost.activityId, lost.oldRank, lost.nowRank];
    }
    const [near] = this.near.values();
    if (!near) return undefined;
    this.near.delete(near.activityId);
    return [RankNews.Near, near.activityId, Number(near.needScore), near.targetRank];
  }
}
