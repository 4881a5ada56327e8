/** The spokesman: who leads in wealth on the 1st and the 15th holds the title, with its red packets and its punishments, until the next time. */
import { eFnId } from '../../core/defs/eFnId';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { TimerUtils } from '../../core/util/TimerUtils';
import { timer } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import type {
  CmdSpokesmanHistoryRspMsg,
  CmdSpokesmanInfoRspMsg,
  CmdSpokesmanPermissionBC,
  CmdSpokesmanPermissionCancelBC,
  CmdSpokesmanPrankOtherBC,
  CmdSpokesmanRedPacket,
  CmdSpokesmanRedPacketBC,
  CmdSpokesmanSettlementBC,
} from '../../gen/proto/spokesman_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { CommonName } from '../common/CommonName';
import { CommonProxy } from '../common/CommonProxy';
import { FriendProxy } from '../friend/FriendProxy';
import { OpenMgr } from '../funcOpen/OpenMgr';
import { showGains, showGainTips } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { SpokesmanHistoryVO } from './SpokesmanHistoryVO';
import { Ban, SpokesmanInfoVO } from './SpokesmanInfoVO';
import { SpokesmanRankVO } from './SpokesmanRankVO';

declare global {
  interface NewsBodies {
    [CmdCode.SpokesmanRedPacketBc]: CmdSpokesmanRedPacket;
    [CmdCode.SpokesmanRedPacketGet]: [packet: CmdSpokesmanRedPacket, rewards: CmdItemVO[]];
    [CmdCode.SpokesmanPrankOtherBc]: number;
    [CmdCode.SpokesmanPermissionBc]: CmdSpokesmanPermissionBC;
  }
}

/** The term whose holder has been greeted. */
const GREETED = 'spokesmanPri';
/** On these days of a month the title is settled, until this hour. */
const SETTLED = [1, 15];
const HANDOVER = 6;

export class SpokesmanProxy extends BaseProxy {
  static override readonly NAME = 'SpokesmanProxy';

  static get re() {
    return registered(this);
  }

  readonly infoVO = new SpokesmanInfoVO();
  /** All who ever held the title, by their ids. */
  readonly historyVOs = new Map<number, SpokesmanHistoryVO>();
  /** Towards the next settlement. */
  rankVO: SpokesmanRankVO | null = null;
  /** Of a settled term. */
  private lastRank: SpokesmanRankVO | null = null;

  override onRegister() {
    SocketClient.it.on(CmdCode.SpokesmanRedPacketBc, this, this.onPacket);
    SocketClient.it.on(CmdCode.SpokesmanPermissionBc, this, this.onBan);
    SocketClient.it.on(CmdCode.SpokesmanPermissionCancelBc, this, this.onBanLifted);
    SocketClient.it.on(CmdCode.SpokesmanPrankOtherBc, this, ({ prankOptId }: CmdSpokesmanPrankOtherBC) =>
      this.sendNotification(CmdCode.SpokesmanPrankOtherBc, prankOptId),
    );
    SocketClient.it.on(CmdCode.SpokesmanSettlementBc, this, this.onSettled);
  }

  override getInitReqFns() {
    return [
      { cmdCode: CmdCode.SpokesmanInfo, fn: (reply: CmdSpokesmanInfoRspMsg) => this.takeInfo(reply) },
      { cmdCode: CmdCode.SpokesmanHistory, fn: (reply: CmdSpokesmanHistoryRspMsg) => this.takeHistory(reply) },
    ];
  }

  override async dealOClock() {
    if (OpenMgr.checkOpenId(eFnId.spokesman)) {
      await this.sendSpokesmanInfo();
      await this.sendSpokesmanHistory();
    } else if (this.isSettlementTime) this.sendNotification(NotifyName.SpokesmanSettlementTime);
  }

  override clear() {
    this.infoVO.clear();
    this.historyVOs.clear();
    this.rankVO = this.lastRank = null;
    timer.clearAll(this);
  }

  // ---- who it is

  get curVO() {
    return this.infoVO.curInfo;
  }

  get isSpokesman() {
    return !!this.curVO && this.curVO.playerId === GlobalData.player.playerId;
  }

  get spokesmanClothes() {
    return this.curVO?.clothingRefIds;
  }

  /** Until the morning nobody holds the title. */
  get isSettlementTime() {
    const now = new Date(TimerUtils.serverTimeWithTimezone);
    return SETTLED.includes(now.getDate()) && now.getHours() < HANDOVER;
  }

  /** Of who won the last settlement. */
  get lastHistoryVO() {
    const { lastInfo } = this.infoVO;
    return lastInfo && this.historyVOs.get(lastInfo.playerId);
  }

  async sendSpokesmanInfo() {
    this.takeInfo(await SocketClient.it.send(CmdCode.SpokesmanInfo, {}));
  }

  private takeInfo(reply: CmdSpokesmanInfoRspMsg) {
    this.infoVO.setData(reply);
    this.sendNotification(CmdCode.SpokesmanInfo);
  }

  async sendSpokesmanHistory() {
    this.takeHistory(await SocketClient.it.send(CmdCode.SpokesmanHistory, {}));
  }

  /** Who held the title twice has one record, of the last time. */
  private takeHistory({ historyInfos }: CmdSpokesmanHistoryRspMsg) {
    for (const entry of historyInfos) {
      const playerId = entry.playerInfo?.playerId ?? 0;
      const known = this.historyVOs.get(playerId) ?? new SpokesmanHistoryVO();
      known.setData(entry);
      this.historyVOs.set(playerId, known);
    }
    this.sendNotification(CmdCode.SpokesmanHistory);
  }

  async sendSpokesmanReward(refId: number) {
    const { rewards } = await SocketClient.it.send(CmdCode.SpokesmanReward, { refId });
    if (!this.infoVO.getIsGetReward(refId)) this.infoVO.countRefs.push(refId);
    showGains(rewards);
    this.sendNotification(CmdCode.SpokesmanReward);
  }

  async sendSpokesmanWish() {
    const { rewards } = await SocketClient.it.send(CmdCode.SpokesmanWish, {});
    this.infoVO.wish = true;
    showGainTips(rewards);
    this.sendNotification(CmdCode.SpokesmanWish);
  }

  // ---- the ranks

  /** From the first page on, or the next one. */
  async sendSpokesmanRank(reset = true) {
    if (reset || !this.rankVO)
      this.rankVO = new SpokesmanRankVO((page) => SocketClient.it.send(CmdCode.SpokesmanRank, page));
    const rank = this.rankVO;
    const hasCome = await rank.more();
    if (hasCome && rank === this.rankVO) this.sendNotification(CmdCode.SpokesmanRank);
  }

  /** Of the term that was settled then. */
  async sendSpokesmanHistoryRank(time: number, reset = true) {
    if (reset || !this.lastRank)
      this.lastRank = new SpokesmanRankVO((page) =>
        SocketClient.it.send(CmdCode.SpokesmanHistoryRank, { time: BigInt(time), ...page }),
      );
    const rank = this.lastRank;
    const hasCome = await rank.more();
    if (hasCome && rank === this.lastRank) this.sendNotification(CmdCode.SpokesmanHistoryRank);
  }

  getMyLastRank() {
    return this.lastRank?.myInfo;
  }

  getLastRanks() {
    return this.lastRank?.playerInfo ?? [];
  }

  private async onSettled({ curInfo }: CmdSpokesmanSettlementBC) {
    this.infoVO.lastInfo = curInfo;
    await this.sendSpokesmanInfo();
    await this.sendSpokesmanHistory();
    this.sendNotification(CmdCode.SpokesmanSettlementBc);
    if (ViewMgr.it.getMediator('MainCityView')) this.greet();
  }

  // ---- red packets

  /** Those for the player that she hasn't opened. */
  get rpNum() {
    return this.infoVO.rps.filter(({ reward }) => !reward).length;
  }

  get rp() {
    return this.infoVO.rps.find(({ reward }) => !reward);
  }

  async sendSpokesmanRedPackage(serverId: number, targetId: number) {
    const { dailyCount } = await SocketClient.it.send(CmdCode.SpokesmanRedPackage, { serverId, targetId });
    this.infoVO.dailyRPCount = dailyCount;
    const friend = FriendProxy.re.getFriendInfo(targetId);
    if (friend) {
      friend.rpIsSend = true;
      friend.rpRecord++;
    }
    // Several friends may be served at once.
    timer.callLater(this, this.tellServed);
  }

  private tellServed() {
    UIHelper.showTips(Lang.zz72);
    this.sendNotification(CmdCode.SpokesmanRedPackage);
  }

  async sendSpokesmanGuildRedPackage() {
    const { dailyCount } = await SocketClient.it.send(CmdCode.SpokesmanGuildRedPackage, {});
    this.infoVO.dailyGuildCount = dailyCount;
    UIHelper.showTips(Lang.zz87);
    this.sendNotification(CmdCode.SpokesmanGuildRedPackage);
  }

  async sendSpokesmanGlobalRedPackage() {
    const { dailyCount } = await SocketClient.it.send(CmdCode.SpokesmanGlobalRedPackage, {});
    this.infoVO.dailyGlobalCount = dailyCount;
    UIHelper.showTips(Lang.zz86);
    this.sendNotification(CmdCode.SpokesmanGlobalRedPackage);
  }

  async sendSpokesmanRedPacketGet(packet: CmdSpokesmanRedPacket) {
    const { rewards } = await SocketClient.it.send(CmdCode.SpokesmanRedPacketGet, { uuid: packet.uuid });
    packet.reward = true;
    this.infoVO.addRP(packet);
    this.sendNotification(CmdCode.SpokesmanRedPacketGet, [packet, rewards]);
  }

  private onPacket({ rp }: CmdSpokesmanRedPacketBC) {
    if (!rp) return;
    this.infoVO.addRP(rp);
    this.sendNotification(CmdCode.SpokesmanRedPacketBc, rp);
  }

  // ---- punishments

  async sendSpokesmanShutup(targetPlayerId: number) {
    const { dailyCount } = await SocketClient.it.send(CmdCode.SpokesmanShutup, { targetPlayerId });
    this.infoVO.dailyShutupCount = dailyCount;
    UIHelper.showTips(Lang.x153);
    this.sendNotification(CmdCode.SpokesmanShutup);
  }

  async sendSpokesmanRestriction(targetPlayerId: number) {
    const { dailyCount } = await SocketClient.it.send(CmdCode.SpokesmanRestriction, { targetPlayerId });
    this.infoVO.dailyRestrictionCount = dailyCount;
    UIHelper.showTips(Lang.x154);
    this.sendNotification(CmdCode.SpokesmanRestriction);
  }

  async sendSpokesmanPermissionCancel(targetPlayerId: number, type: Ban) {
    await SocketClient.it.send(CmdCode.SpokesmanPermissionCancel, { targetPlayerId, type });
    UIHelper.showTips(Lang.x156);
    this.sendNotification(CmdCode.SpokesmanPermissionCancel);
  }

  /** The punished one's revenge. */
  async sendSpokesmanPrankOtherReq(targetPlayerId: number, prankOptId: number) {
    await SocketClient.it.send(CmdCode.SpokesmanPrankOther, { targetPlayerId, prankOptId });
    UIHelper.showTips('代言人那边，有好戏看了');
    this.sendNotification(CmdCode.SpokesmanPrankOther);
  }

  private onBan(news: CmdSpokesmanPermissionBC) {
    if (!news.vo) return;
    this.infoVO.addPreVo(news.vo);
    this.sendNotification(CmdCode.SpokesmanPermissionBc, news);
  }

  private onBanLifted({ uuid }: CmdSpokesmanPermissionCancelBC) {
    this.infoVO.removeSpokesmanPermissionCancel(uuid);
    this.sendNotification(CmdCode.SpokesmanPermissionCancelBc);
  }

  // ---- what comes up by itself

  /** After the other pop-ups of a login; when there were enough of them, only what concerns her alone. */
  getSlap(hasRoom = true) {
    if (!OpenMgr.checkOpenId(eFnId.spokesman)) return;
    if (hasRoom || this.isSpokesman) this.greet();
    const { bannedChatTime, bannedRestrictionTime } = this.infoVO;
    if (bannedChatTime > 0) EventCenter.eventAll(NotifyName.SpokesmanBanPump, bannedChatTime, Ban.Chat);
    if (bannedRestrictionTime > 0)
      EventCenter.eventAll(NotifyName.SpokesmanBanPump, bannedRestrictionTime, Ban.Contact);
  }

  /** The new spokesman hears of her privileges once; everybody else hears of her each day, until she has heard enough. */
  private greet() {
    if (!OpenMgr.checkOpenId(eFnId.spokesman) || !this.curVO) return;
    if (!this.isSpokesman) {
      if (CommonProxy.re.getIsDayFirst(CommonName.SpokesmanPump))
        EventCenter.eventAll(NotifyName.SpokesmanPriPump, 'SpokesmanPumpView');
      return;
    }
    const term = String(this.infoVO.nextSettlementTime);
    if (CommonProxy.re.getValue(GREETED) === term) return;
    EventCenter.eventAll(NotifyName.SpokesmanPriPump, 'SpokesmanGetPrivView');
    void CommonProxy.re.sendPlayerAppendInfoSave(GREETED, term);
  }
}
