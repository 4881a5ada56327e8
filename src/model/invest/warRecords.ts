/** Data of the guild war (商会争锋) as the client stores it: the server's messages, with numbers instead of bigints. */
import { copyMessage } from '../../framework/copyMessage';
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
  /** ID of the team to which this talent (staff member) belongs; 0 for none. */
  teamId: number;
  /** ID of the location where this talent (staff member) is now with their team; 0 for none. */
  pointId: number;
  /** How many attacks the talent (staff member) can still make. */
  atkCount: number;
  /** Time when `atkCount` reached 0. The talent (staff member) gets one attack back `atkRecCD` minutes later. */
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

export function playerOf(record: CmdInvestPlayerVO): WarPlayer {
  const { $typeName: _, $unknown: __, guildId, ...player } = copyMessage(record);
  return { ...player, guildId: Number(guildId) };
}

export type BattleLog = CmdInvestBattleLogVO;
