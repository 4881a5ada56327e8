import { expect, it } from 'vitest';
import { RPMgr } from '../../../framework/RPMgr';
import { RPTalentPath as Path } from '../../../model/talent/RPTalentPath';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { game } from '../../../testing/game';

const [FIRST, IDLE, ORANGE] = [900001, 900017, 900031];

/** Every function is open, as the table knows none. */
const open = { player: { level: 14, items: { 100005: 1e5 } }, tables: { FunctionOpenRef: [] } };

it('lights what each talent can grow in, and follows what she has and does', async () => {
  const { player, server } = await game(open);
  const proxy = TalentProxy.re;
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
  // Who stays at home may gain a star all the same.
  expect(waysOf(IDLE)).toEqual([false, true, false, false]);

  await proxy.sendTalentStarUp(FIRST);
  await proxy.sendTalentOnceTraining(FIRST);
  await player.wait(1000);
  expect(waysOf(FIRST)).toEqual([true, false, true, false]);

  expect(on(Path.talentOnBattleBasePotentialPath(ORANGE), Path.talentAureolePath(ORANGE))).toEqual([false, false]);
  await proxy.sendTalentOnBattle(ORANGE, true);
  await proxy.sendTalentStarUp(ORANGE);
  await proxy.sendTalentLevelUp(ORANGE, 20);
  await player.wait(1000);
  expect(on(Path.talentOnBattleBasePotentialPath(ORANGE), Path.talentAureolePath(ORANGE))).toEqual([true, true]);

  const me = player.record;
  if (!me) throw new Error('nobody plays');
  expect(on(Path.talentRecruitPath(900002))).toEqual([false]);
  server.give(me, [[910002, 100]]);
  await player.wait(1000);
  expect(on(Path.talentRecruitPath(900002))).toEqual([true]);
  await proxy.sendTalentActive(900002);
  await player.wait(1000);
  // What is left pays for her first star.
  expect(on(Path.talentRecruitPath(900002), Path.talentOnBattleStarPath(900002))).toEqual([false, true]);
});

it('shows free places only while somebody could take them, entries of the book, and the zodiac', async () => {
  const { player } = await game(open);
  const proxy = TalentProxy.re;
  await player.wait(1000);
  const isFree = () => RPMgr.isShow(Path.talentFreeBasePath());
  const hasPages = (country: number) => RPMgr.isShow(Path.bookCountryTagPath(country));
  expect([isFree(), hasPages(1), hasPages(4), RPMgr.isShow(Path.zodiacItemPath(1))]).toEqual([true, true, true, true]);
  // She could pay for the second sign, too, but it is locked.
  expect(RPMgr.isShow(Path.zodiacItemPath(2))).toBe(false);
  for (const talent of proxy.getTypeTalentInfoVOs1(false)) await proxy.sendTalentOnBattle(talent.talentRefId, true);
  await proxy.sendTalentBookLevelUp(FIRST);
  await player.wait(1000);
  expect([isFree(), hasPages(1), hasPages(4)]).toEqual([false, false, true]);
});
