/** Tests of the temple (五路财神): players summon and upgrade gods, who strengthen talents (staff members) and shops. */
import { expect, it } from 'vitest';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { RPMgr } from '../../../framework/RPMgr';
import { BuildingProfit } from '../../../model/building/BuildingProfit';
import { FightUtil } from '../../../model/talent/FightUtil';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { TempleProxy } from '../../../model/temple/TempleProxy';
import { TempleRefMgr } from '../../../model/temple/TempleRefMgr';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { game } from '../../../testing/game';

/**
 * Plays the temple through a simulated game with a client and a server, and compares what the
 * screen shows with the state in the proxies. The tests cover the badge before the unlocking, one
 * full path of summoning, donating and raising the grade, the limits that the server enforces, and
 * the lookups in the reference tables. Some steps tap controls, while others call the proxy
 * directly to reach a state faster or to see the server's error code.
 */
const COIN = eItem.TempleCoin;
const TABLET = 200470;
const TALENT = 900001;
const god = (refId: number) => TempleProxy.re.getInfo(refId);

it('shows no badge before the player has unlocked the temple, even if they can afford a god', async () => {
  // One level below the 14 that the other tests use. The coins would pay for a god, so only the
  // locked temple can keep the badge away.
  const { player, server } = await game({ open: 'MainCityView', player: { level: 13 } });
  server.give(player.record, [[COIN, 100]]);
  await player.wait(600);
  expect(RPMgr.isShow(RPPathMgr.prePath(eFnId.Temple))).toBe(false);
  await player.leave();
});

it('increases the power of talents and the income of shops when the player summons a god', async () => {
  const { player, server } = await game({ open: 'TempleBuilding', player: { level: 14 } });
  const her = player.record;
  const power = () => FightUtil.getTalentPower(TALENT);
  // Returns the income as the client computes it, followed by the server's figure for the same
  // player.
  const income = () => [BuildingProfit.total(), server.income(her)];
  const [powerBefore, [incomeBefore]] = [power(), income()];

  await player.tap('imgBuild1');
  expect([player.screen, player.text('lbCost'), player.sees('lbLock')]).toEqual(['TempleMain', '20', true]);
  await player.tap('btnLock');
  // The price of 20 has been paid and 10 coins remain, so the player had 30.
  expect([god(1)?.unlock, player.owns(COIN), player.sees('boxLock')]).toEqual([true, 10, false]);
  expect([power() > powerBefore, power()]).toEqual([true, TalentProxy.re.getTalentPower(TALENT)]);
  // Comparing the pair with its own reverse passes only if both numbers are equal, that is, if
  // client and server agree on the income.
  expect(income()).toEqual([income()[1], income()[0]]);
  expect(income()[0]).toBeGreaterThan(incomeBefore);

  await player.tap('btnUp');
  expect([god(1)?.level, player.owns(COIN)]).toEqual([2, 8]);
  // Both tab pages have a button named btnUp. The tab must be changed first, so that the next tap
  // raises the grade instead of the level.
  await player.tap('btn2');
  await player.tap('btnUp');
  expect([god(1)?.stage, player.owns(TABLET)]).toEqual([2, 0]);
  // The player has no items left to improve the god's grade again. A dialog shows where to get more, and no request is
  // sent.
  await player.tap('btnUp');
  expect([player.screen, god(1)?.stage]).toEqual(['ItemInfoDialog', 2]);
});

it("limits a god's level by the god's grade, and lets the player summon some gods for free", async () => {
  // Without a god as argument, the screen shows the first one, which the calls below upgrade.
  const { player, server } = await game({
    open: 'TempleMain',
    args: undefined,
    player: { level: 14, items: { [COIN]: 9_000 } },
  });
  const her = player.record;
  await TempleProxy.re.send961(1);
  // Nine donations lead from level 1 to level 10, the limit of the first grade.
  for (let level = 1; level < 10; level++) await TempleProxy.re.send9603(1);
  await player.wait(300);
  expect([player.text('lbLevel'), player.sees('boxUp'), player.text('lbTip')]).toEqual([
    '10/10',
    false,
    '修缮五品可继续捐建',
  ]);
  // The button is hidden at the limit, so the request is sent directly to show that the server
  // refuses it too and leaves the level alone.
  await expect(TempleProxy.re.send9603(1)).rejects.toBe(9612);
  expect(god(1)?.level).toBe(10);

  // The second god depends on a condition, not on the many coins that the player holds.
  await expect(TempleProxy.re.send961(2)).rejects.toBe(9610);
  const path = RPPathMgr.p3(RPPathMgr.prePath(eFnId.Temple), 2, 'unlock');
  expect([god(2)?.conditionUnlock, RPMgr.isShow(path)]).toEqual([false, false]);
  server.give(her, [[eItem.RENOWN, 100_000]]);
  await player.wait(600);
  // Enough renown meets the condition. The badge on the unlock button must follow without any
  // action on the screen.
  expect([god(2)?.conditionUnlock, RPMgr.isShow(path)]).toEqual([true, true]);
  await TempleProxy.re.send961(2);
  expect(god(2)?.unlock).toBe(true);
});

it('returns the first and last level of a part of the temple, and the highest grade of a god', async () => {
  await game({ player: { level: 14 } });
  expect(TempleRefMgr.it.getprogNum(1, 2)).toEqual([11, 20]);
  // For a grade that doesn't exist, returns the highest grade.
  expect(TempleRefMgr.it.getStageRef(1, 99)?.stage).toBe(6);
});
