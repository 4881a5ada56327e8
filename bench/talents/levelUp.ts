/**
 * Raises the level of a talent (staff member) many times. Measures the time from the server's reply until the screen is
 * redrawn.
 */
import '../../src/engine/testing/headless';
import type { Player } from '../../sandbox/game/Player';
import { table } from '../../sandbox/tables';
import { eItem } from '../../src/core/defs/eItem';
import type { TalentRef } from '../../src/model/talent/config/TalentRefMgr';

const SIZES = [20, 200];
const ROUNDS = 30;
const TURNS = 3;
const FIRST = 900001;

// Adds copies of talents, because the game has fewer talents than the measurement needs. The server reads this data
// table when it is imported, so its import has to follow later.
const people = table<TalentRef>('TalentRef') as TalentRef[];
const doubles = Array.from({ length: Math.max(...SIZES) }, (_, index) => ({
  ...people[index % people.length],
  talentId: 950_000 + index,
  fettersList: '',
}));
people.push(...doubles);

const { quickest, quickestOf } = await import('../support/inTurns');
const { game } = await import('../../src/testing/game');
const { Socket } = await import('../../src/engine/Socket');
const { stage } = await import('../../src/engine');
const { FightUtil } = await import('../../src/model/talent/FightUtil');
const { TalentProxy } = await import('../../src/model/talent/TalentProxy');
const { newTalent, staffOf } = await import('../../sandbox/game/talents');

/** Returns the milliseconds for upgrading a talent: one value for each number of owned talents in `SIZES`. */
export const levelUps = () => quickestOf(TURNS, ...SIZES.map((size) => () => levelUp(size)));

/** Returns the time for upgrading a talent, divided by the time for adding up the power of all talents. */
export async function againstPower() {
  const time = await levelUp(Math.max(...SIZES));
  const [once] = await quickest(ROUNDS, () => FightUtil.getTotalTalentPower());
  return time / once;
}

async function levelUp(size: number) {
  const { player, server } = await game({ player: { level: 50, items: { [eItem.GOLD]: 1e9 } } });
  const { talents } = staffOf(server, server.world.byId(player.id) as Player);
  for (const { talentId } of doubles.slice(0, size - talents.length)) talents.push(newTalent(talentId));
  await player.leave();
  let repliedAt = 0;
  Socket.open = () => {
    const link = server.connect();
    const hear = { take: null as typeof link.onmessage };
    return Object.defineProperty(link, 'onmessage', {
      get: () => (event: unknown) => {
        repliedAt ||= performance.now();
        return hear.take?.(event);
      },
      set: (take) => {
        hear.take = take;
      },
    });
  };
  await player.enter('tester');
  if (TalentProxy.re.talentInfoVOs.length !== size) throw new Error(`the player doesn't have ${size} talents`);
  await player.open('TalentInfoView');
  await player.open('TalentBattleInfoDialog', [FIRST]);
  const times: number[] = [];
  for (let level = 2; level < 2 + ROUNDS; level++) {
    repliedAt = 0;
    await TalentProxy.re.sendTalentLevelUp(FIRST, level);
    stage.step();
    times.push(performance.now() - repliedAt);
    await player.wait(500);
  }
  if (TalentProxy.re.getTalentInfoVO(FIRST)?.level !== ROUNDS + 1)
    throw new Error('the talent has not reached the expected level');
  return times.sort((a, b) => a - b)[ROUNDS / 2];
}
