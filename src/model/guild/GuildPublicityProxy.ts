/**
 * State and requests of the guild promotion (长街宣传): members promote their guild in a street for rewards, alone or in
 * pairs.
 */
import { Second } from '../../core/defs/Constants';
import { GuildPublicityState } from '../../core/defs/GuildPublicityState';
import { Lang } from '../../core/text/Lang';
import { longToNumber } from '../../core/util/longToNumber';
import { StringUtil } from '../../core/util/StringUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { registered } from '../../framework/registered';
import type { CmdGuildBargainActivityVO } from '../../gen/proto/guildBargain_pb';
import type {
  CmdGuildPublicityHallVO,
  CmdGuildPublicityInfoChangeBC,
  CmdGuildPublicityInfoRspMsg,
  CmdGuildPublicityVO,
  CmdPlayerGuildPublicityInfoBC,
  CmdPlayerGuildPublicityVO,
} from '../../gen/proto/guildPublicity_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { CmdPlayerGuildPublicityType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ItemProxy } from '../item/ItemProxy';
import { ItemUtils } from '../item/ItemUtils';
import { showGains, showGainTips } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { GuildPublicityConfigRefMgr } from './config/GuildPublicityConfigRefMgr';
import { GuildPublicityRefMgr } from './config/GuildPublicityRefMgr';
import { GuildBargainProxy } from './GuildBargainProxy';
import { isMember } from './isMember';

/**
 * Holds the guild's shared promotion progress, the player's own part in it and the list of members
 * seeking a partner, and works out from these what the player may do next. Replies and server
 * pushes replace the stored objects, and listeners are told only afterwards, so they read the new
 * values. The getters and checks derive their answers from that state and the config tables on
 * each call, with nothing cached. Choosing to work in pairs and repeating an invitation share one
 * follow-up, which starts a cooldown and reloads the partner list.
 */
const { GuildPublicityType_None, GuildPublicityType_Single, GuildPublicityType_Coop } = CmdPlayerGuildPublicityType;
const MAIN = 'GuildPublicityMainView';

export class GuildPublicityProxy extends BaseProxy {
  static override readonly NAME = 'GuildPublicityProxy';

  static get re() {
    return registered(this);
  }

  guildPublicityInfo: CmdGuildPublicityVO | undefined;
  playerGuildPublicityInfo: CmdPlayerGuildPublicityVO | undefined;
  /** Members who are looking for a partner to promote the guild together. */
  hallInfos: CmdGuildPublicityHallVO[] = [];
  /**
   * Server time of the player's last invitation, kept only on the client. At 0 no invitation has
   * been sent, so the cooldown doesn't hold back the first one.
   */
  private invitedAt = 0;

  override onRegister() {
    SocketClient.it.on(CmdCode.GuildPublicityInfoChangeBc, this, this.onGuild);
    SocketClient.it.on(CmdCode.PlayerGuildPublicityInfoBc, this, this.onPlayer);
    // Both guild events lead to the same refresh, which asks the server if the player has a guild
    // and otherwise empties the state.
    EventCenter.ED.on(CmdCode.GuildExit, this, this.sendGuildPublicityInfo);
    EventCenter.ED.on(CmdCode.GuildInfo, this, this.sendGuildPublicityInfo);
  }

  override getInitReqFns() {
    // Players without a guild have no promotion to load, so null is returned in place of a
    // request.
    if (!isMember()) return null;
    return { cmdCode: CmdCode.GuildPublicityInfo, fn: (reply: CmdGuildPublicityInfoRspMsg) => this.onInfo(reply) };
  }

  override clear() {
    this.guildPublicityInfo = undefined;
    this.playerGuildPublicityInfo = undefined;
    this.hallInfos = [];
    this.invitedAt = 0;
  }

  override async dealOClock() {
    await this.sendGuildPublicityInfo();
  }

  // ---- current state of the promotion

  get row() {
    // Without guild info the lookup uses id 0, so callers must be ready for a missing row.
    return GuildPublicityRefMgr.it.getGuildPublicityRef(this.guildPublicityInfo?.publicityId ?? 0);
  }

  private get config() {
    return GuildPublicityConfigRefMgr.it.getGuildPublicityConfig();
  }

  get guildPublicityState() {
    const { row, guildPublicityInfo, playerGuildPublicityInfo: player } = this;
    // The shared goal comes first: with a count of 50, a progress of 50 or more gives FINISH
    // whatever the player has chosen, even if the player's info is missing.
    if (row && (guildPublicityInfo?.progress ?? 0) >= row.count) return GuildPublicityState.FINISH;
    if (!player) return GuildPublicityState.NONE;
    // A pair with one member can't begin yet, so waiting for a partner counts as NO_START, just
    // like having chosen no type.
    const waits = player.type === GuildPublicityType_Coop && !player.coopPlayer;
    return player.type === GuildPublicityType_None || waits ? GuildPublicityState.NO_START : GuildPublicityState.DOING;
  }

  hasCoopPlayer() {
    return (this.playerGuildPublicityInfo?.coopPlayer?.playerId ?? 0) > 0;
  }

  isGuildPublicityTypeNone() {
    return this.playerGuildPublicityInfo?.type === GuildPublicityType_None;
  }

  isGuildPublicityTypeSingle() {
    return this.playerGuildPublicityInfo?.type === GuildPublicityType_Single;
  }

  isGuildPublicityTypeCoop() {
    return this.playerGuildPublicityInfo?.type === GuildPublicityType_Coop;
  }

  hasFreeCount() {
    const { config, playerGuildPublicityInfo: player } = this;
    // With a freeCount of 3, a player who has used 2 still has a free turn, and one who has used 3
    // doesn't. Missing config or player info counts as no free turn.
    return !!config && !!player && player.freeUseCount < config.freeCount;
  }

  /** Returns true if the player can promote the guild again, either for free or at a price. */
  hasCount() {
    const { config, row, playerGuildPublicityInfo: player } = this;
    if (!config) return false;
    if (this.hasFreeCount()) return true;
    // From here on the turn must be paid for, and holding none of the config's cost item rules
    // that out before any price is looked up.
    if (!ItemProxy.re.getCount(config.costItemId)) return false;
    // A player whose recorded promotion belongs to another guild can't pay for more turns in this
    // one. An unset or zero id passes.
    if (player?.publicityGuildId && player.publicityGuildId !== GlobalData.player.guildId) return false;
    // Any type other than single, including none, is priced as a pair. Only the first item of the
    // cost is checked, and an empty cost gives false.
    const [cost] = ItemUtils.design2itemList(this.isGuildPublicityTypeSingle() ? row?.singleCost : row?.coopCost);
    return !!cost && ItemUtils.getResItemNum(cost.itemRefId) >= cost.count;
  }

  get inviteCd() {
    // The config value is in seconds and is scaled to the unit of the server time. Without a
    // config it is 0, so there is no wait.
    return (this.config?.inviteCD ?? 0) * Second;
  }

  // ---- badges for the guild discount

  /** Returns true if the player can still lower the price of a pack. */
  redHaggle() {
    return GuildBargainProxy.re.activity.some((activity) => this.redHaggleOne(activity));
  }

  redHaggleOne(activity: CmdGuildBargainActivityVO | undefined) {
    // A missing pack or one already bought never shows a badge.
    if (!activity || activity.buy) return false;
    const end = GuildBargainProxy.re.endOf(longToNumber(activity.startTime));
    const hasSpoken = activity.info.some(({ playerId }) => playerId === GlobalData.player.playerId);
    // The badge needs both an open period, which excludes the end moment itself, and a player who
    // isn't yet listed in the pack's info.
    return TimerUtils.serverTime < end && !hasSpoken;
  }

  // ---- requests

  async sendGuildPublicityInfo() {
    if (GlobalData.player.guildId > 0) return this.onInfo(await SocketClient.it.send(CmdCode.GuildPublicityInfo, {}));
    // Outside a guild nothing is requested, but the notification still goes out so that views drop
    // the old data.
    this.guildPublicityInfo = undefined;
    this.playerGuildPublicityInfo = undefined;
    this.hallInfos = [];
    this.sendNotification(CmdCode.GuildPublicityInfo);
  }

  /**
   * Shared by the initial load and later refreshes. Both fields are overwritten, even by
   * undefined, so nothing from an earlier reply remains.
   */
  private onInfo({ guildInfo, playerInfo }: Pick<CmdGuildPublicityInfoRspMsg, 'guildInfo' | 'playerInfo'>) {
    this.guildPublicityInfo = guildInfo;
    this.playerGuildPublicityInfo = playerInfo;
    EventCenter.eventAll(CmdCode.GuildPublicityInfo);
  }

  async sendGuildPublicityTypeChoose(type: CmdPlayerGuildPublicityType) {
    const { playerInfo } = await SocketClient.it.send(CmdCode.GuildPublicityTypeChoose, { type });
    this.playerGuildPublicityInfo = playerInfo;
    this.sendNotification(CmdCode.GuildPublicityTypeChoose);
    // Choosing a pair also counts as an invitation, so it starts the same cooldown as inviting by
    // hand.
    if (type === GuildPublicityType_Coop) await this.afterInvitation();
  }

  private async afterInvitation() {
    this.invitedAt = TimerUtils.serverTime;
    UIHelper.showTips(Lang.z22);
    await this.sendGuildPublicityHallInfo();
  }

  async sendGuildPublicityStart(isOneKey: boolean) {
    const reply = await SocketClient.it.send(CmdCode.GuildPublicityStart, { isOneKey });
    // Both parts are stored before the event at the end, since listeners may read either.
    this.guildPublicityInfo = reply.guildInfo;
    this.playerGuildPublicityInfo = reply.playerInfo;
    if (isOneKey) showGains(reply.reward);
    else showGainTips(reply.reward);
    EventCenter.eventAll(CmdCode.GuildPublicityStart);
  }

  /** Joins a member who is looking for a partner to promote the guild. */
  async sendGuildPublicityCoChoose(targetId: number) {
    const state = this.guildPublicityState;
    if (state === GuildPublicityState.FINISH) return UIHelper.showTips(Lang.z40);
    // A player who is waiting for a partner is still in NO_START and can therefore join someone
    // else instead.
    if (state !== GuildPublicityState.NO_START) return UIHelper.showTips(Lang.z41);
    // A rejected request becomes null, so the method carries on rather than throwing.
    const reply = await SocketClient.it.send(CmdCode.GuildPublicityCoChoose, { targetId }).catch(() => null);
    // If the other member already has a partner, loads the list of members who are still looking for one.
    if (!reply) return this.sendGuildPublicityHallInfo();
    this.playerGuildPublicityInfo = reply.playerInfo;
    UIHelper.showTips(Lang.z42);
    this.sendNotification(CmdCode.GuildPublicityCoChoose);
    // Opens the main view only if it isn't there yet, to avoid stacking a second one.
    if (!ViewMgr.it.getMediator(MAIN)) ViewMgr.it.pushByName(MAIN);
  }

  async sendGuildPublicityInvite() {
    const left = this.invitedAt + this.inviteCd - TimerUtils.serverTime;
    // Rounded up so that the tip never says 0 while the wait lasts: 12.5 seconds into a 30-second
    // cooldown, 17.5 remain and it shows 18.
    if (left > 0) return UIHelper.showTips(StringUtil.format(Lang.z44, Math.ceil(left / Second)));
    await SocketClient.it.send(CmdCode.GuildPublicityInvite, {});
    await this.afterInvitation();
  }

  async sendGuildPublicityInviteCancel() {
    await SocketClient.it.send(CmdCode.GuildPublicityInviteCancel, {});
    // The reply isn't used, so the type is reset locally. If a partner has joined in the meantime,
    // the pair stays as it is.
    if (this.playerGuildPublicityInfo && !this.hasCoopPlayer())
      this.playerGuildPublicityInfo.type = GuildPublicityType_None;
    await this.sendGuildPublicityHallInfo();
  }

  async sendGuildPublicityHallInfo() {
    const reply = await SocketClient.it.send(CmdCode.GuildPublicityHallInfo, {});
    // Replaces the whole list, so members who are no longer looking disappear from it.
    this.hallInfos = reply.infos;
    this.sendNotification(CmdCode.GuildPublicityHallInfo, reply);
  }

  // ---- pushes from the server

  private onGuild({ guildInfo }: CmdGuildPublicityInfoChangeBC) {
    // Only the guild's part changes here, yet the player's state can turn to FINISH because it is
    // derived from this progress.
    this.guildPublicityInfo = guildInfo;
    this.sendNotification(CmdCode.GuildPublicityInfoChangeBc);
  }

  private onPlayer({ playerInfo }: CmdPlayerGuildPublicityInfoBC) {
    this.playerGuildPublicityInfo = playerInfo;
    this.sendNotification(CmdCode.PlayerGuildPublicityInfoBc);
  }
}
