/**
 * State and requests of the guild feast (花朝宴): members choose a host, donate dishes, and attend the feast on Sunday.
 */
import { Second } from '../../core/defs/Constants';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { longToNumber } from '../../core/util/longToNumber';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import { registered } from '../../framework/registered';
import type {
  CmdGuildFeastBaseRewardVO,
  CmdGuildFeastEnterOrLeaveBC,
  CmdGuildFeastFireworkBC,
  CmdGuildFeastHostChangeBC,
  CmdGuildFeastInfoRspMsg,
  CmdGuildFeastPlayerInfoVO,
  CmdGuildFeastRankRspMsg,
  CmdGuildFeastSetTimeBC,
  CmdGuildFeastTaskBC,
} from '../../gen/proto/guildFeast_pb';
import type { CmdItemVO } from '../../gen/proto/item_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { TaskState } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { showGains, showGainTips } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { GuildFeastRefMgr } from './config/GuildFeastRefMgr';
import { GuildFeastVO } from './GuildFeastVO';
import { isMember } from './isMember';

/**
 * Body types of the notifications that carry data. The other notifications of this proxy have no
 * body, so their listeners read the new state through the getters.
 */
declare global {
  interface NewsBodies {
    [CmdCode.GuildFeastEnjoyCuisine]: number;
    [CmdCode.GuildFeastRank]: CmdGuildFeastRankRspMsg;
    [CmdCode.GuildFeastEnterOrLeaveBc]: CmdGuildFeastEnterOrLeaveBC;
  }
}

const MONDAY = 1;

export class GuildFeastProxy extends BaseProxy {
  static override readonly NAME = 'GuildFeastProxy';

  static get re() {
    return registered(this);
  }

  /**
   * Null until the first info reply, and again after `clear`. Replies and pushes can arrive in
   * that state, so each handler checks it before writing.
   */
  private feast: GuildFeastVO | null = null;
  private playerInfo: CmdGuildFeastPlayerInfoVO | undefined;
  private baseRewardInfo: CmdGuildFeastBaseRewardVO | undefined;
  /**
   * Replaced as a whole by the server's list on entering and after each dish, never extended
   * locally.
   */
  private enjoyRefIds: number[] = [];
  private reward: CmdItemVO[] | null = null;
  /**
   * Number of fireworks in the player's last request. Falls back to 1, not 0.
   */
  private count = 1;
  private fireworkBC: CmdGuildFeastFireworkBC[] = [];
  /** True while the player attends the feast. Only then, the fireworks of other members are shown. */
  private isInScene = false;

  override onRegister() {
    const socket = SocketClient.it;
    socket.on(CmdCode.GuildFeastFireworkBc, this, this.onFirework);
    socket.on(CmdCode.GuildFeastTaskBc, this, this.onTasks);
    socket.on(CmdCode.GuildFeastEnterOrLeaveBc, this, this.onEnterOrLeave);
    socket.on(CmdCode.GuildFeastSetTimeBc, this, this.onSetTime);
    socket.on(CmdCode.GuildFeastHostChangeBc, this, this.onHostChange);
    EventCenter.ED.on(CmdCode.GuildExit, this, this.clear);
  }

  /**
   * Outside a guild there is nothing to load, so no request is registered. The reply takes the
   * same path through `onInfo` as a later reload.
   */
  override getInitReqFns() {
    if (!isMember()) return null;
    return { cmdCode: CmdCode.GuildFeastInfo, fn: (reply: CmdGuildFeastInfoRspMsg) => this.onInfo(reply) };
  }

  override clear() {
    // Empties the object before dropping it, so a screen that still holds the reference doesn't go
    // on showing the old guild's feast.
    this.feast?.clear();
    this.feast = null;
    this.playerInfo = undefined;
    this.baseRewardInfo = undefined;
    this.enjoyRefIds = [];
    this.fireworkBC = [];
    this.clearReward();
    this.clearCount();
    this.isInScene = false;
  }

  /** Loads the feast's data again at midnight, because its next phase may begin. */
  override async dealOClock() {
    // Only empties the object and keeps it. `onInfo` fills the same one again, and until the reply
    // arrives the getters return an empty feast with status 0.
    this.feast?.clear();
    if (GlobalData.player.guildId > 0) await this.sendGuildFeastInfo();
  }

  // ---- current state of the feast

  getGuildFeastVO() {
    return this.feast;
  }

  getPlayerInfo() {
    return this.playerInfo;
  }

  getBaseRewardInfo() {
    return this.baseRewardInfo;
  }

  getEnjoyRefIds(): readonly number[] {
    return this.enjoyRefIds;
  }

  isEnjoy(refId: number) {
    return this.enjoyRefIds.includes(refId);
  }

  /** Returns true if members have donated enough for this dish. */
  isUnlockEnjoy(refId: number) {
    // False as well if the feast isn't loaded or has no task with this id.
    return this.feast?.getTask(refId)?.state === TaskState.Achieved;
  }

  /** Returns the rewards that the player got for setting off fireworks. */
  getReward() {
    return this.reward;
  }

  clearReward() {
    this.reward = null;
  }

  getCount() {
    return this.count;
  }

  clearCount() {
    this.count = 1;
  }

  /** Returns the fireworks of other members that haven't been shown yet, the oldest first. */
  getFireworkBC(): readonly CmdGuildFeastFireworkBC[] {
    return this.fireworkBC;
  }

  clearFireworkBC() {
    // Assigns a new array instead of emptying the old one, so a caller that is still going through
    // the result of `getFireworkBC` keeps its entries.
    this.fireworkBC = [];
  }

  // ---- times of the feast

  /** Returns a time of this week. `seconds` is counted from the beginning of Monday. */
  timeOf(seconds: number) {
    // Takes the start of the current week and adds the offset. For example, 590400 seconds are 6
    // days (518400) and 20 hours (72000), which gives Sunday at 20:00.
    return TimerUtils.formatTimeWeekly(TimerUtils.serverTime, MONDAY) + seconds * Second;
  }

  /** Sets a timer that sends a notification when the feast begins. */
  private planNotice() {
    // Reads `setOpen` and `openTime`, so callers must update the feast first. A time that the host
    // has chosen gets a timer only while it still lies ahead. Otherwise each reload after the
    // beginning would add a timer for a moment that has passed.
    const { feast } = this;
    if (!feast) return;
    // Until the host has chosen, `openTime` isn't used and the configured weekly default applies.
    const time = feast.setOpen ? feast.openTime : this.timeOf(GuildFeastRefMgr.it.getConfigRef()?.defaultOpenTime ?? 0);
    if (!feast.setOpen || time > TimerUtils.serverTime)
      ExpireTimerProxy.re.add(time, { name: NotifyName.GuildFeastBanquet });
  }

  // ---- requests

  async sendGuildFeastInfo() {
    const reply = await SocketClient.it.send(CmdCode.GuildFeastInfo, {});
    this.onInfo(reply);
    return reply;
  }

  /**
   * Handles both the initial request and reloads. The order matters: the timer needs the new feast
   * data, and listeners must find everything updated when the notification arrives.
   */
  private onInfo({ guildFeast, playerInfo, baseRewardInfo }: CmdGuildFeastInfoRspMsg) {
    // Creates the object on the first load or after `clear`, and otherwise reuses it. `setData`
    // empties it first, so a reply without a feast leaves no old votes or guests behind.
    this.feast ??= new GuildFeastVO();
    this.feast.setData(guildFeast);
    this.playerInfo = playerInfo;
    this.baseRewardInfo = baseRewardInfo;
    this.planNotice();
    this.sendNotification(CmdCode.GuildFeastInfo);
  }

  async sendGuildFeastApply() {
    const reply = await SocketClient.it.send(CmdCode.GuildFeastApply, {});
    // The feast may have been cleared while the request was under way, for example because the
    // player left the guild. The votes are then dropped.
    if (this.feast) this.feast.voteInfos = reply.voteInfos;
    this.sendNotification(CmdCode.GuildFeastApply);
    return reply;
  }

  async sendGuildFeatsVotey(targetId: number) {
    const reply = await SocketClient.it.send(CmdCode.GuildFeatsVote, { targetId });
    if (this.feast) this.feast.voteInfos = reply.voteInfos;
    // The reply brings the whole player record, so it replaces the old one instead of being
    // merged.
    this.playerInfo = reply.playerInfo;
    showGains(reply.reward);
    this.sendNotification(CmdCode.GuildFeatsVote);
    return reply;
  }

  async sendGuildFeastRank() {
    const reply = await SocketClient.it.send(CmdCode.GuildFeastRank, {});
    // The ranking isn't stored here. It reaches listeners only as the body of this notification,
    // and the caller as the return value.
    this.sendNotification(CmdCode.GuildFeastRank, reply);
    return reply;
  }

  async sendGuildFeastSetOpenTime(openTime: number) {
    // `openTime` must be a whole number, because `BigInt` throws a RangeError for a fraction.
    const reply = await SocketClient.it.send(CmdCode.GuildFeastSetOpenTime, { openTime: BigInt(openTime) });
    // Takes the time from the reply, not from the argument, so the client shows what the server
    // has accepted. This has to come before `planNotice`, which reads both fields.
    if (this.feast) Object.assign(this.feast, { setOpen: reply.setOpen, openTime: longToNumber(reply.openTime) });
    this.planNotice();
    this.sendNotification(CmdCode.GuildFeastSetOpenTime);
    return reply;
  }

  async sendGuildFeastEnter() {
    const reply = await SocketClient.it.send(CmdCode.GuildFeastEnter, {});
    this.enjoyRefIds = reply.refIds;
    if (this.feast) this.feast.attendPlayers = reply.players;
    this.baseRewardInfo = reply.baseRewardInfo;
    // Set only after the reply, so fireworks that arrive while the request is under way are still
    // ignored by `onFirework`.
    this.isInScene = true;
    this.sendNotification(CmdCode.GuildFeastEnter);
    return reply;
  }

  async sendGuildFeastEnjoyCuisine(refId: number) {
    const reply = await SocketClient.it.send(CmdCode.GuildFeastEnjoyCuisine, { refId });
    this.enjoyRefIds = reply.refIds;
    showGains(reply.reward);
    // The body is the dish just eaten. Listeners couldn't tell it from `enjoyRefIds`, which holds
    // the full list.
    this.sendNotification(CmdCode.GuildFeastEnjoyCuisine, refId);
    return reply;
  }

  async sendGuildFeastFirework(count: number) {
    const reply = await SocketClient.it.send(CmdCode.GuildFeastFirework, { count });
    // Unlike the other rewards, these aren't shown here. They are kept with the count until
    // listeners of the notification fetch them through `getReward` and `getCount`.
    this.reward = reply.reward;
    this.count = count;
    this.sendNotification(CmdCode.GuildFeastFirework);
    return reply;
  }

  /** Leaves the feast. The reply contains the rewards for the time that the player spent there. */
  async sendGuildFeastLeave() {
    const reply = await SocketClient.it.send(CmdCode.GuildFeastLeave, {});
    // Comes after the request, so if that fails, the player still counts as attending and keeps
    // receiving fireworks. Fireworks not yet shown are dropped, or they would appear at the next
    // visit.
    this.isInScene = false;
    this.clearFireworkBC();
    showGainTips(reply.reward);
    this.sendNotification(CmdCode.GuildFeastLeave);
    return reply;
  }

  /** Tells the player that they get the reward when they leave the feast. Doesn't send a request. */
  sendGuildFeastBaseReward() {
    UIHelper.showTips('彩头替您收着，离席时一并奉上');
  }

  /** Asks all members to donate a certain dish. */
  async sendGuildFeastTaskTips(taskRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.GuildFeastTaskTips, { taskRefId });
    this.feast?.setTipsInfo(reply.tipsInfo);
    this.sendNotification(CmdCode.GuildFeastTaskTips);
    return reply;
  }

  async sendGuildFeastDonateReq(itemRefId: number, count: number) {
    const reply = await SocketClient.it.send(CmdCode.GuildFeastDonate, { itemRefId, count });
    // The reply's tasks are merged one by one: `setTask` replaces the task with the same id or
    // appends it. Tasks that the reply doesn't mention stay as they are.
    for (const task of reply.tasks) this.feast?.setTask(task);
    if (this.playerInfo) this.playerInfo.donateCount = reply.donateCount;
    UIHelper.showTips(Lang.x138);
    this.sendNotification(CmdCode.GuildFeastDonate);
  }

  async sendGuildFeastDonateCountReq(refId: number) {
    const reply = await SocketClient.it.send(CmdCode.GuildFeastDonateCount, { refId });
    // Records the claimed donation reward in the existing player record, because this reply
    // contains only its id and not a new record.
    this.playerInfo?.rewardDonate.push(reply.refId);
    showGainTips(reply.reward);
    this.sendNotification(CmdCode.GuildFeastDonateCount);
  }

  // ---- pushes from the server

  private onFirework(firework: CmdGuildFeastFireworkBC) {
    // The player's own fireworks are skipped, because `sendGuildFeastFirework` already handles
    // them from its reply.
    if (!this.isInScene || firework.playerId === GlobalData.player.playerId) return;
    this.fireworkBC.push(firework);
    this.sendNotification(CmdCode.GuildFeastFireworkBc);
  }

  private onTasks({ tasks }: CmdGuildFeastTaskBC) {
    if (!this.feast) return;
    // Replaces the whole list, unlike the reply to a donation, which is merged.
    this.feast.tasks = tasks;
    this.sendNotification(CmdCode.GuildFeastTaskBc);
  }

  private onEnterOrLeave(news: CmdGuildFeastEnterOrLeaveBC) {
    if (!this.feast) return;
    // An entry with the same player id is removed before the new one is added, so entering twice
    // doesn't list a guest twice.
    this.feast.updatEattendPlayer(news.isEnter, news.player);
    this.sendNotification(CmdCode.GuildFeastEnterOrLeaveBc, news);
  }

  /** Runs when the host has chosen the time of the feast. */
  private onSetTime({ openTime }: CmdGuildFeastSetTimeBC) {
    if (!this.feast) return;
    // The push contains only the time, so `setOpen` is set here. Without it, `planNotice` would
    // use the default time.
    Object.assign(this.feast, { setOpen: true, openTime: longToNumber(openTime) });
    this.planNotice();
    this.sendNotification(CmdCode.GuildFeastSetTimeBc);
  }

  private onHostChange({ host, anyMemberHomeAreaUnlock }: CmdGuildFeastHostChangeBC) {
    // A push without a host is ignored completely, so the previous host and the manor flag stay.
    if (!this.feast || !host) return;
    Object.assign(this.feast, { thisCmdGuildFeastPlayerVO: host, anyMemberHomeAreaUnlock });
    this.sendNotification(CmdCode.GuildFeastHostChangeBc);
  }
}
