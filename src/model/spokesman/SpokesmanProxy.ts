/**
 * State and requests of the spokesman (代言人). Twice a month, the wealthiest player wins this title. The spokesman can
 * give red packets to other players, and ban them.
 */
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

/**
 * Key under which the server saves the player's last term as spokesman, so that they are greeted only once per term.
 */
const GREETED = 'spokesmanPri';
/** Days of the month on which a new spokesman is chosen. */
const SETTLED = [1, 15];
/** Hour at which the new spokesman gets the title. */
const HANDOVER = 6;

export class SpokesmanProxy extends BaseProxy {
  static override readonly NAME = 'SpokesmanProxy';

  static get re() {
    return registered(this);
  }

  readonly infoVO = new SpokesmanInfoVO();
  /** All current and former spokesmen, by player ID. */
  readonly historyVOs = new Map<number, SpokesmanHistoryVO>();
  /** Current leaderboard by wealth. The best player becomes the next spokesman. */
  rankVO: SpokesmanRankVO | null = null;
  /** Earlier leaderboard by wealth, whose best player became spokesman. */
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

  // ---- current and former spokesmen

  get curVO() {
    return this.infoVO.curInfo;
  }

  get isSpokesman() {
    return !!this.curVO && this.curVO.playerId === GlobalData.player.playerId;
  }

  get spokesmanClothes() {
    return this.curVO?.clothingRefIds;
  }

  /** True in the first hours after a spokesman's term, when nobody holds the title. */
  get isSettlementTime() {
    const now = new Date(TimerUtils.serverTimeWithTimezone);
    return SETTLED.includes(now.getDate()) && now.getHours() < HANDOVER;
  }

  /** Record of the player who most recently became spokesman. */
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

  /** Saves one record for each player who has been spokesman: the latest if there are several. */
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

  // ---- leaderboards

  /** Loads the next page of the current leaderboard. If `reset` is true, begins with the first page again. */
  async sendSpokesmanRank(reset = true) {
    if (reset || !this.rankVO)
      this.rankVO = new SpokesmanRankVO((page) => SocketClient.it.send(CmdCode.SpokesmanRank, page));
    const rank = this.rankVO;
    const hasCome = await rank.more();
    if (hasCome && rank === this.rankVO) this.sendNotification(CmdCode.SpokesmanRank);
  }

  /** Loads the next page of an earlier leaderboard, whose best player became spokesman at `time`. */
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

  /** How many red packets from the spokesman the player hasn't opened yet. */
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
    // If the spokesman gives red packets to several friends at once, only one message appears.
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

  // ---- bans by the spokesman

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

  /** Plays a prank on the spokesman. Only players who are banned from the chat or from sending flowers can do this. */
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

  // ---- pop-ups after the login

  /**
   * Shows pop-ups after login: one about the current spokesman, and one for each of the player's bans. `hasRoom` is
   * false if there are many other pop-ups. In this case, only the spokesman sees the pop-up about the spokesman.
   */
  getSlap(hasRoom = true) {
    if (!OpenMgr.checkOpenId(eFnId.spokesman)) return;
    if (hasRoom || this.isSpokesman) this.greet();
    const { bannedChatTime, bannedRestrictionTime } = this.infoVO;
    if (bannedChatTime > 0) EventCenter.eventAll(NotifyName.SpokesmanBanPump, bannedChatTime, Ban.Chat);
    if (bannedRestrictionTime > 0)
      EventCenter.eventAll(NotifyName.SpokesmanBanPump, bannedRestrictionTime, Ban.Contact);
  }

  /**
   * Greets the player once if they are the new spokesman. Otherwise shows them who the spokesman is, unless they have
   * hidden this pop-up for today.
   */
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
