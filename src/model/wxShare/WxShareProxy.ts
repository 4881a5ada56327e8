/**
 * State and requests of sharing the game and inviting friends. Players invite friends through the app in which the game
 * runs, or with a code.
 */
import { Second } from '../../core/defs/Constants';
import { Global } from '../../core/defs/Global';
import { Lang } from '../../core/text/Lang';
import { readJson } from '../../core/util/readJson';
import { sleep } from '../../core/util/sleep';
import { TimerUtils } from '../../core/util/TimerUtils';
import { escapeMarkup, timer } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { host } from '../../framework/host';
import { registered } from '../../framework/registered';
import type { CmdShareInfoRspMsg, CmdShareTaskRewardRspMsg, CmdShareUpdateBC } from '../../gen/proto/share_pb';
import { AccountManager } from '../../login/account/AccountManager';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { SysLog } from '../../runtime/log/loggers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { Http } from '../../runtime/net/Http';
import { CmdShareType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { SdkPlatform } from '../../sdk/SdkPlatform';
import { showGains } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { readAnswer } from '../session/readAnswer';
import { WxShareMgr } from './WxShareMgr';

/** Invitation that the player has received, either through the app in which the game runs or as a code. */
export interface Invitation {
  playerId: number;
  inviteType?: number;
  wxOpenId?: string;
  platform?: number;
}

/** Invitation with data about the player who sent it. The data comes from the game operator's web server. */
export interface InviterRecord extends Invitation {
  nickname: string;
  serverId: number;
  openId: string;
  level: number;
  vipLevel: number;
  avatar?: number;
  avatarFrame?: number;
}

interface FoundPlayers {
  code: number;
  desc?: string;
  content?: {
    playerName: string;
    playerId: number;
    serverId: number;
    openId: string;
    level: number;
    vipLevel: number;
    ext?: string;
  }[];
}

const LOOK_UP = '/player/list_player.do';
const FOUND = 200;
/** How long the registration of a new player waits for data about the player who has invited them. */
const PATIENCE = 10 * Second;

export class WxShareProxy extends BaseProxy {
  static override readonly NAME = 'WxShareProxy';
  static readonly PLATFORM_MINI_GAME = 1;
  static readonly PLATFORM_APP = 2;

  static get re() {
    return registered(this);
  }

  /**
   * Player who has invited the user of this device, as JSON. A logout doesn't delete this data, because the client
   * needs it if the user registers a new player afterwards.
   */
  myInviterData: string | undefined;
  /** Latest request for data about the player who sent the invitation. */
  private search: Promise<unknown> | undefined;

  /**
   * True if players invite friends with codes. They do so in the installed app, and when developers test the client
   * locally.
   */
  get showNativeInvite() {
    return host.isNative || Global.isLocal;
  }

  override getInitReqFns() {
    if (!host.isMiniGame && !this.showNativeInvite) return null;
    return { cmdCode: CmdCode.ShareInfo, fn: (reply: CmdShareInfoRspMsg) => this.onInfo(reply) };
  }

  override onRegister() {
    SocketClient.it.on(CmdCode.ShareUpdateBc, this, this.onUpdate);
  }

  override dealOClock() {
    return this.sendCmdShareInfo();
  }

  override clear() {
    WxShareMgr.it.clear();
    // Cancels the pending dialog about the player's inviter, because another player may log in next.
    timer.clear(this, this.openShareTipsView);
  }

  // ---- requests and messages from the server

  async sendCmdShareInfo() {
    this.onInfo(await SocketClient.it.send(CmdCode.ShareInfo, {}));
  }

  async sendCmdShare(type: CmdShareType) {
    const reply = await SocketClient.it.send(CmdCode.Share, { type });
    if (reply.info) WxShareMgr.it.updateShareVos([reply.info]);
    showReward(reply);
    this.sendNotification(CmdCode.Share, reply);
  }

  async sendCmdShareTaskReward(taskRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.ShareTaskReward, { taskRefId });
    if (reply.task) WxShareMgr.it.updateTasks([reply.task]);
    showReward(reply);
    this.sendNotification(CmdCode.ShareTaskReward, reply);
  }

  private onInfo(reply: CmdShareInfoRspMsg) {
    const { it } = WxShareMgr;
    // Removes all earlier data, because the server doesn't say which entries no longer exist.
    it.clear();
    it.updateShareVos(reply.infos);
    it.updateTasks(reply.tasks);
    it.updateInviter(reply.inviter);
    it.updateInvitees(reply.invitees);
    it.dailyInviteCount = reply.dailyInviteCount;
    it.InvitationCode = reply.InvitationCode;
    this.sendNotification(CmdCode.ShareInfo, reply);
  }

  private onUpdate(news: CmdShareUpdateBC | undefined) {
    if (news) {
      WxShareMgr.it.updateInvitees(news.infos);
      WxShareMgr.it.updateTasks(news.tasks);
      WxShareMgr.it.dailyInviteCount = news.dailyInviteCount;
    }
    this.sendNotification(CmdCode.ShareUpdateBc);
  }

  // ---- sharing through the host app

  /**
   * Shares the game through the app in which it runs. `variant` chooses one of the texts and pictures for this kind of
   * sharing.
   */
  doShare(kind: CmdShareType, variant = 0) {
    if (!SdkPlatform.hostCan('enterInvite')) return;
    const payload = JSON.stringify({ ...this.whoInvites(kind), ...look(kind, variant), platform: this.platform });
    SdkPlatform.instance.enterInvite(payload, (answer) => this.enterInviteCallBack(answer));
  }

  /**
   * Invites friends. Shows a message instead if the daily limit is reached, or if the last invitation is too recent.
   */
  doFriendShare() {
    const { FriendShare } = CmdShareType;
    const { it } = WxShareMgr;
    const row = it.getShareConfigRef(FriendShare);
    if (it.dailyInviteCount >= (row?.shareCount ?? 0)) return UIHelper.showTips(Lang.c57);
    const left = this.cooldown(FriendShare);
    if (left > 0) return UIHelper.showTips(TimerUtils.leftTime(left, 'hh:mm:ss') + Lang.c56);
    this.doShare(FriendShare);
  }

  /** Returns the milliseconds until this kind of sharing is possible again. */
  cooldown(kind: CmdShareType) {
    const { it } = WxShareMgr;
    const last = Number(it.getShareVO(kind)?.lastShareTime ?? 0);
    return Math.max(last + (it.getShareConfigRef(kind)?.CDTime ?? 0) * Second - TimerUtils.serverTime, 0);
  }

  private get platform() {
    if (host.isMiniGame) return WxShareProxy.PLATFORM_MINI_GAME;
    return this.showNativeInvite ? WxShareProxy.PLATFORM_APP : undefined;
  }

  private whoInvites(inviteType: CmdShareType) {
    const { nickname, playerId, level, identityRefId, vipLevel, makeMoneySpeed, avatarId, avatarFrameId } =
      GlobalData.player;
    const { serverId, openId } = AccountManager.getCmdClientVO();
    const wxOpenId = AccountManager.ins().getAccountInfo()?.wxOpenId;
    return {
      inviteType,
      nickname,
      playerId,
      serverId,
      openId,
      wxOpenId,
      level,
      identityRefId,
      vipLevel,
      makeMoneySpeed,
      avatar: avatarId,
      avatarFrame: avatarFrameId,
    };
  }

  enterInviteCallBack(answer: unknown) {
    SysLog.info(`微信分享结果：${typeof answer === 'string' ? answer : JSON.stringify(answer)}`);
    const { inviteType } = readAnswer(answer) ?? {};
    // Needs no `catch`: if the server refuses a request, the client shows a message, and `ErrorCatch` ignores the
    // rejected promise.
    if (inviteType) this.sendCmdShare(Number(inviteType));
  }

  // ---- invitations from other players

  async acceptInviteCallBack(invitation: Invitation | null | undefined, handler: (record: InviterRecord) => unknown) {
    if (!invitation) return;
    const { PLATFORM_MINI_GAME } = WxShareProxy;
    const { playerId, inviteType, wxOpenId, platform = PLATFORM_MINI_GAME } = invitation;
    const own = AccountManager.ins().getAccountInfo()?.wxOpenId;
    if (platform === PLATFORM_MINI_GAME && (!wxOpenId || wxOpenId === own)) return;
    const url = (GameConfig.gameConfig().bridgeUrl ?? '') + LOOK_UP;
    const answer = await Http.post<FoundPlayers>(url, { playerIds: playerId }).catch(() => null);
    if (!answer) return;
    if (answer.code !== FOUND) return UIHelper.showTips(escapeMarkup(answer.desc));
    const [found] = answer.content ?? [];
    if (!found) return UIHelper.showTips(Lang.zz5);
    const { playerName: nickname, serverId, openId, level, vipLevel, ext } = found;
    const record: InviterRecord = {
      ...readJson(ext, {}),
      nickname,
      playerId: found.playerId,
      serverId,
      openId,
      level,
      vipLevel,
      inviteType,
      wxOpenId,
      platform,
    };
    this.myInviterData = JSON.stringify(record);
    handler(record);
  }

  acceptInviteCallBackMiniGame(invitation: unknown) {
    this.search = this.acceptInviteCallBack(readAnswer(invitation), (record) => this.openShareTipsView(record));
    return this.search;
  }

  /** Returns data about the inviter for the registration of a new player. Empty if nobody has invited this player. */
  async invitation() {
    // Ignores errors here, so that the registration goes on without an inviter.
    if (this.search) await Promise.race([this.search, sleep(PATIENCE)]).catch(() => {});
    return this.myInviterData ?? '';
  }

  /**
   * Shows who has invited the player. The client learns this during the login, so the dialog waits until the city
   * screen is open.
   */
  openShareTipsView(data: InviterRecord) {
    if (ViewMgr.it.getMediator('MainCityView')) ViewMgr.it.pushByName('WxShareTipsView', { data });
    else timer.once(Second, this, this.openShareTipsView, [data]);
  }

  // ---- invitation codes

  async sendCode(code: string) {
    const { playerId } = await SocketClient.it.send(CmdCode.ShareInvitationCode, { InvitationCode: code });
    if (playerId === GlobalData.player.playerId) return UIHelper.showTips(Lang.zz6);
    const invitation = {
      playerId,
      wxOpenId: '',
      inviteType: CmdShareType.FriendShare,
      platform: WxShareProxy.PLATFORM_APP,
    };
    await this.acceptInviteCallBack(invitation, (record) => this.sendInvitationBinding(record));
  }

  async sendInvitationBinding(record: InviterRecord) {
    const request = { shareInfo: JSON.stringify(record), targetId: record.playerId };
    showReward(await SocketClient.it.send(CmdCode.ShareInvitationBinding, request));
    UIHelper.showTips(Lang.zz7);
    await this.sendCmdShareInfo();
  }
}

function showReward({ reward }: Pick<CmdShareTaskRewardRspMsg, 'reward'>) {
  if (reward.length) showGains(reward);
}

/** Returns the text and picture for sharing. If one of them is missing, returns neither. */
function look(kind: CmdShareType, variant: number) {
  const row = WxShareMgr.it.getShareConfigRef(kind);
  if (!row?.title || !row.imgId || !row.imgUrl) return {};
  const pick = (field: 'title' | 'imgId' | 'imgUrl', index: number) => JSON.parse(row[field])[index];
  const picture = kind === CmdShareType.DailyShare ? Math.round(Math.random()) : variant;
  return { title: pick('title', variant), imgId: pick('imgId', picture), imgUrl: pick('imgUrl', picture) };
}
