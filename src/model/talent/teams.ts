/** Teams of talents (staff members), for example for stalls or factories. */
import { FightUtil } from './FightUtil';
import type { TalentInfoVO } from './TalentInfoVO';

/** Ids of the talents in the team. An id of 0 or less is a free slot. */
export type Team = readonly number[];

/** Rules for one kind of team, such as the team at a stall. */
export interface TeamRules {
  size: number;
  /** Returns the talents who can join the team now. */
  free(): TalentInfoVO[];
  /**
   * Returns the power that decides which talents join when the team is filled automatically. By default, this is
   * `talent.power`.
   */
  power?(talent: TalentInfoVO): number;
}

/**
 * Returns a team sorted by id, the highest first. Free slots get the ids 0, -1 and so on, because ids have to differ.
 */
export function teamOf(size: number, members: Team = []): number[] {
  const chosen = membersOf(members).slice(0, size);
  return [...chosen.sort((a, b) => b - a), ...Array.from({ length: size - chosen.length }, (_, index) => 0 - index)];
}

export const membersOf = (team: Team) => team.filter((id) => id > 0);
export const isFull = (team: Team) => team.every((id) => id > 0);

/** Removes the talent if they are in the team. Otherwise adds them if a slot is free. */
export function toggled(team: Team, talentRefId: number): number[] {
  const members = membersOf(team);
  const rest = members.filter((id) => id !== talentRefId);
  return teamOf(team.length, rest.length < members.length ? rest : [...members, talentRefId].slice(0, team.length));
}

/** Returns true if enough talents are free for a full team. */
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
