/** The war's records as the client keeps them: wire messages with plain numbers. */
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
  /** 0 for none, as for the point. */
  teamId: number;
  pointId: number;
  atkCount: number;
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
