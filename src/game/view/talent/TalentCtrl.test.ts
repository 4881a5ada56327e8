/*
 * Runs two scenarios against a simulated game and checks which badge paths are lit before and
 * after the player acts. Requests go through TalentProxy, the badge checks react to the changed
 * data, and RPMgr.isShow reads the result. Checks are delayed by some frames, so the tests wait a
 * second of game time before they read badges again. Within a test the steps build on each other:
 * stars, items and team places from earlier steps remain.
 */
import { expect, it } from 'vitest';
import { RPMgr } from '../../../framework/RPMgr';
import { RPTalentPath as Path } from '../../../model/talent/RPTalentPath';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { game } from '../../../testing/game';

const [FIRST, IDLE, ORANGE] = [900001, 900017, 900031];

/** Unlocks all features: the data table with their conditions is empty. */
const open = { player: { level: 14, items: { 100005: 1e5 } }, tables: { FunctionOpenRef: [] } };

it('shows badges for possible improvements of a talent, and updates them after each change', async () => {
  const { player, server } = await game(open);
  const proxy = TalentProxy.re;
  // Returns the state of several paths in the order given, so one expectation can compare a whole
  // row of badges.
  const on = (...paths: string[]) => paths.map((path) => RPMgr.isShow(path));
  const waysOf = (id: number) =>
    on(
      Path.talentOnBattleLevelUpPath(id),
      Path.talentOnBattleStarPath(id),
      Path.talentOnBattleBaseSkillPath(id),
      Path.talentOnBattleTrainingPath(id),
    );
  await player.wait(1000);
  expect(waysOf(FIRST)).toEqual([true, true, true, true]);
  // Talents outside the battle team can gain stars, too.
  expect(waysOf(IDLE)).toEqual([false, true, false, false]);

  // One star and one training session use up what these two badges depend on. Level and skill
  // badges stay lit, which shows that the checks are independent.
  await proxy.sendTalentStarUp(FIRST);
  await proxy.sendTalentOnceTraining(FIRST);
  await player.wait(1000);
  expect(waysOf(FIRST)).toEqual([true, false, true, false]);

  // Both badges require a place in the battle team and further progress, so they start dark. The
  // next three requests supply the place, a star and 20 levels.
  expect(on(Path.talentOnBattleBasePotentialPath(ORANGE), Path.talentAureolePath(ORANGE))).toEqual([false, false]);
  await proxy.sendTalentOnBattle(ORANGE, true);
  await proxy.sendTalentStarUp(ORANGE);
  await proxy.sendTalentLevelUp(ORANGE, 20);
  await player.wait(1000);
  expect(on(Path.talentOnBattleBasePotentialPath(ORANGE), Path.talentAureolePath(ORANGE))).toEqual([true, true]);

  const me = player.record;
  if (!me) throw new Error('no player is logged in');
  expect(on(Path.talentRecruitPath(900002))).toEqual([false]);
  // Talent 900002 becomes recruitable through 100 pieces of item 910002 handed out by the server,
  // without a request from the player.
  server.give(me, [[910002, 100]]);
  await player.wait(1000);
  expect(on(Path.talentRecruitPath(900002))).toEqual([true]);
  await proxy.sendTalentActive(900002);
  await player.wait(1000);
  // The remaining fragments are enough for the new talent's first star.
  expect(on(Path.talentRecruitPath(900002), Path.talentOnBattleStarPath(900002))).toEqual([false, true]);
});

it('shows badges for the zodiac, the talent book, and team slots that a free talent could take', async () => {
  const { player } = await game(open);
  const proxy = TalentProxy.re;
  await player.wait(1000);
  const isFree = () => RPMgr.isShow(Path.talentFreeBasePath());
  const hasPages = (country: number) => RPMgr.isShow(Path.bookCountryTagPath(country));
  expect([isFree(), hasPages(1), hasPages(4), RPMgr.isShow(Path.zodiacItemPath(1))]).toEqual([true, true, true, true]);
  // The player could pay for the second zodiac sign, but it is locked.
  expect(RPMgr.isShow(Path.zodiacItemPath(2))).toBe(false);
  // After this loop nobody is left outside the team, so the free-slot badge must go out even if
  // slots are still empty.
  for (const talent of proxy.getTypeTalentInfoVOs1(false)) await proxy.sendTalentOnBattle(talent.talentRefId, true);
  await proxy.sendTalentBookLevelUp(FIRST);
  await player.wait(1000);
  // FIRST's entry was the reason for the badge of country 1, so one upgrade turns that off.
  // Country 4 serves as the control and stays lit.
  expect([isFree(), hasPages(1), hasPages(4)]).toEqual([false, false, true]);
});
