/** Teams of talents that are sent out together: so many ids, of which one of 0 or less is a free place. */
import { FightUtil } from './FightUtil';
import type { TalentInfoVO } from './TalentInfoVO';

export type Team = readonly number[];

/** What a feature asks of its teams. */
export interface TeamRules {
  size: number;
  /** Who may come now. */
  free(): TalentInfoVO[];
  /** By which the strongest are found: the talent's own power, where nothing else is said. */
  power?(talent: TalentInfoVO): number;
}

/** The highest id first; free places are numbered 0, -1 and on, so that they stay apart. */
export function teamOf(size: number, members: Team = []): number[] {
  const chosen = membersOf(members).slice(0, size);
  return [...chosen.sort((a, b) => b - a), ...Array.from({ length: size - chosen.length }, (_, index) => 0 - index)];
}

export const membersOf = (team: Team) => team.filter((id) => id > 0);
export const isFull = (team: Team) => team.every((id) => id > 0);

/** Puts somebody in, as long as there is a place, or takes her out again. */
export function toggled(team: Team, talentRefId: number): number[] {
  const members = membersOf(team);
  const rest = members.filter((id) => id !== talentRefId);
  return teamOf(team.length, rest.length < members.length ? rest : [...members, talentRefId].slice(0, team.length));
}

/** Enough are there for a whole team. */
export const canFill = ({ size, free }: TeamRules) => free().length >= size;

export function strongest({ size, free, power = (talent) => talent.power }: TeamRules): number[] {
  const best = free()
    .map((talent) => ({ id: talent.talentRefId, power: power(talent) }))
    .sort((a, b) => b.power - a.power);
  return teamOf(
    size,
    best.slice(0, size).map(({ id }) => id),
  );
}

export const teamPower = (team: Team) => membersOf(team).reduce((sum, id) => sum + FightUtil.getTalentPower(id), 0);
