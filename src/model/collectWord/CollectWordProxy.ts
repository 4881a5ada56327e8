/**
 * State and requests of the word collection (集字纳福): players collect words, swap them with friends, and exchange
 * complete phrases for rewards.
 */
import { eFnId } from '../../core/defs/eFnId';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type {
  CmdCollectWordApply,
  CmdCollectWordApplyBC,
  CmdCollectWordApplyInfoRspMsg,
  CmdCollectWordAskTimeInfo,
  CmdCollectWordExchangeInfo,
  CmdCollectWordInfoRspMsg,
  CmdCollectWordReceiveBC,
  CmdCollectWordSwapLog,
} from '../../gen/proto/collectWord_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import {
  CmdCollectWordApplyType,
  CmdCollectWordAskType,
  CmdCollectWordGiveType,
  CmdEnumActivityType,
} from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DynamicActivityProxy } from '../activity/DynamicActivityProxy';
import { showGains } from '../item/showGains';
import { CollectWordVO } from './CollectWordVO';

const { CollectWord } = CmdEnumActivityType;

export class CollectWordProxy extends BaseProxy {
  static override readonly NAME = 'CollectWordProxy';

  static get re() {
    return registered(this);
  }

  /** Item ID of the collected word that the player has selected. */
  curSelectWordId: number | null = null;
  /** The player's progress, by activity ID. Each round of the activity has its own ID. */
  private readonly vos = new Map<string, CollectWordVO>();
  /** Requests in which other players ask this player for a collected word (an item), by activity ID and request ID. */
  private readonly applies = new Map<string, Map<string, CmdCollectWordApply>>();
  /**
   * Log of the collected words (items) that the player has given to others or received from them, by activity ID and
   * log ID.
   */
  private readonly logs = new Map<string, Map<string, CmdCollectWordSwapLog>>();
  /** IDs of new log entries that the player hasn't seen, by activity ID. */
  private readonly newLogs = new Map<string, string[]>();

  override onRegister() {
    SocketClient.it.on(CmdCode.CollectWordApplyBc, this, this.onApply);
    SocketClient.it.on(CmdCode.CollectWordReceiveBc, this, this.onReceived);
    const { ED } = EventCenter;
    ED.on(NotifyName.MAIN_CITY_UPDATE_ICON, this, (activityId?: string, type?: CmdEnumActivityType) => {
      if (!activityId || type !== CollectWord) return;
      this.clearByactivityId(activityId);
      void this.sendCollectWordInfo(activityId);
    });
    ED.on(NotifyName.FUC_OPEN_NEW, this, (ids: readonly number[] = []) => {
      if (!ids.includes(eFnId.CollectWord)) return;
      for (const { activityId } of DynamicActivityProxy.re.getActivityVOs(CollectWord))
        void this.sendCollectWordInfo(activityId);
    });
  }

  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.CollectWordInfo, fn: (reply: CmdCollectWordInfoRspMsg) => this.postCollectWordInfo(reply) },
      {
        cmdCode: CmdCode.CollectWordApplyInfo,
        fn: (reply: CmdCollectWordApplyInfoRspMsg) => this.postCollectWordApplyInfo(reply),
      },
    ];
  }

  override clear() {
    for (const kept of [this.vos, this.applies, this.logs, this.newLogs]) kept.clear();
    this.curSelectWordId = null;
  }

  clearByactivityId(activityId: string) {
    for (const kept of [this.vos, this.applies, this.logs, this.newLogs]) kept.delete(activityId);
  }

  // ---- stored data of the word collection

  getCollectWordVO(activityId: string) {
    return this.vos.get(activityId);
  }

  getRefMgr(activityId: string) {
    return this.vos.get(activityId)?.refMgr;
  }

  getApplyInfos(activityId: string) {
    return [...(this.applies.get(activityId)?.values() ?? [])];
  }

  getSwapLogs(activityId: string) {
    return [...(this.logs.get(activityId)?.values() ?? [])];
  }

  getSwapLogUids(activityId: string): readonly string[] {
    return this.newLogs.get(activityId) ?? [];
  }

  /** Marks all entries in the log as seen. The log lists collected words (items) that players have given each other. */
  removeSwapLogUids(activityId: string) {
    this.newLogs.delete(activityId);
    this.sendNotification(NotifyName.CollectWordRecordSee, activityId);
  }

  // ---- phrases and their rewards

  async sendCollectWordInfo(activityId: string) {
    this.postCollectWordInfo(await SocketClient.it.send(CmdCode.CollectWordInfo, { activityId }));
  }

  private postCollectWordInfo({ infos }: Pick<CmdCollectWordInfoRspMsg, 'infos'>) {
    for (const info of infos) {
      const vo = this.vos.get(info.activityId) ?? new CollectWordVO(info.activityId);
      this.vos.set(info.activityId, vo);
      vo.setData(info);
      this.sendNotification(CmdCode.CollectWordInfo, info.activityId);
    }
  }

  async sendCollectWordExchange(activityId: string, refId: number) {
    const reply = await SocketClient.it.send(CmdCode.CollectWordExchange, { activityId, refId });
    this.takeExchange(activityId, reply.exchangeInfo);
    showGains(reply.reward);
    this.sendNotification(CmdCode.CollectWordExchange, activityId);
  }

  /**
   * Sets whether a badge (red dot) appears when the player has all words of a phrase and can exchange them for a
   * reward. If `notTips` is true, the badge doesn't appear.
   */
  async sendCollectWordExchangeTips(activityId: string, refId: number, notTips: boolean) {
    const reply = await SocketClient.it.send(CmdCode.CollectWordExchangeTips, { activityId, refId, notTips });
    this.takeExchange(activityId, reply.exchangeInfo);
    this.sendNotification(CmdCode.CollectWordExchangeTips, activityId);
  }

  private takeExchange(activityId: string, info: CmdCollectWordExchangeInfo | undefined) {
    if (info) this.vos.get(activityId)?.setExchangeInfo(info);
  }

  // ---- giving collected words, and asking for them

  async sendCollectWordGive(
    activityId: string,
    targetId: number,
    itemId: number,
    giveType: CmdCollectWordGiveType,
    uid?: string,
  ) {
    await SocketClient.it.send(CmdCode.CollectWordGive, {
      activityId,
      targetId,
      itemId,
      giveType,
      ...(uid && { uid }),
    });
    const log = this.logs.get(activityId)?.get(uid ?? '');
    const apply = this.applies.get(activityId)?.get(uid ?? '');
    if (giveType === CmdCollectWordGiveType.Type_Swap_Give && log) log.give = true;
    if (giveType === CmdCollectWordGiveType.Type_Apply_Give && apply) apply.state = CmdCollectWordApplyType.Type_Give;
    this.sendNotification(CmdCode.CollectWordGive, activityId);
    UIHelper.showTips(Lang.m265);
  }

  /**
   * Asks another player for a word, which is an item that players collect. If `targetId` is 0, asks all friends or
   * guild members who have this word.
   */
  async sendCollectWordAsk(
    activityId: string,
    targetId: number,
    itemId: number,
    askType: CmdCollectWordAskType,
    uid?: string,
    isGuild = false,
  ) {
    const request = {
      activityId,
      itemId,
      giveType: askType,
      isGuild,
      ...(targetId && { targetId }),
      ...(uid && { uid }),
    };
    const { askTimeInfos } = await SocketClient.it.send(CmdCode.CollectWordAsk, request);
    this.takeAskTimes(activityId, askTimeInfos);
    const log = this.logs.get(activityId)?.get(uid ?? '');
    if (askType === CmdCollectWordAskType.Type_Swap_Ask && log) log.ask = true;
    this.sendNotification(CmdCode.CollectWordAsk, activityId);
    UIHelper.showTips(Lang.m266);
  }

  async sendCollectWordAskTimeInfo(activityId: string, isGuild: boolean, itemId: number) {
    const { infos } = await SocketClient.it.send(CmdCode.CollectWordAskTimeInfo, { activityId, isGuild, itemId });
    this.takeAskTimes(activityId, infos);
    this.sendNotification(CmdCode.CollectWordAskTimeInfo, activityId);
  }

  async sendCollectWordAskTimeTargetInfo(activityId: string, targetId: number) {
    const { infos } = await SocketClient.it.send(CmdCode.CollectWordAskTimeTargetInfo, { activityId, targetId });
    this.takeAskTimes(activityId, infos);
    this.sendNotification(CmdCode.CollectWordAskTimeTargetInfo, activityId);
  }

  private takeAskTimes(activityId: string, infos: readonly CmdCollectWordAskTimeInfo[]) {
    for (const info of infos) this.vos.get(activityId)?.setAskTimeInfo(info);
  }

  async sendCollectWordOtherPlayerItemInfo(activityId: string, itemId: number, isGuild: boolean) {
    const request = { activityId, itemId, isGuild };
    const { infos } = await SocketClient.it.send(CmdCode.CollectWordOtherPlayerItemInfo, request);
    this.sendNotification(CmdCode.CollectWordOtherPlayerItemInfo, infos);
    return infos;
  }

  async sendCollectWordOtherPlayerGiveTimesInfo(activityId: string, isGuild: boolean) {
    const request = { activityId, isGuild };
    const { infos } = await SocketClient.it.send(CmdCode.CollectWordOtherPlayerGiveTimesInfo, request);
    this.sendNotification(CmdCode.CollectWordOtherPlayerGiveTimesInfo, infos);
    return infos;
  }

  // ---- words that other players ask for

  async sendCollectWordApplyInfo(activityId: string) {
    this.postCollectWordApplyInfo(await SocketClient.it.send(CmdCode.CollectWordApplyInfo, { activityId }));
  }

  private postCollectWordApplyInfo({ infos }: Pick<CmdCollectWordApplyInfoRspMsg, 'infos'>) {
    for (const { activityId, infos: applies } of infos) {
      this.takeApplies(activityId, applies);
      this.sendNotification(CmdCode.CollectWordApplyInfo, activityId);
    }
  }

  /** Refuses a player's request for a collected word. Without an ID, refuses all requests. */
  async sendCollectWordApplyRefuse(activityId: string, applyUid?: string) {
    const request = { activityId, ...(applyUid && { applyUid }) };
    this.takeApplies(activityId, (await SocketClient.it.send(CmdCode.CollectWordApplyRefuse, request)).infos);
    this.sendNotification(CmdCode.CollectWordApplyRefuse, activityId);
  }

  private takeApplies(activityId: string, applies: readonly CmdCollectWordApply[]) {
    const kept = this.applies.get(activityId) ?? new Map();
    this.applies.set(activityId, kept);
    for (const apply of applies) kept.set(apply.applyUid, apply);
  }

  private onApply({ activityId, info }: CmdCollectWordApplyBC) {
    if (info) this.takeApplies(activityId, [info]);
    this.sendNotification(CmdCode.CollectWordApplyBc, activityId);
  }

  // ---- log of given and received words

  async sendCollectWordSwapLog(activityId: string) {
    const { logs } = await SocketClient.it.send(CmdCode.CollectWordSwapLog, { activityId });
    const kept = this.logs.get(activityId) ?? new Map();
    this.logs.set(activityId, kept);
    for (const log of logs) kept.set(log.uid, log);
    this.sendNotification(CmdCode.CollectWordSwapLog, activityId);
  }

  private onReceived({ activityId, logId }: CmdCollectWordReceiveBC) {
    this.newLogs.set(activityId, [...this.getSwapLogUids(activityId), logId]);
    this.sendNotification(CmdCode.CollectWordReceiveBc, activityId);
  }
}
