/** Tests of pets (灵宠). Client and server must calculate the same power for talents (staff members) who have pets. */
import { beforeEach, expect, it, vi } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { Player } from '../../../../sandbox/game/Player';
import { Hour } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import type { Box, List } from '../../../engine';
import { RPMgr } from '../../../framework/RPMgr';
import { PetProxy } from '../../../model/pet/PetProxy';
import { PetUtil } from '../../../model/pet/PetUtil';
import { FightUtil } from '../../../model/talent/FightUtil';
import { RPTalentPath } from '../../../model/talent/RPTalentPath';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import type { SelectTalentItem } from './item/SelectTalentItem';

/**
 * Plays through the life of pets against a sandbox server: assigning, training, resetting,
 * hatching, collecting and selling. The tests act through taps on screens or through requests of
 * `PetProxy`, then compare the client's state with expected values. `beforeEach` replaces the
 * shared player, server and record, so the tests don't build on each other. Within a test the
 * order of steps matters, because later numbers include the effects of earlier ones.
 */
const [FIRST, SECOND] = [900001, 900031];
const [CHICK, CAT, CRANE, KIRIN] = [610101, 610201, 610401, 610502];

let player: TestPlayer;
let server: GameServer;
let merchant: Player;

beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 8 } }));
  merchant = player.record;
});

/**
 * A function, because `beforeEach` starts another game for each test: `PetProxy.re` is read at the
 * time of the call, not once on loading.
 */
const pets = () => PetProxy.re;
/**
 * Finds the first pet of a kind. If the player has two of them, the second needs another lookup,
 * and a kind that the player lacks gives undefined despite the type.
 */
const one = (id: number) =>
  pets()
    .getAllPet()
    .find(({ itemRefId }) => itemRefId === id)!;
/**
 * Gives 0 for a talent without a pet, and undefined for a talent that the player doesn't have.
 */
const companion = (id: number) => TalentProxy.re.getTalentInfoVO(id)?.petUniqueId;
/**
 * Guards against a difference between the power that `FightUtil` calculates and the one that
 * `TalentProxy` reports. Call it after a step that changes a talent or its pet.
 */
const samePower = (id: number) => expect(FightUtil.getTalentPower(id)).toBe(TalentProxy.re.getTalentPower(id));

it('opens the tab with unassigned pets if no talent has a pet', async () => {
  await player.open('PetBag');
  // The first number proves the precondition, that no pet is assigned. The second value shows that
  // the list has entries all the same.
  expect([pets().getWearPet(true).length, player.find<List>('list').array.length > 0]).toEqual([0, true]);
});

it('moves a pet from one talent (staff member) to another, and removes it when that talent is reset', async () => {
  // Power without a pet, which the talent must have again after losing the crane.
  const power = FightUtil.getTalentPower(FIRST);
  await player.open('TalentBattleInfoDialog', [FIRST]);
  await player.tap('boxPet');
  // The strongest pet is first in the list.
  await player.tap('btnEquip');
  expect(companion(FIRST)).toBe(one(CRANE).uniqueId);
  expect(FightUtil.getTalentPower(FIRST)).toBeGreaterThan(power);
  samePower(FIRST);

  // The crane isn't taken from the first talent beforehand, so this one request must also clear
  // the old link.
  await pets().requestPetPutOnOrTakeOff(SECOND, one(CRANE).uniqueId, true);
  expect([companion(FIRST), companion(SECOND)]).toEqual([0, one(CRANE).uniqueId]);
  samePower(FIRST);
  samePower(SECOND);
  // Equality, not just a lower value: nothing of the pet's bonus may stay behind.
  expect(TalentProxy.re.getTalentInfoVO(FIRST)?.power).toBe(power);

  await TalentProxy.re.sendTalentLevelUp(SECOND, 3);
  await TalentProxy.re.sendTalentReset(SECOND);
  // The link is stored on both sides, in the talent and in the pet, and the reset must clear both.
  expect([companion(SECOND), one(CRANE).talentRefId]).toEqual([0, 0]);
  samePower(SECOND);
});

it('marks the talents who benefit from the skill of a pet', async () => {
  await player.open('SelectTalentDialog', [one(CRANE), null]);
  await player.tap('boxAll');
  const rows = player.find<Box>('boxRows').children as SelectTalentItem[];
  // This pet's skill only helps talents (staff members) who come from two of the game's countries.
  const helped = rows.flatMap(({ lblOwner, lbSkill }) => (lbSkill?.visible ? lblOwner.text : []));
  // Rows without a visible skill label add nothing to `helped`, so two names out of five rows also
  // prove that the other three have no mark.
  expect([helped, rows.length]).toEqual([['罗千帆', '陶小满'], 5]);
});

it("tells when a pet's skill improves, or why it doesn't help the talent who has the pet", async () => {
  const tips: string[] = [];
  // The order decides which tip comes first. In the second round the crane moves from `SECOND` to
  // `FIRST`, for whom the skill has no effect.
  for (const talent of [SECOND, FIRST]) {
    await pets().requestPetPutOnOrTakeOff(talent, one(CRANE).uniqueId, true);
    PetUtil.showPetDetailView(one(CRANE).uniqueId, true);
    await player.wait(100);
    tips.push(player.text('lbSkillTip'));
  }
  expect(tips).toEqual(['灵宠达到3星解锁下一级练技效果', '东离专属，练技效果未激活']);
});

it('gives back all items and used-up pets when a pet is reset', async () => {
  // Kept for the whole test: the checks below read new levels and stars from this same object, so
  // they rely on the client updating it in place.
  const cat = one(CAT);
  await pets().requestPetPutOnOrTakeOff(FIRST, cat.uniqueId, true);
  // `owns` is passed without its object and also receives the index from `map`, so it must work
  // without `this` and ignore further arguments.
  const before = [eItem.PetExp, eItem.PetInjectCost].map(player.owns);
  PetUtil.showPetDetailView(cat.uniqueId, true);
  await player.wait(100);
  await player.tap('btnUpgrade');
  await player.tap('btnInject');
  await player.tap('btnQuickInject');
  await player.wait(400);
  // One tap gave one level, and the quick injection used up the items that the single injection
  // had left.
  expect([cat.level, player.owns(eItem.PetInjectCost)]).toEqual([1, 0]);
  samePower(FIRST);
  await player.tap('btnBreak');
  await player.tap('btnBreakOne');
  // The star used up one of the two spare cats, so one idle cat is left while the trained one is
  // assigned.
  expect([cat.breakLevel, pets().getIdlePetNum(CAT), player.screen]).toEqual([1, 1, 'PetBreakSucView']);
  samePower(FIRST);
  await player.close();
  // On the tab page for stars, the close button first leads back to the levels.
  await player.close();
  expect([player.screen, player.sees('btnUpgrade')]).toEqual(['PetDetailView', true]);

  // Taken off first, so that the trained cat itself counts as idle at the end.
  await pets().requestPetPutOnOrTakeOff(FIRST, cat.uniqueId, false);
  PetUtil.showPetDetailView(cat.uniqueId);
  await player.wait(100);
  await player.tap('btnReset');
  await player.tap('btnConfirm');
  expect([eItem.PetExp, eItem.PetInjectCost].map(player.owns)).toEqual(before);
  // The three idle cats are the reset one, the spare that was left and the one returned for the
  // star.
  expect([pets().isIdlePet(cat), pets().getIdlePetNum(CAT)]).toEqual([true, 3]);
});

it('increases the injection level (附灵) if all attributes are at their limit and the pet has a high enough level', async () => {
  server.give(merchant, [
    [eItem.PetInjectCost, 100],
    [eItem.PetExp, 200],
  ]);
  const chick = one(CHICK);
  const hasBadge = async () => {
    // Gives the badge checks time to run before the result is read.
    await player.wait(1000);
    return RPMgr.isShow(RPPathMgr.p2(RPTalentPath.talentOnBattlePetPath(FIRST), 'Inject'));
  };
  await pets().requestPetPutOnOrTakeOff(FIRST, chick.uniqueId, true);
  // Ends when the attributes of `chick` are full, so it depends on each injection changing this
  // same object.
  while (!pets().isInjectNeedAttrFull(chick)) await pets().requestPetInject(chick.uniqueId, 10);
  // The attributes are full, but the pet's level is still too low. The same request succeeds
  // below, after two more levels.
  await expect(pets().requestPetInject(chick.uniqueId)).rejects.toBeTruthy();
  expect(await hasBadge()).toBe(false);
  await pets().requestPetLevelUp(chick.uniqueId, 2);
  expect(await hasBadge()).toBe(true);
  await pets().requestPetInject(chick.uniqueId);
  expect([chick.injectionInfo?.level, player.screen]).toEqual([1, 'PetInjectSucView']);
});

it('hatches one egg a day for free, then eggs for tickets, then for diamonds', async () => {
  // With this number, no pet of the best quality hatches. Such a pet would reset the counter on the screen.
  vi.spyOn(Math, 'random').mockReturnValue(0.1);
  await player.open('PetLotteryView');
  await player.tap('imgSkip');
  const known = pets().getAllPet().length;
  await player.tap('btnOne');
  // The free egg leaves the three tickets untouched. The next egg costs one and leaves two.
  expect([player.owns(eItem.PET_TICKET), player.screen]).toEqual([3, 'PetLotteryDetailDialog']);
  await player.close();
  await player.tap('btnOne');
  expect([player.owns(eItem.PET_TICKET), pets().getAllPet().length - known]).toEqual([2, 2]);
  await player.close();
  expect(player.text('txtLack')).toBe('48');
  // Read before the gift of 900, so the equal balance after the ten eggs means that they cost
  // exactly 900.
  const diamonds = player.owns(eItem.DIAMONDS);
  server.give(merchant, [[eItem.DIAMONDS, 900]]);
  await player.wait(100);
  await player.tap('btnTen');
  // Two single eggs and these ten make 12 new pets.
  expect([player.owns(eItem.DIAMONDS), pets().getAllPet().length - known]).toEqual([diamonds, 12]);
  await player.close();
  expect(player.sees('txtFreeOne')).toBe(false);
  server.ahead(24 * Hour);
  // The next heartbeat sets the client's clock to the server's time.
  await player.wait(60_000);
  // Other screens can open during the long wait, so they are closed until the hatching screen is
  // in front.
  while (player.screen !== 'PetLotteryView') await player.close();
  await pets().requestPetLotteryInfo();
  expect(player.sees('txtFreeOne')).toBe(true);
});

it('gives all talents (staff members) the bonus of a complete set of pets, and gives the reward for a pet once', async () => {
  // This talent has no pet, so a higher power later can only come from the bonus of the set.
  const power = FightUtil.getTalentPower(SECOND);
  server.give(merchant, [[610102, 1]]);
  await player.wait(100);
  await player.open('PetBookView');
  // The pet given above completes the set in the first row, whose id is 1 in the check below.
  await player.tap('btnActive', { row: 0 });
  expect([pets().getBookIsActive(1), FightUtil.getTalentPower(SECOND) > power]).toEqual([true, true]);
  samePower(SECOND);
  await expect(pets().requestPetActive(1)).rejects.toBeTruthy();
  await pets().requestPetGift(CHICK);
  await expect(pets().requestPetGift(CHICK)).rejects.toBeTruthy();
  // After another login, the bonus remains, and the reward still counts as claimed.
  const after = FightUtil.getTalentPower(SECOND);
  // Logging in again makes the client load its state anew, which shows that the bonus and the
  // claim were saved.
  await player.leave();
  await player.enter('tester');
  expect([FightUtil.getTalentPower(SECOND), pets().getPetIsGetActiveGift(CHICK)]).toEqual([after, true]);
});

it('shows a badge if there is a stronger pet for a talent (staff member), even right after pets are unlocked', async () => {
  const path = RPPathMgr.p2(RPTalentPath.talentOnBattlePetPath(FIRST), RPPathMgr.None);
  const isTold = async () => {
    await player.wait(1000);
    return RPMgr.isShow(path);
  };
  const before = await isTold();
  // Hides the badge by force. Otherwise the second check could pass with the old badge, even if
  // unlocking pets triggered nothing.
  RPMgr.hide(path, true);
  server.push(player.id, CmdCode.FuncOpenBc, { openTime: [{ refId: eFnId.pet, openTime: 1n }] });
  expect([before, await isTold()]).toEqual([true, true]);
  // With the strongest pet assigned, no other pet is an improvement and the badge must go.
  await pets().requestPetPutOnOrTakeOff(FIRST, one(CRANE).uniqueId, true);
  expect(await isTold()).toBe(false);
  // A second crane is just as strong, until it is injected.
  server.give(merchant, [
    [CRANE, 1],
    [eItem.PetInjectCost, 100],
  ]);
  expect(await isTold()).toBe(false);
  // Looks among the unassigned pets, because `one(CRANE)` could return the crane that the talent
  // already has.
  const [second] = pets()
    .getUnclaimedPetList()
    .filter(({ itemRefId }) => itemRefId === CRANE);
  // A single injection is enough to make this crane stronger than the assigned one.
  await pets().requestPetInject(second.uniqueId, 1);
  expect(await isTold()).toBe(true);
  await pets().requestPetPutOnOrTakeOff(FIRST, second.uniqueId, true);
  expect(await isTold()).toBe(false);
  server.give(merchant, [[610501, 1]]);
  expect(await isTold()).toBe(true);
});

it("sells only pets that aren't trained and aren't of the best quality", async () => {
  // This pet is untrained, so its quality is the reason for the refusal. The crane below is
  // refused for its training, which keeps the two rules apart.
  server.give(merchant, [[KIRIN, 1]]);
  // The gift must reach the client first, or `one(KIRIN)` finds nothing.
  await player.wait(100);
  await expect(pets().requestPetSale([one(KIRIN).uniqueId])).rejects.toBeTruthy();
  await pets().requestPetLevelUp(one(CRANE).uniqueId, 1);
  await expect(pets().requestPetSale([one(CRANE).uniqueId])).rejects.toBeTruthy();
  // Both starting values are read after the refused sales, so the differences at the end belong to
  // the cat alone: 80 silver more and one pet fewer.
  const silver = player.owns(eItem.GOLD);
  const known = pets().getAllPet().length;
  PetUtil.showPetDetailView(one(CAT).uniqueId);
  await player.wait(100);
  await player.tap('btnSell');
  await player.tap('btnConfirm');
  expect([player.owns(eItem.GOLD) - silver, known - pets().getAllPet().length]).toEqual([80, 1]);
});
