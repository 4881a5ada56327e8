/** Tests who wins a battle, and whether the report of its blows agrees with the result. */
import { expect, it } from 'vitest';
import { chanceOf } from '../art/brush/random';
import { type Fighter, fight, type Side, turned, woundsOf } from './battle';

/**
 * Only the first two fighters stand on battle; attack and health follow from power, so `side(60,
 * 60)` gives each fighter 30 attack and 150 health.
 */
const side = (...powers: number[]): Side => ({
  fighters: powers.map(
    (power, index): Fighter => ({
      talentRefId: 900001 + index,
      level: 1,
      star: 0,
      onBattle: index < 2,
      power,
      atk: power / 2,
      hp: power * 2.5,
    }),
  ),
});

// `undefined` means that both results must occur. In the second case, the fighters on battle have
// 60 power against 80, but the whole sides have 120 against 100.
it.each<[string, Side, Side, boolean | undefined]>([
  ['a fifth more power than the enemy wins', side(60, 60), side(100), true],
  ['talents who don’t fight add their strength', side(30, 30, 30, 30), side(50, 30, 20), true],
  ['half of the enemy’s power loses', side(50), side(60, 40), false],
  ['equal power leaves the result to chance', side(100), side(100), undefined],
  ['equal power beats enemies from the data tables', side(100), { ...side(60, 40), yields: true }, true],
  ['many talents beat a few strong ones', side(...Array(30).fill(40)), side(...Array(6).fill(100)), true],
])('%s, and the losers fall one by one', (_, self, enemy, expected) => {
  const outcomes = new Set<boolean>();
  // Each pass has its own seed, so a result that depends on chance gets 60 tries to show both
  // outcomes.
  for (let round = 0; round < 60; round++) {
    const { isVictory = false, reportInfo = [], selfLineup, enemyLineup } = fight(self, enemy, chanceOf(`${round}`));
    outcomes.add(isVictory);
    // One map holds the remaining health of both sides, so ids must differ between the lineups.
    const left = new Map([...(selfLineup?.talent ?? []), ...(enemyLineup?.talent ?? [])].map(({ id, hp }) => [id, hp]));
    for (const { atkInfo = [] } of reportInfo) {
      // Only fighters who haven't fallen yet can attack or be attacked.
      for (const { atkId, defId } of atkInfo) expect([left.get(atkId), left.get(defId)]).not.toContain(0n);
      // Health changes only after the whole entry is checked, so a fighter who falls in it may
      // still strike in it.
      for (const { defId, defAfterHp } of atkInfo) left.set(defId, defAfterHp);
    }
    const stands = (line = selfLineup) => line?.talent?.some(({ id }) => left.get(id) !== 0n);
    // The winner needs at least one survivor, and the loser must have none.
    expect([stands(selfLineup), stands(enemyLineup)]).toEqual([isVictory, !isVictory]);
  }
  expect([...outcomes].sort()).toEqual(expected === undefined ? [false, true] : [expected]);
});

it('adds up the damage that each side has done to the other', () => {
  const won = fight(side(60, 60), side(100), chanceOf('wounds'));
  const whole = (line = won.enemyLineup) => line?.talent?.reduce((sum, { hp }) => sum + Number(hp), 0) ?? 0;
  // The beaten side has lost exactly its full health, so blows beyond zero must not add damage.
  expect(woundsOf(won)).toBe(whole());
  const cost = woundsOf(turned(won));
  expect(cost > 0 && cost < whole(won.selfLineup)).toBe(true);
});
