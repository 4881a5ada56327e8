/**
 * State and requests of the player's guild (商会): its members, applicants and log, donations, skills, and battles
 * against bosses.
 */
import { eGuildInfo } from '../../core/defs/eGuildInfo';
import { eGuildSkill } from '../../core/defs/eGuildSkill';
import { FightType } from '../../core/defs/FightType';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { GameUtil } from '../../core/util/GameUtil';
import { longToNumber } from '../../core/util/longToNumber';
import { TimerUtils } from '../../core/util/TimerUtils';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import type { PlainNews } from '../../framework/news';
import { registered } from '../../framework/registered';
import type {
  CmdGuildApplyBC,
  CmdGuildApplyListRspMsg,
  CmdGuildBaseInfo,
  CmdGuildBossInfo,
  CmdGuildBossListRspMsg,
  CmdGuildBossUpdateBC,
  CmdGuildChangeBaseInfoBC,
  CmdGuildConstructHistoryRspMsg,
  CmdGuildConstructInfoRspMsg,
  CmdGuildConstructTipsRspMsg,
  CmdGuildConstructVO,
  CmdGuildDetailedInfoRspMsg,
  CmdGuildExitBC,
  CmdGuildInfo,
  CmdGuildInfoListRspMsg,
  CmdGuildInfoRspMsg,
  CmdGuildLogInfo,
  CmdGuildLogInfoBC,
  CmdGuildLogInfoListRspMsg,
  CmdGuildMemberInfo,
  CmdGuildMemberListRspMsg,
  CmdGuildMemberTypeBC,
  CmdGuildPlayerInfo,
  CmdGuildSkillListRspMsg,
} from '../../gen/proto/guild_pb';
import type { CmdHourRefreshBC } from '../../gen/proto/player_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { BeMgr } from '../../runtime/be/BeMgr';
import { BeTransVO } from '../../runtime/be/BeTransVO';
import { bbLog } from '../../runtime/log/loggers';
import { CmdCode } from '../../runtime/net/CmdCode';
import { ChatChannel, CmdApplyAction, CmdMemberType } from '../../runtime/net/protocol/enums';
import { SocketClient } from '../../runtime/net/SocketClient';
import { ChatProxy } from '../chat/ChatProxy';
import { FightProxy } from '../fight/FightProxy';
import { ItemUtils } from '../item/ItemUtils';
import { showGainTips } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import type { EffectRow } from '../talent/FightAttributionVO';
import { FightUtil } from '../talent/FightUtil';
import { GuildSkillLevelLimitRefMgr } from './config/GuildSkillLevelLimitRefMgr';
import { GuildSkillLevelRefMgr } from './config/GuildSkillLevelRefMgr';
import { GuildSkillRefMgr } from './config/GuildSkillRefMgr';
import { GuildConst } from './GuildConst';
import { GuildFeastProxy } from './GuildFeastProxy';
import { GuildFightInfoShowVO } from './GuildFightInfoShowVO';
import { GuildLogShowVO } from './GuildLogShowVO';
import { GuildMemberListItemShowVO } from './GuildMemberListItemShowVO';
import { GuildNoctivagantProxy } from './GuildNoctivagantProxy';
import { GuildUtil } from './GuildUtil';
import { isMember } from './isMember';

declare global {
  interface NewsBodies {
    [CmdCode.GuildConstructHistory]: CmdGuildConstructHistoryRspMsg;
    [CmdCode.GuildConstructTips]: CmdGuildConstructTipsRspMsg;
    [CmdCode.GuildDetailedInfo]: CmdGuildDetailedInfoRspMsg;
  }
}

const MAIN = 'GuildMainView';
const { PRESIDENT, VICE_PRESIDENT } = CmdMemberType;

export interface GuildSkill {
  refId: number;
  level: number;
}

export class GuildProxy extends BaseProxy {
  static override readonly NAME = 'GuildProxy';

  static get re() {
    return registered(this);
  }

  /** Guilds that the player can join, and the ids of the guilds to which the player has already applied. */
  guildListInfoData: CmdGuildInfoListRspMsg | undefined;
  /** First guild in the results of the latest search. */
  guildSearchInfo: CmdGuildBaseInfo | undefined;
  /** The player's guild. Undefined if they have none. */
  guildInfoData: CmdGuildInfo | undefined;
  /** The player's post in the guild. */
  powerType: CmdMemberType | undefined;
  guildMemberListData: CmdGuildMemberInfo[] = [];
  /** Players who have applied to join the guild. The server sends this list only to the guild's leaders. */
  applyListData: CmdGuildPlayerInfo[] = [];
  applyListCount = 0;
  /** How often the player has donated today, for each kind of donation. */
  guildBuildInfoData: CmdGuildConstructVO[] = [];
  /** Ids of the guild's reward chests that the player has opened today. Members unlock the chests with donations. */
  guildBoxReceiveRefIds: number[] = [];
  /**
   * The player's level in each skill of the guild workshop. Contains all skills, also those that aren't learned yet.
   */
  guildTechnologyInfoData: GuildSkill[] = [];
  /** Current boss of the guild trial, and the ids of those that are dead. */
  guildTrialInfoData: CmdGuildBossInfo | undefined;
  /** Ids of the dead bosses whose rewards the player has claimed. */
  bossRewardIds: number[] = [];
  /** Sum of the power (fighting strength) of all guild members. */
  trialPower = 0;
  /** The player's highest damage in one battle of this week's guild trial. 0 if they haven't fought yet. */
  bossMaxDamage = 0;
  /** Entries of the guild's log, the latest first. */
  private logs: GuildLogShowVO[] = [];
  private fightInfo: GuildFightInfoShowVO | undefined;

  override onRegister() {
    const socket = SocketClient.it;
    socket.on(CmdCode.GuildMemberTypeBc, this, this.onMemberType);
    socket.on(CmdCode.GuildLogInfoBc, this, this.onLog);
    socket.on(CmdCode.GuildChangeBaseInfoBc, this, this.onChanged);
    socket.on(CmdCode.GuildExit, this, this.leave);
    socket.on(CmdCode.GuildExitBc, this, this.onSomebodyLeft);
    socket.on(CmdCode.GuildBossUpdateBc, this, this.onBoss);
    socket.on(CmdCode.HourRefreshBc, this, this.onHour);
    socket.on(CmdCode.GuildApplyBc, this, this.onApplicants);
  }

  override getInitReqFns() {
    if (!isMember()) return null;
    return [
      { cmdCode: CmdCode.GuildInfo, fn: (reply: CmdGuildInfoRspMsg) => this.postGuildInfo(reply) },
      { cmdCode: CmdCode.GuildSkillList, fn: (reply: CmdGuildSkillListRspMsg) => this.postGuildSkillList(reply) },
      {
        cmdCode: CmdCode.GuildConstructInfo,
        fn: (reply: CmdGuildConstructInfoRspMsg) => this.postGuildConstructInfo(reply),
      },
      { cmdCode: CmdCode.GuildLogInfoList, fn: (reply: CmdGuildLogInfoListRspMsg) => this.postGuildLogInfoList(reply) },
      { cmdCode: CmdCode.GuildBossList, fn: (reply: CmdGuildBossListRspMsg) => this.postGuildBossList(reply) },
      { cmdCode: CmdCode.GuildMemberList, fn: (reply: CmdGuildMemberListRspMsg) => this.postGuildMemberList(reply) },
    ];
  }

  /** Loads the guild's data again at midnight: donations start anew each day, and the guild trial each Monday. */
  override async dealOClock() {
    if (!isMember()) return;
    await Promise.all([
      this.sendGuildInfoReqMsg(),
      this.sendGuildConstructInfoReqMsg(),
      this.sendGuildBossListReqMsg(),
    ]);
  }

  override clear() {
    this.guildListInfoData = undefined;
    this.guildSearchInfo = undefined;
    this.logs = [];
    this.forget();
  }

  /** Removes the data of the guild that the player has left. */
  private forget() {
    this.guildInfoData = undefined;
    this.powerType = undefined;
    this.guildMemberListData = [];
    this.applyListData = [];
    this.applyListCount = 0;
    this.guildBuildInfoData = [];
    this.guildBoxReceiveRefIds = [];
    this.guildTechnologyInfoData = [];
    this.guildTrialInfoData = undefined;
    this.bossRewardIds = [];
    this.trialPower = 0;
    this.bossMaxDamage = 0;
    this.fightInfo = undefined;
  }

  // ---- joining or founding a guild

  async sendGuildInfoListReqMsg(searchKey?: string) {
    const reply = await SocketClient.it.send(CmdCode.GuildInfoList, searchKey === undefined ? {} : { searchKey });
    if (reply.searchKey) return this.showFound(reply.guildInfos[0]);
    this.guildListInfoData = reply;
    this.sendNotification(CmdCode.GuildInfoList);
  }

  private showFound(found: CmdGuildBaseInfo | undefined) {
    if (!found) return UIHelper.showTips(Lang.p14);
    this.guildSearchInfo = found;
    ViewMgr.it.pushByName('GuildDetailedInfoDialog', [found.guildId, longToNumber(found.power), true]);
  }

  /** Asks to join a guild. If no id is given, the server chooses a guild that accepts everybody. */
  async sendGuildApplyReqMsg(guildId?: number) {
    const reply = await SocketClient.it.send(CmdCode.GuildApply, guildId === undefined ? {} : { guildId });
    if (reply.guildId && reply.applying) {
      UIHelper.showTips(Lang.z26);
      const list = this.guildListInfoData;
      if (list?.guildInfos.some((guild) => guild.guildId === reply.guildId)) list.appliedGuildIds.push(reply.guildId);
    }
    this.sendNotification(CmdCode.GuildApply);
  }

  async sendGuildCancelApplyReqMsg(guildId: number) {
    const reply = await SocketClient.it.send(CmdCode.GuildCancelApply, { guildId });
    const list = this.guildListInfoData;
    if (reply.guildId && list) {
      if (!list.appliedGuildIds.includes(reply.guildId))
        return bbLog.error(`The cancelled application to guild ${reply.guildId} isn't in the list`);
      list.appliedGuildIds = list.appliedGuildIds.filter((id) => id !== reply.guildId);
    }
    this.sendNotification(CmdCode.GuildCancelApply);
  }

  async sendGuildCreateReqMsg(badgeRefId: number, name: string, declaration: string, autoApply: boolean) {
    const reply = await SocketClient.it.send(CmdCode.GuildCreate, { badgeRefId, name, declaration, autoApply });
    this.takeGuild(reply);
    this.openMain(reply.operationId);
    this.sendNotification(CmdCode.GuildCreate);
  }

  async sendGuildDetailedInfo(guildId: number, serverId = 0) {
    const reply = await SocketClient.it.send(CmdCode.GuildDetailedInfo, { guildId, serverId });
    this.sendNotification(CmdCode.GuildDetailedInfo, reply);
  }

  // ---- the player's guild

  async sendGuildInfoReqMsg() {
    this.postGuildInfo(await SocketClient.it.send(CmdCode.GuildInfo, {}));
  }

  private postGuildInfo(reply: CmdGuildInfoRspMsg) {
    this.takeGuild(reply);
    if (GuildUtil.createBehavior(reply.type).isHaveSpecialBehavior()) this.sendGuildApplyListReqMsg();
    EventCenter.eventAll(CmdCode.GuildInfo);
  }

  private takeGuild({ guildInfo, type }: Pick<CmdGuildInfoRspMsg, 'guildInfo' | 'type'>) {
    if (!GlobalData.player.guildId) GlobalData.player.guildId = guildInfo?.baseInfo?.guildId ?? 0;
    this.guildInfoData = guildInfo;
    this.powerType = type;
  }

  private openMain(operationId?: string) {
    if (operationId) BeMgr.it.bindView(MAIN, BeTransVO.createById(operationId));
    ViewMgr.it.pushByName(MAIN);
  }

  getGuildName() {
    return this.guildInfoData?.baseInfo?.name ?? '';
  }

  async sendGuildChangeBaseInfoReqMsg(type: eGuildInfo, param: string) {
    const reply = await SocketClient.it.send(CmdCode.GuildChangeBaseInfo, { type, param });
    const guild = this.guildInfoData;
    if (!guild?.baseInfo) return;
    if (reply.type === eGuildInfo.Badge) guild.baseInfo.badgeRefId = Number.parseInt(reply.param, 10);
    else if (reply.type === eGuildInfo.Name) guild.baseInfo.name = reply.param;
    else if (reply.type === eGuildInfo.Declaration) guild.baseInfo.declaration = reply.param;
    else if (reply.type === eGuildInfo.Announcement) guild.bulletin = reply.param;
    else if (reply.type === eGuildInfo.AutoApply) guild.baseInfo.autoApply = reply.param === 'true';
    this.sendNotification(CmdCode.GuildChangeBaseInfo);
  }

  /**
   * Updates the guild's data. Ignores fields that are empty, 0 or false, because servers send them like this if they
   * haven't changed.
   */
  private async onChanged({ guildOptInfo }: CmdGuildChangeBaseInfoBC) {
    const guild = this.guildInfoData;
    if (!guild?.baseInfo || !guildOptInfo) return;
    const { autoApply, badgeRefId, level, memberCount, declaration, guildExp } = guildOptInfo;
    const { dailyGuildExp, guildSupplies, dailyGuildSupplies, constructPeopleNum, isConstruct } = guildOptInfo;
    const changes = { autoApply, badgeRefId, level, memberCount, declaration, guildExp };
    const today = { dailyGuildExp, guildSupplies, dailyGuildSupplies, constructPeopleNum, isConstruct };
    assignSet(guild.baseInfo, changes);
    assignSet(guild, today);
    // If nothing is left, one of these fields has become empty, 0 or false, for example `autoApply`.
    const hasChanges = Object.values({ ...changes, ...today }).some(Boolean);
    if (!hasChanges) this.takeGuild(await SocketClient.it.send(CmdCode.GuildInfo, {}));
    this.sendNotification(CmdCode.GuildChangeBaseInfoBc);
  }

  async sendGuildRecruit() {
    const reply = await SocketClient.it.send(CmdCode.GuildRecruit, {});
    if (this.guildInfoData) this.guildInfoData.recruitCount = reply.recruitCount;
    this.sendNotification(CmdCode.GuildRecruit, reply);
  }

  private onHour({ hour }: CmdHourRefreshBC) {
    if (hour === 0 && this.guildInfoData) this.guildInfoData.recruitCount = 0;
  }

  // ---- log of guild events

  async sendGuildLogInfoListReqMsg() {
    this.postGuildLogInfoList(await SocketClient.it.send(CmdCode.GuildLogInfoList, {}));
  }

  private postGuildLogInfoList({ logInfos }: CmdGuildLogInfoListRspMsg) {
    this.logs = logInfos.map(logOf).sort((a, b) => b.getTime() - a.getTime());
    this.tellLogs(CmdCode.GuildLogInfoList);
  }

  private onLog({ logInfo }: CmdGuildLogInfoBC) {
    if (logInfo) this.logs.unshift(logOf(logInfo));
    this.tellLogs(CmdCode.GuildLogInfoBc);
  }

  private tellLogs(name: PlainNews) {
    EventCenter.event(NotifyName.CmdGuildLogInfoListRspMsg, this.logs);
    this.sendNotification(name);
  }

  getLogList(): readonly GuildLogShowVO[] {
    return this.logs;
  }

  // ---- members

  async sendGuildMemberListReqMsg() {
    this.postGuildMemberList(await SocketClient.it.send(CmdCode.GuildMemberList, {}));
  }

  private postGuildMemberList({ memberInfos }: CmdGuildMemberListRspMsg) {
    this.guildMemberListData = memberInfos;
    this.sendNotification(CmdCode.GuildMemberList);
  }

  private memberOf(playerId: number) {
    return this.guildMemberListData.find(({ baseInfo }) => baseInfo?.playerId === playerId);
  }

  private dropMember(playerId: number) {
    const isKnown = !!this.memberOf(playerId);
    this.guildMemberListData = this.guildMemberListData.filter(({ baseInfo }) => baseInfo?.playerId !== playerId);
    GuildNoctivagantProxy.re.removePlayer(playerId);
    return isKnown;
  }

  async sendGuildKickMemberReqMsg(targetPlayerId: number) {
    await SocketClient.it.send(CmdCode.GuildKickMember, { targetPlayerId });
    const base = this.guildInfoData?.baseInfo;
    if (this.dropMember(targetPlayerId) && base) base.memberCount--;
    this.sendNotification(CmdCode.GuildKickMember);
  }

  async sendGuildNominateReqMsg(targetId: number, type: CmdMemberType) {
    const reply = await SocketClient.it.send(CmdCode.GuildNominate, { targetId, type });
    UIHelper.showTips(reply.type === PRESIDENT ? GuildConst.CHAIR_MAN_TRANSFER_TIP : GuildConst.APPOINT_SUCCESS_TIP);
    const member = this.memberOf(reply.targetId);
    if (member) member.type = reply.type;
    this.sendNotification(CmdCode.GuildNominate);
  }

  async sendGuildImpeachment() {
    await SocketClient.it.send(CmdCode.GuildImpeachment, {});
    this.sendNotification(CmdCode.GuildImpeachment);
  }

  /** Handles a push about a member who has joined the guild or whose post has changed. The member can be the player. */
  private onMemberType({ guildId, targetId, type, operationId }: CmdGuildMemberTypeBC & { operationId?: string }) {
    const isMe = targetId === GlobalData.player.playerId;
    if (this.guildInfoData?.baseInfo?.guildId === guildId) {
      const member = this.memberOf(targetId);
      if (isMe) {
        this.powerType = type;
        if (type > VICE_PRESIDENT) this.dropApplicants();
      }
      if (member) {
        member.type = type;
        EventCenter.event(NotifyName.CmdGuildMemberTypeBC);
      } else this.sendGuildMemberListReqMsg();
    } else if (isMe && !this.guildInfoData) {
      this.openMain(operationId);
      void ChatProxy.re.sendGetChat(ChatChannel.Guild);
      if (type !== PRESIDENT) UIHelper.showTips(Lang.z25);
    }
    if (GlobalData.player.guildId > 0) GuildFeastProxy.re.sendGuildFeastInfo();
    this.sendNotification(CmdCode.GuildMemberTypeBc);
  }

  /** Removes the list of applicants, because only the guild's leaders may see it. */
  private dropApplicants() {
    this.applyListData = [];
    this.applyListCount = 0;
    this.sendNotification(CmdCode.GuildApplyBc);
  }

  /** Returns how many coins all members earn together per minute. */
  calcGuildMemberMakeMoneySpeed() {
    return this.guildMemberListData.reduce((sum, { baseInfo }) => sum + longToNumber(baseInfo?.makeMoneySpeed), 0);
  }

  getMemberCount(powerLevel: number) {
    const isMeant = ({ type }: CmdGuildMemberInfo) => GuildUtil.createBehavior(type).getPowerLevel() === powerLevel;
    return this.guildMemberListData.filter(isMeant).length;
  }

  /** Returns true if this member is one of the guild's leaders, who can send reminders to others. */
  getCanTip(playerId: number) {
    const member = this.memberOf(playerId);
    return !!member && member.type <= VICE_PRESIDENT;
  }

  /** Returns the members who can become president: vice-presidents who have been online recently. */
  getChairmanTransferList(): GuildMemberListItemShowVO[] {
    const isAround = ({ online, offlineTime }: CmdGuildPlayerInfo) =>
      online || longToNumber(offlineTime) + GuildConst.GUILD_OFF_LINE_TIME > TimerUtils.serverTime;
    return this.getMemberRows().filter(
      ({ member }) =>
        member.getPowerLevel() === GuildConst.MEMBER_POWER_VICE_CHAIRMAN_LEVEL && isAround(member.getInfo()),
    );
  }

  /** Returns all members as list entries. */
  getMemberRows(): GuildMemberListItemShowVO[] {
    const mine = GuildUtil.createBehavior(this.powerType ?? CmdMemberType.MEMBER);
    return this.guildMemberListData.flatMap(({ type, baseInfo, guildContribution }) =>
      baseInfo
        ? [GuildMemberListItemShowVO.create(mine, GuildUtil.createMember(type, baseInfo, guildContribution))]
        : [],
    );
  }

  // ---- applicants

  async sendGuildApplyListReqMsg() {
    const { applies }: CmdGuildApplyListRspMsg = await SocketClient.it.send(CmdCode.GuildApplyList, {});
    this.applyListData = applies;
    this.applyListCount = applies.length;
    this.sendNotification(CmdCode.GuildApplyList);
  }

  async sendGuildProcessApplyReqMsg(type: CmdApplyAction, targetId?: number) {
    const request = targetId === undefined ? { type } : { type, targetId };
    const reply = await SocketClient.it.send(CmdCode.GuildProcessApply, request);
    const isAll = reply.type === CmdApplyAction.ALLOW_ALL || reply.type === CmdApplyAction.REJECT_ALL;
    const left = isAll ? [] : this.applyListData.filter(({ playerId }) => playerId !== reply.targetId);
    const base = this.guildInfoData?.baseInfo;
    if (base && reply.type === CmdApplyAction.ALLOW) base.memberCount += this.applyListData.length - left.length;
    this.applyListData = left;
    this.applyListCount = left.length;
    this.sendNotification(CmdCode.GuildProcessApply);
  }

  private onApplicants({ count }: CmdGuildApplyBC) {
    this.applyListCount = count;
    this.sendNotification(CmdCode.GuildApplyBc);
  }

  // ---- leaving the guild

  async sendGuildExitReqMsg() {
    await SocketClient.it.send(CmdCode.GuildExit, {});
    this.leave();
  }

  private leave() {
    GlobalData.player.guildId = 0;
    this.guildListInfoData = undefined;
    this.forget();
    EventCenter.eventAll(CmdCode.GuildExit);
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
  }

  private onSomebodyLeft({ targetPlayerId }: CmdGuildExitBC) {
    if (targetPlayerId === GlobalData.player.playerId) this.leave();
    else this.dropMember(targetPlayerId);
    this.sendNotification(CmdCode.GuildExitBc);
  }

  // ---- donations to the guild

  async sendGuildConstructInfoReqMsg() {
    this.postGuildConstructInfo(await SocketClient.it.send(CmdCode.GuildConstructInfo, {}));
  }

  private postGuildConstructInfo({ constructInfos, boxRefIds }: CmdGuildConstructInfoRspMsg) {
    this.guildBuildInfoData = constructInfos;
    this.guildBoxReceiveRefIds = boxRefIds;
    this.sendNotification(CmdCode.GuildConstructInfo);
  }

  async sendGuildConstructReqMsg(refId: number) {
    const { constructInf, reward } = await SocketClient.it.send(CmdCode.GuildConstruct, { refId });
    if (constructInf)
      this.guildBuildInfoData = this.guildBuildInfoData.map((one) =>
        one.refId === constructInf.refId ? constructInf : one,
      );
    showGainTips(reward);
    this.sendNotification(CmdCode.GuildConstruct);
  }

  async sendGuildConstructBoxRewardReqMsg(boxRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.GuildConstructBoxReward, { boxRefId });
    this.guildBoxReceiveRefIds.push(reply.boxRefId);
    showGainTips(reply.reward);
    this.sendNotification(CmdCode.GuildConstructBoxReward);
  }

  async sendGuildConstructHistory(guildId: number) {
    const reply = await SocketClient.it.send(CmdCode.GuildConstructHistory, { guildId });
    this.sendNotification(CmdCode.GuildConstructHistory, reply);
  }

  /** Reminds a member to donate. If `playerId` is 0, reminds all members who haven't donated today. */
  async sendGuildConstructTips(playerId: number, guildId: number) {
    const reply = await SocketClient.it.send(CmdCode.GuildConstructTips, { playerId, guildId });
    this.sendNotification(CmdCode.GuildConstructTips, reply);
  }

  // ---- skills from the guild workshop

  async sendGuildSkillListReqMsg() {
    this.postGuildSkillList(await SocketClient.it.send(CmdCode.GuildSkillList, {}));
  }

  private postGuildSkillList({ guildSkillInfos }: CmdGuildSkillListRspMsg) {
    const isFirst = !this.guildTechnologyInfoData.length;
    const levels = new Map(guildSkillInfos.map(({ refId, level }) => [refId, level]));
    this.guildTechnologyInfoData = GuildSkillRefMgr.it
      .getGuildSkillList()
      .map(({ refId }) => ({ refId, level: levels.get(refId) ?? 0 }));
    // When the skills load for the first time, recalculates everything that they improve, such as the income of shops.
    if (isFirst) EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    this.sendNotification(CmdCode.GuildSkillList);
  }

  async sendGuildSkillLevelUpReqMsg(refId: number) {
    const { guildSkillInfo } = await SocketClient.it.send(CmdCode.GuildSkillLevelUp, { refId });
    const income = () => FightUtil.getBuildingTotalDollarProfit() ?? 0;
    const before = income();
    const skill = this.guildTechnologyInfoData.find((one) => one.refId === guildSkillInfo?.refId);
    if (skill && guildSkillInfo) skill.level = guildSkillInfo.level;
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
    EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE_TIP, [before, income()]);
    this.sendNotification(CmdCode.GuildSkillLevelUp);
  }

  guildSkillIsOpen() {
    const openLevel = GameUtil.getConstantRefNumber('GUILD_SKILL_OPEN_TARGET_GUILD_LEVEL');
    return { open: (this.guildInfoData?.baseInfo?.level ?? 0) >= openLevel, openLevel };
  }

  /** Returns the price factor for workers in a shop, such as 0.9 if a guild skill makes them 10 % cheaper. */
  getAdditionOfBuildingId(industryRefId: number) {
    return 1 - this.shareOf(eGuildSkill.Building, industryRefId);
  }

  /** Returns the factor for donation rewards, such as 1.1 if a guild skill increases them by 10 %. */
  getAdditionOfBuild() {
    return 1 + this.shareOf(eGuildSkill.Construction);
  }

  /**
   * Returns the effect of a guild skill as a fraction: 0.1 means 10 %. If the skill affects only one type of shop,
   * `target` is the ID of this type.
   */
  private shareOf(type: eGuildSkill, target?: number) {
    const skill = this.guildTechnologyInfoData.find(({ refId }) => {
      const row = GuildSkillRefMgr.it.getGuildSkillRefById(refId);
      return row?.type === type && (target === undefined || row.effectTarget === target);
    });
    const effect = skill && GuildSkillLevelRefMgr.it.getGuildSkillLevelRefById(skill.refId, skill.level)?.effectDesc;
    return effect ? Number.parseInt(effect, 10) / 10_000 : 0;
  }

  /**
   * Returns the bonuses that skills of the guild workshop give to talents (staff members) of a country. Skill levels
   * above the guild's limit don't count.
   */
  getAdditionOfCountry(country: number) {
    if (!this.guildTechnologyInfoData.length) return undefined;
    const guildLevel = this.guildInfoData?.baseInfo?.level ?? 0;
    const effects = this.guildTechnologyInfoData.flatMap(({ refId, level }): EffectRow[] => {
      const row = GuildSkillRefMgr.it.getGuildSkillRefById(refId);
      if (row?.type !== eGuildSkill.Country || row.effectTarget !== country) return [];
      const limit = GuildSkillLevelLimitRefMgr.it.getGuildSkillLevelLimitRefById(guildLevel, refId)?.maxLevel ?? level;
      const counted = GuildSkillLevelRefMgr.it.getGuildSkillLevelRefById(refId, Math.min(level, limit));
      return counted ? JSON.parse(counted.effectDesc) : [];
    });
    return FightUtil.getAttributeAdd(effects);
  }

  // ---- bosses of the guild trial

  async sendGuildBossListReqMsg() {
    this.postGuildBossList(await SocketClient.it.send(CmdCode.GuildBossList, {}));
  }

  private postGuildBossList({ bossInfo, bossRewardIds, totalMemberPower, bossMaxDamage }: CmdGuildBossListRspMsg) {
    this.guildTrialInfoData = bossInfo;
    this.bossRewardIds = bossRewardIds;
    this.trialPower = longToNumber(totalMemberPower);
    this.bossMaxDamage = longToNumber(bossMaxDamage);
    this.sendNotification(CmdCode.GuildBossList);
  }

  /** Fights the current boss. If `isFast` is true, only shows the rewards, not the battle. */
  async sendGuildBossBattleReqMsg(isFast = false) {
    const reply = await SocketClient.it.send(CmdCode.GuildBossBattle, { isFast });
    if (isFast) showGainTips(reply.reward);
    else {
      const info = new GuildFightInfoShowVO();
      info.setData(reply.bossInfo);
      info.setDamage(longToNumber(reply.damage));
      info.setReward(ItemUtils.server2itemList(reply.reward));
      this.fightInfo = info;
      const { battleResult: result, operationId } = reply;
      FightProxy.re.hand(FightType.guildBattle, { result, operationId } as { result: typeof result }, reply.reward);
    }
    this.sendNotification(CmdCode.GuildBossBattle);
  }

  getFightInfo() {
    return this.fightInfo;
  }

  private onBoss({ bossInfo }: CmdGuildBossUpdateBC) {
    this.guildTrialInfoData = bossInfo;
    this.sendNotification(CmdCode.GuildBossUpdateBc);
  }

  /** Reminds a member to fight the boss. If `playerId` is 0, reminds all members who haven't fought this week. */
  async sendGuildBossTips(playerId: number, guildId: number) {
    await SocketClient.it.send(CmdCode.GuildBossTips, { playerId, guildId });
    this.sendNotification(CmdCode.GuildBossTips);
  }

  async sendGuildBossKillReward(refId: number) {
    const { bossRewardIds, rewards } = await SocketClient.it.send(CmdCode.GuildBossKillReward, { refId });
    this.bossRewardIds = bossRewardIds;
    showGainTips(rewards);
    this.sendNotification(CmdCode.GuildBossKillReward);
  }
}

const logOf = ({ refId, createTime, content }: CmdGuildLogInfo) =>
  new GuildLogShowVO().setStyle(refId, createTime, content);

/** Copies all fields, except those that are empty, 0 or false. */
function assignSet<T extends object>(target: T, fields: Partial<T>) {
  for (const [key, value] of Object.entries(fields)) if (value) (target as Record<string, unknown>)[key] = value;
}
