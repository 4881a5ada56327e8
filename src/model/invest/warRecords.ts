/** Data of the guild war (商会争锋) as the client stores it: the server's messages, with numbers instead of bigints. */
import type {
  CmdInvestBattleLogVO,
  CmdInvestPlayerVO,
  CmdInvestTalentVO,
  CmdInvestTeamVO,
} from '../../gen/proto/invest_pb';

export interface WarTalent {
  talentId: number;
  operate: number;
  level: number;
  /** ID of the talent's team; 0 for none. */
  teamId: number;
  /** ID of the location that the team of this talent (staff member) holds; 0 for none. */
  pointId: number;
  /** How many attacks the talent (staff member) can still make. */
  atkCount: number;
  /** When `atkCount` reached 0. Some time later, the talent can attack again. */
  startResetTime: number;
}

export interface WarTeam {
  id: number;
  talents: WarTalent[];
}

export type WarPlayer = Omit<CmdInvestPlayerVO, '$typeName' | '$unknown' | 'guildId'> & { guildId: number };

export const talentOf = (record: CmdInvestTalentVO): WarTalent => {
  const { talentId, level, pointId, atkCount, operate, teamId, startResetTime } = record;
  const longs = { operate: Number(operate), teamId: Number(teamId), startResetTime: Number(startResetTime) };
  return { talentId, level, pointId, atkCount, ...longs };
};

export const teamOf = ({ id, talents }: CmdInvestTeamVO): WarTeam => ({
  id: Number(id),
  talents: talents.map(talentOf),
});

export const playerOf = ({ $typeName: _, $unknown: __, guildId, ...player }: CmdInvestPlayerVO): WarPlayer => ({
  ...player,
  guildId: Number(guildId),
});

export type BattleLog = CmdInvestBattleLogVO;
