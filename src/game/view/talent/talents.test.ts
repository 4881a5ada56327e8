/** Tests for talents (staff members): levels, skills, resets and the battle team. */
import { beforeEach, expect, it, vi } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { Player } from '../../../../sandbox/game/Player';
import { PlayerLevelRefMgr } from '../../../core/config/PlayerLevelRefMgr';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { tap } from '../../../engine/testing/pointer';
import { EventCenter } from '../../../framework/EventCenter';
import { EffectHelper } from '../../../mg/effect/EffectHelper';
import { MainLineAutoFightMgr } from '../../../model/mainline/MainLineAutoFightMgr';
import { FightUtil } from '../../../model/talent/FightUtil';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { TalentUtil } from '../../../model/talent/TalentUtil';
import { rowOf } from '../../../testing/controls';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import type { TalentProShowItem } from './item/TalentProShowItem';

/**
 * Operates the talent screens like a player and compares the result with the client's data and the
 * server's. Each test starts with a new level 8 player who has 5000 silver, with `FIRST` in the
 * battle team and `SECOND` outside it. State is changed in three ways: by taps, by requests
 * through `TalentProxy`, and directly on the server through `merchant`. The short waits between
 * steps let messages and delayed reactions arrive before the next check.
 */
const [FIRST, SECOND] = [900001, 900031];

let player: TestPlayer;
let server: GameServer;
let merchant: Player;

beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 8, items: { [eItem.GOLD]: 5000 } } }));
  // The server's record of the player. `server.give` and `server.take` work on it without
  // involving a screen.
  merchant = player.record;
});

const talent = (id: number) => TalentProxy.re.getTalentInfoVO(id);
/** Checks that client and server calculate the same power for a talent. */
const samePower = (id: number) => expect(FightUtil.getTalentPower(id)).toBe(TalentProxy.re.getTalentPower(id));

it('upgrades a talent by as many levels as the player can afford, for the price on the button', async () => {
  await player.open('TalentBattleInfoDialog', [SECOND]);
  await player.tap('boxTen');
  // All three values have to be read before the tap, which changes them.
  const [before, price, power] = [
    player.owns(eItem.GOLD),
    Number(player.text('labCurNum')),
    FightUtil.getTalentPower(SECOND),
  ];
  await player.tap('btnLevelUp');
  // Ten levels on top of level 1 make 11.
  expect([talent(SECOND)?.level, before - player.owns(eItem.GOLD)]).toEqual([11, price]);
  expect(FightUtil.getTalentPower(SECOND)).toBeGreaterThan(power);
  samePower(SECOND);
  // Leaves the player just enough silver (`eItem.GOLD`) for three of the next ten levels.
  server.take(merchant, [[eItem.GOLD, player.owns(eItem.GOLD) - (110 + 120 + 130)]]);
  // Lets the client learn how much silver is left before the next tap.
  await player.wait(400);
  await player.tap('btnLevelUp');
  // The three levels cost 110 + 120 + 130 = 360 silver, which leaves 0. A purchase of ten levels
  // thus stops at the last affordable one and isn't refused as a whole.
  expect([talent(SECOND)?.level, player.owns(eItem.GOLD)]).toEqual([14, 0]);
});

it('lets increased attributes sparkle, but none after switching to another talent', async () => {
  const sparks = vi.spyOn(EffectHelper, 'playOnceAtlas');
  await player.open('TalentBattleInfoDialog', [SECOND]);
  await player.tap('btnLevelUp');
  const risen = sparks.mock.calls.map(([, row]) => (row as TalentProShowItem).lbName.text);
  // The set drops repeated names but keeps the order in which they first appeared, so this also
  // checks the order of the rows.
  expect([...new Set(risen)]).toEqual(['武力', '体力']);
  // Forgets the calls caused by the upgrade, so that the last check sees only those caused by the
  // switch.
  sparks.mockClear();
  await player.tap('imgRightArrow');
  expect(sparks).not.toHaveBeenCalled();
});

it('closes the dialog about a new talent by itself during automatic play, even after a tap', async () => {
  // Makes the dialog believe that automatic play is running, without starting a fight.
  vi.spyOn(MainLineAutoFightMgr.it, 'checkAutoClose').mockReturnValue(true);
  await player.open('TalentGetDialog', [SECOND, 'MainlineProxy']);
  tap(player.find('imgTalent'));
  await player.wait(1500);
  expect(player.screen).toBe('MainCityView');
});

it("shows the price 0 if the talent can't gain levels at present", async () => {
  // With plenty of silver, only the level limit can be the reason for a price of 0.
  server.give(merchant, [[eItem.GOLD, 1e6]]);
  // Raises the talent to the limit for player level 8, which is the level set in `beforeEach`.
  await TalentProxy.re.sendTalentLevelUp(SECOND, PlayerLevelRefMgr.it.getPlayerLevelRefById(8)?.maxTalentLevel ?? 0);
  await player.open('TalentBattleInfoDialog', [SECOND]);
  await player.tap('boxTen');
  expect(player.text('labCurNum')).toBe('0');
});

it('calls a talent at the highest level finished, and announces no higher limit to the player', async () => {
  // Replaces the player from `beforeEach`, whose level could limit the talent before its own
  // highest level does. `server` and `merchant` still belong to the earlier game and must not be
  // used in this test.
  ({ player } = await game({ open: 'MainCityView', player: { level: 20, items: { [eItem.GOLD]: 1e6 } } }));
  await TalentProxy.re.sendTalentLevelUp(SECOND, talent(SECOND)?.ref.maxLevel ?? 0);
  await player.open('TalentBattleInfoDialog', [SECOND]);
  await player.tap('btnLevelUp');
  expect(player.tip()).toBe(Lang.p764);
  const limits = PlayerLevelRefMgr.it.getPlayerLevelRefList().map(({ maxTalentLevel }) => maxTalentLevel);
  // If some player level allowed more than the talent's own maximum, the game could announce a
  // limit that this talent can't reach.
  expect(Math.max(...limits)).toBe(talent(SECOND)?.ref.maxLevel);
});

it('adds talents to the battle team and removes them, but keeps the last one in the team', async () => {
  await player.open('TalentInfoView');
  await player.open('TalentBattleInfoDialog', [SECOND]);
  await player.tap('btnOnBattle');
  // The dialog closes after the tap, which brings back the screen opened before it.
  expect([talent(SECOND)?.onBattle, player.screen, player.text('lbBattle')]).toEqual([true, 'TalentInfoView', '2/5']);
  // The order matters: once `SECOND` has left, `FIRST` is the last member, and the attempt to
  // remove it has to fail.
  for (const id of [SECOND, FIRST]) {
    await player.open('TalentBattleInfoDialog', [id]);
    await player.tap('btnUnBattle');
  }
  expect([talent(SECOND)?.onBattle, talent(FIRST)?.onBattle]).toEqual([false, true]);
  // With only one talent in the battle team, the screen shows no arrow to another talent.
  const hasArrow = player.sees('imgRightArrow');
  await player.open('TalentBattleInfoDialog', [SECOND]);
  // The first value was read in the dialog about `FIRST`, which stays open because the removal was
  // refused. The second one belongs to a talent outside the team.
  expect([hasArrow, player.sees('imgRightArrow')]).toEqual([false, true]);
});

it('offers free talents for an empty slot, and ignores the second half of a double tap', async () => {
  await player.open('TalentInfoView');
  // Rows count from 0, so this is the second place. It is empty because only `FIRST` is in the
  // team.
  const place = rowOf(player.find('listBattle'), 1)!;
  const offers = () => player.sees('btnBattle', { list: 'listFree', row: 0 });
  tap(place);
  await player.wait(100);
  // Comes 100 ms after the first tap and has to be ignored; otherwise it would close the list
  // again. The tap 300 ms later counts as a new one and does close it.
  tap(place);
  await player.wait(300);
  const isOffered = offers();
  tap(place);
  await player.wait(100);
  expect([isOffered, offers()]).toEqual([true, false]);
});

it("adds only one talent at a double tap, and doesn't open the details of another", async () => {
  await player.open('TalentInfoView');
  tap(rowOf(player.find('listBattle'), 1)!);
  await player.wait(300);
  // Looked up only once, so that both taps go to the same button even if the list changes after
  // the first.
  const button = player.find('btnBattle', { list: 'listFree', row: 0 });
  for (let taps = 0; taps < 2; taps++) {
    tap(button);
    await player.wait(100);
  }
  await player.wait(300);
  // If the second tap counted, the team would show 3/5 or another screen would be open.
  expect([player.screen, player.text('lbBattle')]).toEqual(['TalentInfoView', '2/5']);
});

it('raises skills, and returns exactly the listed items when the talent is reset', async () => {
  await player.open('TalentBattleInfoDialog', [SECOND]);
  await player.tap('btnLevelUp');
  await TalentProxy.re.sendTalentSkillLevelUp(
    SECOND,
    talent(SECOND) ? TalentUtil.getTalentSkill(SECOND)[0].typeSkill : 0,
  );
  samePower(SECOND);
  const listed = TalentUtil.getRebuildReward(SECOND).map(({ itemRefId, count }) => [itemRefId, count]);
  // The stock is recorded before the reset, so that the difference afterwards is exactly what the
  // reset returned.
  const before = listed.map(([id]) => player.owns(id));
  // Without this check, an empty list would let the comparison below pass without comparing
  // anything.
  expect(listed.length).toBe(2);
  await player.tap('boxRebuild');
  await player.tap('btnSuc');
  expect(listed.map(([id], index) => player.owns(id) - before[index])).toEqual(listed.map(([, count]) => count));
  // Back at level 1, nothing is left that another reset could return.
  expect([talent(SECOND)?.level, TalentUtil.getRebuildReward(SECOND)]).toEqual([1, []]);
  samePower(SECOND);
});

it('keeps levels and power after a logout and a new login', async () => {
  await TalentProxy.re.sendTalentLevelUp(FIRST, 6);
  const power = FightUtil.getTotalTalentPower();
  await player.leave();
  await player.enter('tester');
  expect([talent(FIRST)?.level, FightUtil.getTotalTalentPower()]).toEqual([6, power]);
  // The power is checked twice after the login: as the client calculates it, and as the server
  // reported it.
  expect(TalentProxy.re.serverTotalPower).toBe(power);
});

it.each([
  ['TalentTrainingDialog', SECOND],
  ['TalentFurtherDialog', SECOND],
] as const)('lets the player log out while %s is open', async (screen, id) => {
  await player.open('TalentBattleInfoDialog', [id]);
  await player.open(screen, [id]);
  // There is no assertion after this. The test passes if neither the logout nor anything that
  // still runs in the following 400 ms throws an error.
  await player.leave();
  await player.wait(400);
});

it('hides the list of free talents once all are in the battle team', async () => {
  await player.open('TalentInfoView');
  for (const { talentRefId, onBattle } of TalentProxy.re.talentInfoVOs)
    if (!onBattle) await TalentProxy.re.sendTalentOnBattle(talentRefId, true);
  await player.wait(400);
  // Announces a change to the open screen, which then has to notice that no free talent is left.
  EventCenter.eventAll(NotifyName.TALENT_ORDER_UPGRADE);
  await player.wait(400);
  expect(player.sees('listFree')).toBe(false);
});
