/**
 * State and requests of market stalls (摆摊), to which players send teams of talents (staff members) that earn items
 * every minute. The cross-server market has its own class, `KFStallProxy`.
 */
import { eDestinyPrivigeEffect } from '../../core/defs/eDestinyPrivigeEffect';
import { eFnId } from '../../core/defs/eFnId';
import { eItem } from '../../core/defs/eItem';
import { ePrivilegeEffectRefId } from '../../core/defs/ePrivilegeEffectRefId';
import { FightType } from '../../core/defs/FightType';
import { NotifyName } from '../../core/defs/NotifyName';
import { Lang } from '../../core/text/Lang';
import { longToNumber } from '../../core/util/longToNumber';
import { StringUtil } from '../../core/util/StringUtil';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { PointerEvent } from '../../engine';
import { BaseProxy } from '../../framework/BaseProxy';
import { callByName } from '../../framework/callByName';
import { Dictionary } from '../../framework/Dictionary';
import { EventCenter } from '../../framework/EventCenter';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import { registered } from '../../framework/registered';
import type { CmdKFStallTeamInfo } from '../../gen/proto/kfStall_pb';
import type {
  CmdStallBattleInfo,
  CmdStallBattleInfoRspMsg,
  CmdStallInfoRspMsg,
  CmdStallPageInfoRspMsg,
} from '../../gen/proto/stall_pb';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { CmdCode } from '../../runtime/net/CmdCode';
import { SocketClient } from '../../runtime/net/SocketClient';
import { DestinyProxy } from '../destiny/DestinyProxy';
import { FightProxy } from '../fight/FightProxy';
import { ItemUtils } from '../item/ItemUtils';
import { ItemVO } from '../item/ItemVO';
import { showGains } from '../item/showGains';
import { GlobalData } from '../player/GlobalData';
import { PrivilegeProxy } from '../privilege/PrivilegeProxy';
import { RankProxy } from '../rank/RankProxy';
import { VipProxy } from '../vip/VipProxy';
import { KFStallMgr } from './KFStallMgr';
import type { StallAreaRef } from './StallAreaRefMgr';
import { StallBattleInfoVO } from './StallBattleInfoVO';
import { StallRefMgr } from './StallRefMgr';
import { type StallTeamRef, StallTeamRefMgr } from './StallTeamRefMgr';
import { earnedSince, perMinute, privilegeBonus } from './stallIncome';
import { isAreaOpen, isTeamOpen } from './stallRules';

declare global {
  interface NewsBodies {
    [CmdCode.StallInfo]: CmdStallInfoRspMsg;
    [CmdCode.StallPageInfo]: [CmdStallPageInfoRspMsg, Then];
  }
}

/** Team at a stall, as this client stores it or as the server sends it. */
type AnyTeam = StallBattleInfoVO | CmdStallBattleInfo | CmdKFStallTeamInfo;
type Then = (() => unknown) | undefined;

const RANK_PAGE = 200;
const RUN_ENDS = 'StallEndTime';

export class StallProxy extends BaseProxy {
  static override readonly NAME = 'StallProxy';

  static get re() {
    return registered(this);
  }

  /** The player's teams, by team ID. */
  private readonly records = new Dictionary<StallBattleInfoVO>();
  private battle: CmdStallBattleInfo | undefined;

  override onRegister() {
    const { it } = SocketClient;
    it.on(CmdCode.StallStreetUpdateBc, this, () => EventCenter.eventAll(CmdCode.StallStreetUpdateBc));
    it.on(CmdCode.StallAttackedBc, this, this.askTeams);
    EventCenter.ED.on(RUN_ENDS, this, this.askTeams);
    EventCenter.ED.on(NotifyName.FUC_OPEN_NEW, this, (ids: readonly number[] = []) => {
      if (ids.includes(eFnId.stall)) this.askTeams();
    });
  }

  override getInitReqFns() {
    return {
      cmdCode: CmdCode.StallBattleInfo,
      fn: (reply: CmdStallBattleInfoRspMsg) => this.postStallBattleInfo(reply),
    };
  }

  override clear() {
    this.records.clear();
    this.battle = undefined;
  }

  // ---- the player's teams at stalls

  get StallBattleInfoVO() {
    return this.records;
  }

  /** The player's team that won the latest battle for a stall. The result dialog shows its income. */
  get curBattleInfo() {
    return this.battle;
  }

  /** The player's teams, in the order of the data table. */
  get teams(): StallBattleInfoVO[] {
    return StallTeamRefMgr.it.getAllRefs().flatMap((row) => this.teamOf(row) ?? []);
  }

  teamOf({ stallTeamRefId }: StallTeamRef) {
    return this.records.get(stallTeamRefId);
  }

  /** Data rows of the teams that the player has unlocked. */
  get openTeams() {
    return StallTeamRefMgr.it.getAllRefs().filter((row) => this.canTeam(row));
  }

  /** Returns the IDs of all talents who are in a team at a stall. */
  getDispatchTalentRefId(): number[] {
    return this.teams.flatMap(({ talentRefId }) => talentRefId);
  }

  hasStallByStreet(areaId: number, street: number) {
    return this.teams.some(({ stallRefId }) => {
      const stall = StallRefMgr.it.getStallRefById(stallRefId);
      return stall?.stallAreaRefId === areaId && stall.stallPage === street;
    });
  }

  /** Returns true if the player has unlocked this team. */
  canTeam(row: StallTeamRef) {
    const { level, vipLevel, accCharge } = GlobalData.player;
    return isTeamOpen(row, { level, vipLevel, accCharge, hasPrivilege: this.hasTeamPrivilege });
  }

  get hasTeamPrivilege() {
    return PrivilegeProxy.re.getPrivigeNum(ePrivilegeEffectRefId.Privige12) > 0;
  }

  // ---- areas and streets with stalls

  /** Returns true if the player has unlocked this area. */
  canUnlock(row: StallAreaRef | null | undefined) {
    return !!row && isAreaOpen(row, GlobalData.player.level, GlobalData.player.vipLevel);
  }

  /** Returns a text with the area's unlock conditions that the player hasn't met yet. Meeting one of them is enough. */
  getUnlockDesc({ level, vip }: StallAreaRef): string | undefined {
    const { player } = GlobalData;
    const missing = [
      level > 0 && level > player.level && StringUtil.format(Lang.p37, level),
      vip > 0 && vip > player.vipLevel && `VIP${vip}`,
    ].filter(Boolean);
    return missing.length ? missing.join(Lang.p38) + Lang.p39 : undefined;
  }

  getStreetName(areaId: number, street: number) {
    const isThere = (row: { stallAreaRefId: number; stallPage: number }) =>
      row.stallAreaRefId === areaId && row.stallPage === street;
    return StallRefMgr.it.getAllRefs().find(isThere)?.stallPageName ?? '';
  }

  // ---- income of the teams

  /** Returns what a team earns per minute. */
  getARPM(team: AnyTeam): number {
    const stall = StallRefMgr.it.getStallRefById(team.stallRefId);
    const own = stall ? (ItemUtils.design2itemList(stall.reward)[0]?.count ?? 0) : 0;
    const market = KFStallMgr.it.getStallVOByRefId(team.stallRefId);
    const seat = 'index' in team ? market?.getInfo(team.index) : market?.myInfo;
    const across = market?.getRankIncome(seat?.rank);
    return perMinute(across || own, 'addition' in team ? team.addition : 0);
  }

  /** Returns what a team has earned so far. */
  getCurRewardCount(team: AnyTeam, rate = this.getARPM(team)): number {
    const { reward } = team;
    const banked = Array.isArray(reward) ? reward[0] : (reward as { count: number | bigint } | undefined);
    const since = longToNumber(team.showTime);
    return earnedSince(rate, since, TimerUtils.serverTime, longToNumber(banked?.count ?? 0));
  }

  /** Returns how much the player's privilege card adds to an income. */
  bonusOf(rate: number) {
    return privilegeBonus(rate, PrivilegeProxy.re.getPrivigeNum(ePrivilegeEffectRefId.Privige14));
  }

  /** Bonus on the income of all teams, in ten-thousandths. Players buy it with diamonds in the destiny feature (天命). */
  get areaBonus(): number {
    return DestinyProxy.re.getPrivigeNum(eDestinyPrivigeEffect.Privige7);
  }

  /** Factor for the incomes in the list of stall areas, such as 1.2 if `areaBonus` is 20 %. */
  get areaFactor() {
    return 1 + this.areaBonus / 10_000;
  }

  // ---- requests

  private askTeams() {
    void this.sendCmdStallBattleInfoReqMsg(GlobalData.player.playerId);
  }

  async sendCmdStallBattleInfoReqMsg(playerId: number) {
    if (playerId > 0) this.postStallBattleInfo(await SocketClient.it.send(CmdCode.StallBattleInfo, { playerId }));
  }

  postStallBattleInfo(reply: CmdStallBattleInfoRspMsg) {
    if (reply.playerId === GlobalData.player.playerId) {
      for (const record of reply.info) this.keep(record);
      this.awaitEnd();
    }
    this.sendNotification(CmdCode.StallBattleInfo, reply);
  }

  private keep(record: CmdStallBattleInfo) {
    this.records.set(record.teamRefId, StallBattleInfoVO.of(record));
  }

  /** Loads the teams again at the time when the first of them leaves its stall. */
  private awaitEnd() {
    const ends = this.teams.map(({ endTime }) => endTime).filter((time) => time > TimerUtils.serverTime);
    if (ends.length) ExpireTimerProxy.re.add(Math.min(...ends), { name: RUN_ENDS });
  }

  /** Loads the stalls of a street. `then` runs after the screen has drawn them. */
  async sendCmdStallPageInfoReqMsg(stallArenaRefId: number, stallPage: number, then?: Then) {
    if (!stallArenaRefId) return;
    const reply = await SocketClient.it.send(CmdCode.StallPageInfo, { stallArenaRefId, stallPage });
    this.sendNotification(CmdCode.StallPageInfo, [reply, then]);
  }

  async sendCmdStallInfoReqMsg(stallRefId: number) {
    this.sendNotification(CmdCode.StallInfo, await SocketClient.it.send(CmdCode.StallInfo, { stallRefId }));
  }

  async sendCmdStallBattleReqMsg(stallRefId: number, talentRefId: number[]) {
    const reply = await SocketClient.it.send(CmdCode.StallBattle, { stallRefId, talentRefId });
    this.battle = reply.info;
    FightProxy.re.hand(FightType.stall, reply, reply.reward && [reply.reward]);
    this.sendNotification(CmdCode.StallBattle, reply);
  }

  async sendCmdStallRewardReqMsg(stallRefId: number, finish: boolean) {
    const reply = await SocketClient.it.send(CmdCode.StallReward, { stallRefId, finish });
    const team = this.teams.find((one) => one.stallRefId === reply.stallRefId);
    if (team) this.records.remove(team.teamRefId);
    if (reply.reward && reply.reward.count > 0) showGains([reply.reward]);
    this.sendNotification(CmdCode.StallReward, reply);
  }

  async sendCmdStallDelayBuyReqMsg(type: number, teamRefId: number) {
    const reply = await SocketClient.it.send(CmdCode.StallDelayBuy, { type, teamRefId });
    if (reply.info) this.keep(reply.info);
    this.awaitEnd();
    this.sendNotification(CmdCode.StallDelayBuy, reply);
  }

  async sendStallRankInfo(rankType: number, index = 1, pageSize = RANK_PAGE) {
    const reply = await SocketClient.it.send(CmdCode.StallRankInfo, { rankType, index, pageSize });
    KFStallMgr.it.updateRank(rankType, reply);
    RankProxy.re.updateMyRankVo(rankType, reply.myRank);
    this.sendNotification(CmdCode.StallRankInfo);
  }

  // ---- buying stamina for stalls

  /** Buys stamina after a tap on "+". If the player can't buy more today, shows a message. */
  buyStallStrength(event?: PointerEvent) {
    const { count, cost } = VipProxy.re.getModuleLeftBuyCount(eItem.STALL_STRENGTH);
    if (count > 0) {
      if (ItemUtils.checkAndShowConsumeEnoughWithLog(cost, event))
        callByName('CommonAlertPurLogic', 'onClickAdd', eItem.STALL_STRENGTH, event);
      return;
    }
    const owned = new ItemVO(eItem.STALL_STRENGTH, ItemUtils.getResItemNum(eItem.STALL_STRENGTH));
    ItemUtils.showCustomItemDetailWithLog(owned, event);
    UIHelper.showTips(Lang.p434);
  }
}
