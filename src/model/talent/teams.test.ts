/** Tests functions that change a team of talents (staff members) or fill it with the strongest talents. */
import { expect, it } from 'vitest';
import type { TalentInfoVO } from './TalentInfoVO';
import { isFull, strongest, teamOf, toggled } from './teams';

/**
 * Ids count from 1, because ids of 0 or less mean free slots: `staff(10, 30, 20)` gives talent 2 a
 * power of 30.
 */
const staff = (...powers: number[]) =>
  powers.map((power, index) => ({ talentRefId: index + 1, power }) as TalentInfoVO);

it('adds a talent while a slot is free, and removes a talent from the team', () => {
  const team = teamOf(3, [4, 0, 9]);
  expect(team).toEqual([9, 4, 0]);
  const full = toggled(team, 7);
  // Talent 8 finds no free slot, so the team stays as it is. Talent 9 is a member and leaves.
  expect([full, isFull(full), toggled(full, 8), toggled(full, 9)]).toEqual([[9, 7, 4], true, [9, 7, 4], [7, 4, 0]]);
});

it('picks the strongest talents, and keeps the other slots free', () => {
  // Talents 2 and 3 are the strongest, but teams are sorted by id, not by power.
  expect(strongest({ size: 2, free: () => staff(10, 30, 20) })).toEqual([3, 2]);
  expect(strongest({ size: 5, free: () => staff(10, 30, 20), power: ({ talentRefId }) => talentRefId })).toEqual([
    3, 2, 1, 0, -1,
  ]);
});
