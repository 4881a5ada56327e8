/**
 * Tests of vehicles (座驾), which players make, upgrade and give to talents (staff members). Client and server must
 * calculate the same power for talents who drive a vehicle.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { Player } from '../../../../sandbox/game/Player';
import { garageOf } from '../../../../sandbox/game/vehicles';
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import { Lang } from '../../../core/text/Lang';
import type { List, Node } from '../../../engine';
import { tap } from '../../../engine/testing/pointer';
import { BuildingUtil } from '../../../model/building/BuildingUtil';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { FightUtil } from '../../../model/talent/FightUtil';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { VehicleRefMgr } from '../../../model/vehicle/config/VehicleRefMgr';
import { VehicleProxy } from '../../../model/vehicle/VehicleProxy';
import type { Refinement } from '../../../model/vehicle/VehicleStrength';
import { VehicleUtil } from '../../../model/vehicle/VehicleUtil';
import { CmdVehicleRefinementAttrType } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import type { AttributeLine } from '../talent/item/TalentProShowItem';

/**
 * Plays the game through its screens and proxies against a test server. Before each test, a new
 * game starts on the main screen with a player of level 8, so no test depends on another.
 * `server.give` and `garageOf` change the player's record on the server directly, to reach states
 * that would take many steps of play. The tests then tap or send requests, and compare what the
 * screens show with what the proxies hold.
 */
const [FIRST, SECOND] = [900001, 900031];
const [BARROW, DONKEY, BEST] = [600101, 600102, 600401];

let player: TestPlayer;
let server: GameServer;
let merchant: Player;

beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 8, items: { [eItem.DOLLAR]: 5000 } } }));
  merchant = player.record;
});

/**
 * A function, because a constant would be read when the module loads, before `beforeEach` has
 * started the game.
 */
const vehicles = () => VehicleProxy.re;
/**
 * Searches again at each call, so a check after a request sees the present record. The garage has
 * one of this kind from the start, at level 9.
 */
const best = () =>
  vehicles()
    .getAllVehicle()
    .find(({ itemRefId }) => itemRefId === BEST)!;
/**
 * Gives 0 for a talent who drives nothing, and undefined for an unknown talent.
 */
const drives = (id: number) => TalentProxy.re.getTalentInfoVO(id)?.carUniqueId;
/**
 * Finds the attribute by its position, the third in the list, so the talent's dialog has to be
 * open.
 */
const shownAttack = () => (player.find<List>('listAttr').array[2] as AttributeLine).value;
/**
 * The two sources of a talent's power have to agree exactly, without a tolerance.
 */
const samePower = (id: number) => expect(FightUtil.getTalentPower(id)).toBe(TalentProxy.re.getTalentPower(id));

it('lets the player give a vehicle to a talent (staff member), move it to another talent, and take it away', async () => {
  const power = FightUtil.getTalentPower(FIRST);
  await player.open('TalentBattleInfoDialog', [FIRST]);
  const attack = shownAttack();
  await player.tap('boxVehicle');
  // The strongest vehicle is at the top of the list.
  await player.tap('btnEquip');
  expect(shownAttack()).not.toBe(attack);
  expect([drives(FIRST), player.text('lbLevel')]).toEqual([best().uniqueId, 'Lv.9']);
  expect(FightUtil.getTalentPower(FIRST)).toBeGreaterThan(power);
  samePower(FIRST);

  await player.open('TalentBattleInfoDialog', [SECOND]);
  await player.tap('boxVehicle');
  await player.tap('imgCheck');
  // Vehicles of other talents are at the end of the list. The player has to confirm the choice of such a vehicle.
  tap((player.find('boxRows') as Node).children.at(-1) as Node);
  await player.wait(400);
  await player.tap('btnConfirm');
  // A move changes three records: the old driver has no vehicle, the new driver has the vehicle's
  // id, and the vehicle names the new driver.
  expect([drives(FIRST), drives(SECOND), best().talentRefId]).toEqual([0, best().uniqueId, SECOND]);
  samePower(FIRST);
  samePower(SECOND);

  const strong = FightUtil.getTalentPower(SECOND);
  // After leaving and entering again, the driver and the power must be the same, which shows that
  // the move was saved and not just displayed.
  await player.leave();
  await player.enter('tester');
  expect([best().talentRefId, FightUtil.getTalentPower(SECOND)]).toEqual([SECOND, strong]);

  VehicleUtil.showVehicleDetailView(best().uniqueId);
  await player.wait(100);
  await player.tap('btnTakeOff');
  expect([drives(SECOND), best().talentRefId]).toEqual([0, 0]);
  expect(player.screen).not.toBe('VehicleDetailView');
});

it('upgrades a vehicle by as many levels as the player can afford, and gives back the spent items after a reset', async () => {
  VehicleUtil.showVehicleDetailView(best().uniqueId);
  await player.wait(100);
  // The price is read from the screen before the tap, and must be exactly what the step from level
  // 9 to level 10 takes.
  const [before, price] = [player.owns(eItem.ALUMINIUM), Number(player.text('labCurNum'))];
  await player.tap('btnEnhance');
  expect([best().level, before - player.owns(eItem.ALUMINIUM)]).toEqual([10, price]);
  // With this box ticked, one tap buys up to ten levels. From level 10 the full ten would end at
  // 20, so a result between 12 and 19 shows that the aluminium ran out first. The last check
  // confirms that no further level can be paid for.
  await player.tap('checkTen');
  await player.wait(400);
  await player.tap('btnEnhance');
  const level = best().level;
  expect(level).toBeGreaterThan(11);
  expect(level).toBeLessThan(20);
  expect(VehicleUtil.isAluminiumEnough(BEST, level)).toBe(false);

  // The refund counts from level 0. It includes the nine levels that the vehicle had at the start,
  // not just those bought in this test.
  const spent = VehicleUtil.getEnhanceCost(BEST, 0, level)[0].count;
  const left = player.owns(eItem.ALUMINIUM);
  await player.tap('btnReset');
  await player.tap('btnConfirm');
  expect([best().level, player.owns(eItem.ALUMINIUM) - left]).toEqual([0, spent]);
});

it('makes a better vehicle from the two with the lowest levels, and gives back the items spent on their upgrades', async () => {
  server.give(merchant, [[BARROW, 2]]);
  // Gives the new barrows time to reach the client's proxy, which the next line reads.
  await player.wait(100);
  const [raised] = vehicles()
    .getAllVehicle()
    .filter(({ itemRefId }) => itemRefId === BARROW);
  await vehicles().requestVehicleLevelUp(raised.uniqueId, 3);
  await vehicles().requestVehicleCompose(DONKEY, 1);
  // The two barrows with the lowest levels are used up and the raised one is still there, so the
  // garage must have held a third from the start.
  expect([vehicles().getIdleVehicleNum(DONKEY), vehicles().getVehicleInfoByUniqueId(raised.uniqueId)?.level]).toEqual([
    1, 3,
  ]);
  server.give(merchant, [[BARROW, 1]]);
  await player.wait(100);
  const before = player.owns(eItem.ALUMINIUM);
  const shown = vi.spyOn(vehicles(), 'showVehicleReward');
  // The donkey comes first because it is material for the second kind: two barrows make one
  // donkey, which joins the one made above, and both go into a 600103. No idle donkey is left, and
  // the reward shown lists the final vehicle alone.
  await vehicles().requestVehicleQuickCompose([DONKEY, 600103]);
  expect(shown.mock.lastCall?.[0].map(({ itemRefId }) => itemRefId)).toEqual([600103]);
  expect([vehicles().getIdleVehicleNum(DONKEY), vehicles().getIdleVehicleNum(600103)]).toEqual([0, 1]);
  // The raised barrow is now one of the last two, so it is used up, and the aluminium for its
  // levels 0 to 3 comes back.
  expect(player.owns(eItem.ALUMINIUM) - before).toBe(VehicleUtil.getEnhanceCost(BARROW, 0, 3)[0].count);
});

it('uses vehicles without refits as material first, and keeps a refitted one', async () => {
  server.give(merchant, [[BARROW, 2]]);
  const [refitted] = garageOf(server, merchant).vehicles.filter(({ itemRefId }) => itemRefId === BARROW);
  // Written straight into the server's record, which skips the level and the items that a refit
  // asks for.
  refitted.refinementVO = [{ attr: CmdVehicleRefinementAttrType.ATK, value: 90, lock: false }];
  await vehicles().requestVehicleCompose(DONKEY, 1);
  expect(vehicles().getVehicleInfoByUniqueId(refitted.uniqueId)).toBeTruthy();
});

it('saves a confirmed refit, and lets the player activate an echo when all inscriptions have the required grade', async () => {
  const { uniqueId } = best();
  server.give(merchant, [
    [eItem.RefitItem, 50],
    [eItem.EPIGRAPH, 500],
  ]);
  // The talent has to drive the vehicle, or refits and echoes would not change the talent's power,
  // and the comparisons below would prove nothing.
  await vehicles().requestVehiclePutOnOrTakeOff(FIRST, uniqueId, true);
  await vehicles().requestVehicleLevelUp(uniqueId, 10);
  await vehicles().requestVehicleRefinementRandom(uniqueId, 10);
  // A random refit gives a temporary result; the confirmation moves it into `refinementVO`.
  await vehicles().requestVehicleRefinementConfirm(uniqueId);
  expect(best().refinementVO.map(({ value }) => value > 0)).toEqual([true, true, true]);
  samePower(FIRST);
  for (const { partId } of best().inscriptions) {
    for (let step = 0; step < 5; step++) {
      // Checked before each of the five steps of each part, so the echo may become available only
      // after the last step of the last part.
      expect(VehicleUtil.canActiveEcho(uniqueId)).toBe(false);
      // The request names the level to reach, and it has to be the next one. The present id is
      // therefore read again before each step and raised by one.
      const refId = vehicles().getVehicleTypeInscription(best(), partId);
      await vehicles().requestVehicleInscriptionLevelUp(uniqueId, partId, refId + 1);
    }
  }
  expect(VehicleUtil.canActiveEcho(uniqueId)).toBe(true);
  await vehicles().requestVehicleInscriptionEffectLevelUp(uniqueId);
  // Activation uses up the chance: the echo is at level 1, and cannot be raised again with the
  // same inscriptions.
  expect([best().inscriptionEffectLevel, VehicleUtil.canActiveEcho(uniqueId)]).toEqual([1, false]);
  samePower(FIRST);
});

// The table holds functions, because it is built before `beforeEach` has started the game. Level
// 81 tests the limit, and level 60 a price that is too high.
it.each<[refusal: string, ask: () => Promise<unknown>]>([
  ['to sell a vehicle that a talent drives', () => vehicles().requestVehicleSale([best().uniqueId])],
  ['to upgrade a vehicle that the player does not own', () => vehicles().requestVehicleLevelUp(99, 1)],
  ['a level above the limit', () => vehicles().requestVehicleLevelUp(best().uniqueId, 81)],
  ['a level that the player cannot pay for', () => vehicles().requestVehicleLevelUp(best().uniqueId, 60)],
  ['to reset a vehicle that a talent drives', () => vehicles().requestVehicleReset(best().uniqueId)],
  ['a refit at a level that is too low', () => vehicles().requestVehicleRefinementRandom(best().uniqueId, 1)],
  ['production without material', () => vehicles().requestVehicleCompose(600602, 1)],
  [
    'an inscription that is not the next one',
    () => vehicles().requestVehicleInscriptionLevelUp(best().uniqueId, 1, 1020),
  ],
])('refuses %s, and takes no items', async (_, ask) => {
  // The sale and the reset are refused because the vehicle has a driver, so all cases start with
  // one.
  await vehicles().requestVehiclePutOnOrTakeOff(FIRST, best().uniqueId, true);
  const before = [player.owns(eItem.ALUMINIUM), vehicles().getAllVehicle().length, best().level];
  await expect(ask()).rejects.toBeTruthy();
  // The request must fail without a trace: the aluminium, the number of vehicles and the level
  // stay the same, and the player is told with a tip.
  expect([player.owns(eItem.ALUMINIUM), vehicles().getAllVehicle().length, best().level]).toEqual(before);
  expect(player.tip()).toBeTruthy();
});

it('does not let the player buy a vehicle when the garage is full', async () => {
  server.give(merchant, [
    [BARROW, 46],
    [eItem.GOLD, 5000],
  ]);
  await ShopProxy.re.requestShopInfo(eShopId.VehicleShop);
  // The purchase is not awaited. The wait gives the answer time to change the garage or to show a
  // tip.
  const buy = async () => {
    ShopProxy.re.requestShopPurchaseItem(eShopId.VehicleShop, 5001);
    await player.wait(100);
    return [vehicles().getAllVehicle().length, player.tip()];
  };
  // The 46 barrows join the four vehicles of the start and fill all 50 places, so the purchase
  // adds nothing.
  expect(await buy()).toEqual([50, '车库已满，请先出售或制造']);
  // An idle vehicle is sold, since one with a driver would be refused. That leaves 49, and the
  // next purchase brings the garage back to 50.
  await vehicles().requestVehicleSale([vehicles().getAllIdleVehicle()[0].uniqueId]);
  expect((await buy())[0]).toBe(50);
});

it('offers as many refits as the player can afford, and updates the price when refit items are used or received', async () => {
  await vehicles().requestVehicleLevelUp(best().uniqueId, 10);
  await player.open('VehicleRefitView', [VehicleRefMgr.it.getVehicleRefById(BEST), best()]);
  await player.tap('boxTen');
  const owned = player.owns(eItem.RefitItem);
  // The player has fewer than nine refit items, so the screen must offer that number and not ten.
  // If it is 5, the label reads 5, then 4 after the refit below, and 6 after the gift of two.
  expect([owned < 9, player.text('lbCost4')]).toEqual([true, String(owned)]);
  await player.tap('btnRefinement');
  await player.wait(1000);
  expect(player.text('lbCost4')).toBe(String(owned - 1));
  server.give(merchant, [[eItem.RefitItem, 2]]);
  await player.wait(100);
  expect(player.text('lbCost4')).toBe(String(owned + 1));
});

it('asks before a better result of a refit is replaced, and locks at most two attributes', async () => {
  server.give(merchant, [[eItem.RefitItem, 50]]);
  await vehicles().requestVehicleLevelUp(best().uniqueId, 10);
  await player.open('VehicleRefitView', [VehicleRefMgr.it.getVehicleRefById(BEST), best()]);
  const tellIncome = vi.spyOn(BuildingUtil, 'showMakeMoneySpeedUpper');
  await player.tap('btnRefinement');
  // The first tap leaves an unconfirmed result, so the second has to open the dialog instead of
  // replacing it. Nothing is saved yet, and the change of income must not be shown.
  await player.tap('btnRefinement');
  expect([player.screen, tellIncome.mock.calls]).toEqual(['VehicleRefinementDialog', []]);
  const power = () => VehicleUtil.getVehiclePower(BEST, best());
  const [before, promised] = [power(), player.text('lbPower')];
  await player.tap('btnConfirm');
  // The dialog's promise must equal the increase that the confirmation really brings.
  expect(promised).toBe(`+${power() - before}`);
  expect(tellIncome).toHaveBeenCalledTimes(1);
  expect([best().refinementVO.length, best().refinementTemporaryVO.length]).toEqual([3, 0]);
  await player.tap('imgLock1');
  await player.tap('imgLock2');
  // Two attributes are locked already, so the third tap brings a tip and the number of locks stays
  // at two.
  await player.tap('imgLock3');
  expect([player.tip(), best().refinementVO.filter(({ lock }) => lock).length]).toEqual([
    '最多可锁定2种属性进行洗炼',
    2,
  ]);
});

it('refuses further refits when all attributes have the best result', async () => {
  const vehicle = garageOf(server, merchant).vehicles.find(({ itemRefId }) => itemRefId === BEST)!;
  vehicle.refinementVO = [1, 2, 3].map((attr) => ({ attr, value: 150, lock: false }));
  server.give(merchant, [[eItem.RefitItem, 50]]);
  // The record was changed on the server behind the client's back; entering again loads it.
  await player.leave();
  await player.enter('tester');
  await vehicles().requestVehicleLevelUp(best().uniqueId, 10);
  await player.open('VehicleRefitView', [VehicleRefMgr.it.getVehicleRefById(BEST), best()]);
  const owned = player.owns(eItem.RefitItem);
  await player.tap('btnRefinement');
  // The refusal has to come before payment: no refit item is spent.
  expect([owned - player.owns(eItem.RefitItem), player.tip()]).toEqual([0, Lang.y100]);
});

it('keeps the old value of an attribute if the player locks it after the refit', async () => {
  const { uniqueId } = best();
  const { ATK } = CmdVehicleRefinementAttrType;
  const attack = (refits: readonly Refinement[]) => refits.find(({ attr }) => attr === ATK)?.value;
  server.give(merchant, [[eItem.RefitItem, 50]]);
  await vehicles().requestVehicleLevelUp(uniqueId, 10);
  await vehicles().requestVehicleRefinementRandom(uniqueId, 1);
  await vehicles().requestVehicleRefinementConfirm(uniqueId);
  const kept = attack(best().refinementVO);
  // Fixes the second roll near the top of its range. The check after it makes sure that the new
  // value differs from the saved one, as equal values would hide a lock that does nothing.
  vi.spyOn(Math, 'random').mockReturnValue(0.999);
  await vehicles().requestVehicleRefinementRandom(uniqueId, 1);
  expect(attack(best().refinementTemporaryVO)).not.toBe(kept);
  await player.open('VehicleRefitView', [VehicleRefMgr.it.getVehicleRefById(BEST), best()]);
  await player.tap('imgLock2');
  expect(player.text('lbNewAtk')).toBe(player.text('lbAtk'));
  await player.tap('btnconfirm');
  // The confirmation saves the old attack value instead of the rolled one, and leaves no temporary
  // result.
  expect([attack(best().refinementVO), best().refinementTemporaryVO]).toEqual([kept, []]);
});

it('offers a higher VIP level for more space in the garage, unless the player has the highest', async () => {
  await player.open('VehicleGarageView');
  await player.tap('btnAddCapacity');
  // The name of the screen is kept now, because the same button is tapped again below with the
  // highest VIP level, where a tip must appear and the garage stay open.
  const offer = player.screen;
  await player.close();
  server.give(merchant, [[eItem.VIP_EXP, 1e7]]);
  await player.wait(500);
  await player.open('VehicleGarageView');
  await player.tap('btnAddCapacity');
  expect([offer, player.screen, player.tip()]).toEqual(['CommonAlertDialog', 'VehicleGarageView', Lang.p741]);
});

it('opens the garage on the tab that has vehicles, and explains why the other tab is empty', async () => {
  await player.open('VehicleGarageView');
  const list = player.find('list') as Node;
  expect([list.visible, (player.find('imgEmpty') as Node).visible]).toEqual([true, false]);
  await player.tap('btnBattle');
  // The message for the empty tab has to say that the vehicles are idle.
  expect(player.text('lbEmptyTips')).toContain('闲着');
});

it('makes several kinds of vehicles at once for the planned price', async () => {
  const [CHAIR, OX] = [600201, 600202];
  server.give(merchant, [
    [600103, 8],
    [eItem.DOLLAR, 5000],
  ]);
  await player.wait(100);
  await player.open('VehicleProduceView', 'VehicleGarageView');
  await player.tap('btnQuick');
  // The numbers 0 and 1 are positions in the list of kinds, not numbers of stars.
  for (const quality of [0, 1]) await player.choose('listKinds', quality);
  const [price, coins] = [Number(player.text('txtCost')), player.owns(eItem.DOLLAR)];
  await player.tap('btnProduce');
  // The amount spent may be a little below the planned price: for a price of 1000, anything above
  // 940 passes.
  expect(coins - player.owns(eItem.DOLLAR)).toBeGreaterThan(price - 60);
  expect([vehicles().getIdleVehicleNum(CHAIR), vehicles().getIdleVehicleNum(OX)]).toEqual([1, 2]);
});

it('keeps the chosen vehicle, and how many to make, when the player gets other items', async () => {
  const OX = 600202;
  server.give(merchant, [
    [600103, 8],
    [600201, 8],
    [eItem.DOLLAR, 5000],
  ]);
  await player.wait(100);
  await player.open('VehicleProduceView', 'VehicleGarageView');
  // The list of kinds to make lacks the first kind of the config, so a kind at index 4 there is in
  // row 3 here.
  const row = VehicleRefMgr.it.getAllRefs().findIndex(({ id }) => id === OX) - 1;
  await player.choose('list', row);
  await player.tap('btnDec');
  const before = vehicles().getIdleVehicleNum(OX);
  // Diamonds are no material for the vehicle. Their arrival must not reset the chosen row or the
  // reduced number.
  server.give(merchant, [[eItem.DIAMONDS, 1]]);
  await player.wait(100);
  await player.tap('btnProduce');
  // The player could make four vehicles, and has reduced the number by one.
  expect(vehicles().getIdleVehicleNum(OX) - before).toBe(3);
});
