/** The player's own data in the guild war (商会争锋): teams, talents (staff members), enemies, rewards and purchases. */
import { Minute } from '../../core/defs/Constants';
import { NotifyName } from '../../core/defs/NotifyName';
import { TimerUtils } from '../../core/util/TimerUtils';
import { AppFacade } from '../../framework/AppFacade';
import { ExpireTimerProxy } from '../../framework/ExpireTimerProxy';
import type {
  CmdInvestInfoRspMsg,
  CmdInvestOutputVO,
  CmdInvestPointVO,
  CmdInvestTalentVO,
  CmdInvestTeamVO,
} from '../../gen/proto/invest_pb';
import { InvestState } from '../../runtime/net/protocol/enums';
import { serverName } from '../kfRankActivity/serverName';
import { GlobalData } from '../player/GlobalData';
import { InvestProxy } from './InvestProxy';
import { InvestRefMgr } from './InvestRefMgr';
import { type BattleLog, playerOf, talentOf, teamOf, type WarPlayer, type WarTalent, type WarTeam } from './warRecords';

/** Another player who has attacked the player's teams, and how often. */
export type Enemy = WarPlayer & { atkCount: number };

/** Length of the list of enemies. Players who have attacked most often are listed first. */
const ENEMIES = 20;
/** A team's ID is the player's ID times this number, plus the number of the team. */
const TEAM_IDS = 1000;

export class InvestInfoVO {
  state = InvestState.ready;
  atkBuyCount = 0;
  rankReward = false;
  guildRankReward = false;
  private isOpen = false;
  private serverIds: number[] = [];
  private openDays = 0;
  private teams: WarTeam[] = [];
  private readonly talents = new Map<number, WarTalent>();
  private readonly outputs = new Map<
    number,
    { lastOutputTime: number; totalReward: CmdInvestOutputVO['totalReward'] }
  >();
  private readonly enemies = new Map<number, Enemy>();
  private readonly bought = new Map<number, number>();

  setData(reply: CmdInvestInfoRspMsg) {
    this.isOpen = reply.open;
    this.state = reply.state;
    this.serverIds = reply.serverIds;
    this.openDays = reply.minOpenDays;
    this.atkBuyCount = reply.atkBuyCount;
    this.rankReward = reply.rankReward;
    this.guildRankReward = reply.guildRankReward;
    this.talentInfos = reply.talentInfos;
    this.teamInfos = reply.teamInfos;
    this.outputInfos = reply.outputInfos;
    for (const { refId, count } of reply.shopInfos) this.setShopInfo(refId, count);
    for (const { playerInfo, atkCount } of reply.hostility)
      if (playerInfo) this.enemies.set(playerInfo.playerId, { ...playerOf(playerInfo), atkCount });
  }

  clear() {
    this.isOpen = false;
    this.teams = [];
    for (const map of [this.talents, this.outputs, this.enemies, this.bought]) map.clear();
  }

  isActOpen() {
    return this.isOpen;
  }

  getServerNames() {
    return this.serverIds.map(serverName);
  }

  /** Returns for how many days the newest of the participating servers has been open. */
  getMinOpenServerDays() {
    return this.openDays;
  }

  // ---- teams

  set teamInfos(records: readonly CmdInvestTeamVO[]) {
    for (const talent of this.talents.values()) talent.teamId = 0;
    this.teams = records.map(teamOf).sort((a, b) => a.id - b.id);
    for (const { id, talents } of this.teams) for (const { talentId } of talents) this.change(talentId, { teamId: id });
  }

  getTeamInfos(): readonly WarTeam[] {
    return this.teams;
  }

  getTeamCount() {
    return this.teams.length;
  }

  getTeamInfo(teamId: number) {
    return this.teams.find(({ id }) => id === teamId) ?? null;
  }

  /** Returns all teams, followed by null if the player can form another team. */
  getShowTeamList(): (WarTeam | null)[] {
    return this.teams.length < InvestRefMgr.it.getConfig().teamCount ? [...this.teams, null] : [...this.teams];
  }

  /** Returns the ID for the next new team. */
  getFirstTeamId() {
    const first = GlobalData.player.playerId * TEAM_IDS + 1;
    let id = first;
    while (this.getTeamInfo(id)) id++;
    return id;
  }

  removeTeamInfo(teamId: number) {
    const team = this.getTeamInfo(teamId);
    if (!team) return;
    this.removeTalentTeamId(team.talents);
    this.teams = this.teams.filter((other) => other !== team);
  }

  // ---- talents (staff members) in the teams

  set talentInfos(records: readonly CmdInvestTalentVO[]) {
    for (const record of records) {
      const talent = talentOf(record);
      this.talents.set(talent.talentId, talent);
      if (talent.atkCount > 0 || !talent.startResetTime) continue;
      const event = { name: NotifyName.InvestAtkCountRecovery, body: talent.talentId };
      ExpireTimerProxy.re.add(this.recoversAt(talent), event);
    }
  }

  getTalentVO(talentId: number) {
    return this.talents.get(talentId) ?? null;
  }

  getTalentVOs() {
    return [...this.talents.values()];
  }

  /** Returns the time at which a talent (staff member) without attacks gets one back. */
  recoversAt({ startResetTime }: WarTalent) {
    return startResetTime + InvestRefMgr.it.getConfig().atkRecCD * Minute;
  }

  /** Gives one attack to a talent (staff member) who has no attacks left and has waited long enough. */
  atkCountRecovery(talentId: number) {
    const talent = this.talents.get(talentId);
    if (!talent || talent.atkCount > 0 || this.recoversAt(talent) > TimerUtils.serverTime) return;
    talent.atkCount = 1;
    AppFacade.it.sendNotification(NotifyName.InvestAtkCountRecoveryFinish);
  }

  getOperateByIds(talentIds: readonly number[]) {
    return talentIds.reduce((sum, id) => sum + (this.talents.get(id)?.operate ?? 0), 0);
  }

  getTeamTotaLevel(talentIds: readonly number[]) {
    return talentIds.reduce((sum, id) => sum + (this.talents.get(id)?.level ?? 0), 0);
  }

  removeTalentTeamId(talents: readonly Pick<WarTalent, 'talentId'>[]) {
    for (const { talentId } of talents) this.change(talentId, { teamId: 0 });
  }

  resetTalentPointId(pointRefId: number) {
    for (const talent of this.talents.values()) if (talent.pointId === pointRefId) talent.pointId = 0;
  }

  /** Stores that all talents (staff members) of this team are now at this location. */
  station(pointId: number, { id: teamId, talents }: WarTeam) {
    for (const { talentId } of talents) this.change(talentId, { pointId, teamId });
  }

  private change(talentId: number, fields: Partial<WarTalent>) {
    const talent = this.talents.get(talentId);
    if (talent) Object.assign(talent, fields);
  }

  // ---- locations that the teams hold

  set pointInfo(records: readonly CmdInvestPointVO[]) {
    InvestProxy.re.setPointInfoVOs(records);
  }

  set outputInfos(records: readonly CmdInvestOutputVO[]) {
    for (const { pointId, lastOutputTime, totalReward } of records)
      this.outputs.set(pointId, { lastOutputTime: Number(lastOutputTime), totalReward });
  }

  getOutputInfo(pointId: number) {
    return this.outputs.get(pointId) ?? null;
  }

  // ---- enemies who have attacked the player

  addHostility(battleLogs: readonly BattleLog[]) {
    for (const { atkInfo, defInfo } of battleLogs) {
      if (!atkInfo || defInfo?.playerId !== GlobalData.player.playerId) continue;
      const atkCount = (this.enemies.get(atkInfo.playerId)?.atkCount ?? 0) + 1;
      this.enemies.set(atkInfo.playerId, { ...playerOf(atkInfo), atkCount });
    }
  }

  getHostility(playerId: number) {
    return this.enemies.get(playerId) ?? null;
  }

  getHostilityList() {
    return [...this.enemies.values()].sort((a, b) => b.atkCount - a.atkCount).slice(0, ENEMIES);
  }

  // ---- packs that the player has bought

  setShopInfo(refId: number, count: number) {
    this.bought.set(refId, count);
  }

  getShopItemCount(refId: number) {
    return this.bought.get(refId) ?? 0;
  }
}
