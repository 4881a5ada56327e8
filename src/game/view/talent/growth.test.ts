/** Tests the ways to strengthen talents (staff members): medicines, potential, aureoles, bonds and the talent book. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { Player } from '../../../../sandbox/game/Player';
import { eAttributeType } from '../../../core/defs/eAttributeType';
import { FightUtil } from '../../../model/talent/FightUtil';
import { TalentBookMgr } from '../../../model/talent/TalentBookMgr';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Each test plays through the real screens against a sandbox server: it gives or takes items,
 * opens a dialog, taps buttons, and then compares the client's model and the texts with fixed
 * numbers. Before each test a new game starts, so the amounts in one test don't depend on another.
 * `player` is the client side, while `merchant` is the same player's record, which `server` needs
 * to change belongings. Most expected values follow from what the new game contains.
 */
const [GREEN, ORANGE] = [900001, 900031];
const { operate, minAtk } = eAttributeType;
const [OPERATE_DOSE, ATTACK_DOSE, STAR_SAND, LAMP, TOKEN] = [200301, 200302, 200121, 200122, 910031];

let player: TestPlayer;
let server: GameServer;
let merchant: Player;

beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 14, items: { 100005: 90_000 } } }));
  merchant = player.record;
});

const talent = (id = ORANGE) => TalentProxy.re.getTalentInfoVO(id);
/**
 * Two sources give the power of a talent, `FightUtil` and `TalentProxy`. They must agree after
 * every kind of upgrade, so a new bonus that reaches just one of them fails here.
 */
const samePower = (id = ORANGE) => expect(FightUtil.getTalentPower(id)).toBe(TalentProxy.re.getTalentPower(id));

it('trains a talent with one medicine, with several, and with all that the limits allow', async () => {
  await player.open('TalentTrainingDialog', [ORANGE]);
  await player.tap('btnUse');
  expect(player.screen).toBe('ItemTrainingUseDialog');
  await player.tap('btnUse');
  // The second tap confirms the dialog and uses up the whole stock: two doses at +2 each make 4.
  expect([talent()?.getValueOfAttr(operate), player.owns(OPERATE_DOSE)]).toEqual([4, 0]);
  // The player has no more medicine for the first attribute, so the screen selects the second one.
  expect(player.text('lbName', { row: 0 })).toBe('舒筋散');
  // Leaves a single dose of this medicine. One tap then uses it directly, whereas the two doses
  // above led to a dialog first.
  server.take(merchant, [[ATTACK_DOSE, 1]]);
  await player.wait(100);
  await player.tap('btnUse');
  expect([talent()?.getValueOfAttr(minAtk), player.owns(ATTACK_DOSE)]).toEqual([2, 0]);
  await player.tap('btnOnce');
  // `btnOnce` trains the other attributes in one go. The values 4 and 2 from above don't change,
  // because those two medicines have run out.
  expect([1, 2, 3, 4, 5].map((type) => talent()?.getValueOfAttr(type))).toEqual([4, 2, 4, 20, 20]);
  samePower();
  await player.wait(3000);
  await player.tap('btnOnce');
  expect(player.tip()).toBe('无可使用的丹药');
});

it('uses no medicine beyond the limit, and says which level raises the limit', async () => {
  server.give(merchant, [[OPERATE_DOSE, 20]]);
  await player.open('TalentTrainingUseItemDialog', [OPERATE_DOSE]);
  await player.tap('btnUse', { row: 3 });
  await player.tap('btnUse');
  // The player had 2 doses and got 20. Five of these 22 are used at +2 each, which reaches the
  // limit of 10 and leaves 17.
  expect([talent()?.getValueOfAttr(operate), player.owns(OPERATE_DOSE)]).toEqual([10, 17]);
  await player.tap('btnUse', { row: 3 });
  expect(player.tip()).toBe('已达到培养上限值，等级达到10可提升培养上限');
});

it("unlocks stars of a talent's potential for their price, but no stars on a locked star map", async () => {
  server.give(merchant, [
    [STAR_SAND, 200],
    [TOKEN, 200],
  ]);
  await TalentProxy.re.sendTalentStarUp(ORANGE);
  await player.wait(3000);
  await player.close();
  await player.open('TalentPotentialView', [ORANGE]);
  // Counted only after the star upgrade, so that the differences below contain nothing but the
  // price of the potential.
  const [sand, token] = [player.owns(STAR_SAND), player.owns(TOKEN)];
  for (let star = 0; star < 12; star++) await player.tap('btnLight');
  // Twelve taps light twelve stars, for 16 and 4 items in total.
  expect([talent()?.proficiencyLevel, sand - player.owns(STAR_SAND), token - player.owns(TOKEN)]).toEqual([12, 16, 4]);
  expect([player.tip(), player.text('lbName')]).toEqual(['突破成功', '启明12星']);
  samePower();
  await player.wait(3000);
  await player.tap('btnLight');
  // The thirteenth tap is refused because the next star map needs a talent with 4 stars, so the
  // level stays at 12.
  expect([player.tip(), talent()?.proficiencyLevel]).toEqual(['门客达到4星解锁长庚', 12]);
});

it('upgrades an aureole, and shows no arrow to the next talent if no other talent has aureoles', async () => {
  await TalentProxy.re.sendTalentLevelUp(ORANGE, 20);
  await player.open('TalentAureoleDialog', [talent()]);
  await player.tap('btnUp', { row: 1 });
  // Only the aureole in row 1 rises; its neighbours stay at level 0.
  expect([talent()?.aureole.map(({ level }) => level), player.owns(LAMP)]).toEqual([[0, 1, 0], 4]);
  samePower();
  expect(player.sees('imgRightArrow')).toBe(false);
});

it('shows a bond as active once the player has all its talents', async () => {
  await player.open('TalentFettersDialog', [talent(GREEN)]);
  expect([player.text('lbName'), player.text('lbState')]).toEqual(['街坊四邻', '(未激活)']);
  await server.give(merchant, [[900002, 1]]);
  // The new talent was added on the server, so the player leaves and enters again before the bond
  // is read.
  await player.leave();
  await player.enter('tester');
  await player.open('TalentFettersDialog', [talent(GREEN)]);
  expect(player.text('lbState')).toBe('(已激活)');
});

it('activates an entry in the talent book, and upgrades it after the talent has gained a star', async () => {
  await player.open('TalentBookDialog');
  // Measured on a talent whose own entry isn't touched here, so that a later increase can only
  // come from the book's bonus for all talents.
  const power = FightUtil.getTalentPower(GREEN);
  await player.tap('btnXY');
  await player.wait(500);
  await player.tap('btnActive');
  await player.tap('btnUp');
  const entry = TalentBookMgr.ins()
    .getTalentsOfCountry(4)
    .find(({ talentRefId }) => talentRefId === ORANGE);
  // Level 0 is an activated entry without upgrades. It can't rise yet, as the talent has to gain a
  // star first.
  expect([player.screen, entry?.bookLevel, entry?.isCanLevelUp()]).toEqual(['TalentBookDialog', 0, false]);
  await TalentProxy.re.sendTalentStarUp(ORANGE);
  await player.wait(3000);
  await player.close();
  await player.open('TalentBookDialog');
  await player.tap('btnXY');
  await player.wait(500);
  await player.tap('boxUp');
  await player.tap('btnUp');
  // `entry` is still the object fetched before the star upgrade, so this also requires that the
  // model updates entries in place.
  expect([entry?.bookLevel, TalentBookMgr.ins().getValueOfAttr(minAtk) > 0]).toEqual([1, true]);
  expect(FightUtil.getTalentPower(GREEN)).toBeGreaterThan(power);
  samePower(GREEN);
});
