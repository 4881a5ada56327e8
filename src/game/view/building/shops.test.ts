/** Tests the player's shops, the shop celebration, and the council hall, where visitors ask for help. */
import { beforeEach, expect, it, vi } from 'vitest';
import { chanceOf } from '../../../../sandbox/game/features/shops';
import { error } from '../../../../sandbox/game/GameError';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { Player } from '../../../../sandbox/game/Player';
import { PlayerLevelRefMgr } from '../../../core/config/PlayerLevelRefMgr';
import { eAttributeType } from '../../../core/defs/eAttributeType';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eUP_AND_DOWN } from '../../../core/defs/eUP_AND_DOWN';
import { Global } from '../../../core/defs/Global';
import { NotifyName } from '../../../core/defs/NotifyName';
import { MathUtil } from '../../../core/util/MathUtil';
import { type Node, type Panel, runCallback } from '../../../engine';
import { press, tap } from '../../../engine/testing/pointer';
import { EventCenter } from '../../../framework/EventCenter';
import { AtlasEffect } from '../../../mg/effect/AtlasEffect';
import { DialogViewManager } from '../../../mg/view/common/DialogViewManager';
import { LayerMgr } from '../../../mg/view/common/LayerMgr';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { BuildingProfit } from '../../../model/building/BuildingProfit';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import { BuildingUtil } from '../../../model/building/BuildingUtil';
import { IndustryLevelRefMgr } from '../../../model/building/config/IndustryLevelRefMgr';
import { DestinyProxy } from '../../../model/destiny/DestinyProxy';
import { ItemVO } from '../../../model/item/ItemVO';
import { GlobalData } from '../../../model/player/GlobalData';
import { successRate } from '../../../model/talent/dispatch';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdTalentSkillType } from '../../../runtime/net/protocol/enums';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { BuildingMarketView } from './BuildingMarketView';
import { FireWorksEffectUtils } from './FireWorksEffectUtils';

/** Id of a garment that belongs to a suit. */
const CROWN = 509128;
const { makeMoneySkill, buildingSkill } = CmdTalentSkillType;

/**
 * All three are assigned again before each test, so a test can change its game without affecting
 * the next one. `player` works the client, while `merchant` is the server's record of the same
 * player. Gifts made through `server` change that record first, which is why many tests wait a
 * moment before they use them on the client.
 */
let player: TestPlayer;
let server: GameServer;
let merchant: Player;

beforeEach(async () => {
  // Several tests depend on level 5: it is high enough to buy shops 2 to 4, but too low for shop
  // 5.
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 5 } }));
  merchant = player.record;
  // Tests have no files of effects. Shop celebrations begin without them.
  vi.spyOn(FireWorksEffectUtils, 'loadRes').mockImplementation(async (ready) => void runCallback(ready));
});

/**
 * Looks the shop up again at each call, so a test sees the state after its last request and not an
 * old copy. The result can be missing, hence the `?.` at the callers.
 */
const shop = (refId: number) => BuildingProxy.re.getIndustryInfoVO(refId);
/** Expects the same income on client and server, because each of them calculates it separately. */
const sameIncome = () => expect(BuildingProfit.total()).toBe(server.income(merchant));

// The balance is compared with a tolerance. With 1000 coins before and 803 after the purchase, the
// difference from the price is |1000 - 200 - 803| = 3, which passes; a wrong price would have to
// be within 20 coins of 200 to go unnoticed.
it('buys the next shop for its price, and increases the income on client and server', async () => {
  const [before, income] = [player.owns(eItem.DOLLAR), BuildingProfit.total()];
  await player.open('BuildingBuildlDialog', [2]);
  await player.tap('btnBuild');
  expect(shop(2)?.isUnlock).toBe(true);
  // The shops have earned a few coins in the meantime.
  expect(Math.abs(before - 200 - player.owns(eItem.DOLLAR))).toBeLessThan(20);
  expect(BuildingProfit.total()).toBeGreaterThan(income);
  sameIncome();
  // The player's data hold the income a third time, as a stored value, so it is checked apart from
  // the calculated total.
  expect(GlobalData.player.makeMoneySpeed).toBe(server.income(merchant));
});

// The two cases differ only in renown. A large amount raises the player's level until the shop
// sets the limit; with none, the limit comes from the level.
it.each([
  ['the shop', 1e6],
  ['the level', 0],
])('shows the right price when a tap hires the last workers that %s allows', async (_, renown) => {
  server.give(merchant, [
    [eItem.RENOWN, renown],
    [eItem.DOLLAR, 1e9],
  ]);
  await player.wait(1000);
  // Closes whatever the gifts have opened, one screen at a time, until the city is on top again.
  while (player.screen !== 'MainCityView') await player.close();
  await BuildingProxy.re.sendWorkerTenCount(1, true);
  const most = PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)?.maxWorkerNum ?? 0;
  // Leaves five places below the maximum for the player's level, fewer than the ten that a tap
  // asks for. With a maximum of 100 and 20 workers, this hires 100 - 5 - 20 = 75. The label must
  // then show the price of the workers who still fit, not of ten.
  await BuildingProxy.re.sendIndustryRecruitment(1, most - 5 - (shop(1)?.workerNum ?? 0));
  await player.open('IndustryMain', [1]);
  // Both values must be read before the tap, because hiring changes the price and the balance.
  const [price, before] = [player.text('labWorketNum'), player.owns(eItem.DOLLAR)];
  await player.tap('btnExtension');
  expect(price).toBe(MathUtil.brief(before - player.owns(eItem.DOLLAR)));
});

it('tells the player that a shop is full when it has its maximum number of workers', async () => {
  server.give(merchant, [
    [eItem.RENOWN, 3000],
    [eItem.DOLLAR, 1e9],
  ]);
  await player.wait(1000);
  while (player.screen !== 'MainCityView') await player.close();
  // Asks for just the missing workers in one request: with 20 workers it hires 280, which fills
  // the shop to 300.
  await BuildingProxy.re.sendIndustryRecruitment(1, 300 - (shop(1)?.workerNum ?? 0));
  await player.open('IndustryMain', [1]);
  await player.tap('btnExtension');
  expect([player.text('labNumber'), player.tip(), player.screen]).toEqual(['300/300', '招聘人数已满', 'IndustryMain']);
});

// Counts requests, not workers. If four were sent before the refusal, the total must end at five:
// the refused request is the last one, although the button stays pressed for six more seconds.
it('hires more workers while the button is held, until the server refuses', async () => {
  server.give(merchant, [[eItem.DOLLAR, 1e6]]);
  await player.open('IndustryMain', [1]);
  // A spy without a replacement still calls the real method, so workers are really hired while the
  // calls are counted.
  const ask = vi.spyOn(BuildingProxy.re, 'sendIndustryRecruitment');
  // Presses without letting go, which is what holding the button means here.
  press(player.find('btnExtension'));
  await player.wait(1000);
  const hired = ask.mock.calls.length;
  server.answer(CmdCode.IndustryRecruitment, error(1));
  await player.wait(6000);
  expect([hired > 1, ask.mock.calls.length - hired]).toEqual([true, 1]);
});

it('has a link from a locked shop to the shop that must be bought first', async () => {
  await player.open('BuildingBuildlDialog', [3]);
  expect([player.text('labCondition'), player.sees('btnBuild')]).toEqual(['买下针线坊，角色等级3级', false]);
  // The link opens the same dialog for another shop, so the screen's name alone proves nothing;
  // the title and the visible button show that the shop has changed.
  await player.tap('btnGoto');
  expect([player.screen, player.text('lbTitle'), player.sees('btnBuild')]).toEqual([
    'BuildingBuildlDialog',
    '针线坊',
    true,
  ]);
});

it("has a link to the player's newest shop if the player's level is too low to buy the next shop", async () => {
  server.give(merchant, [[eItem.DOLLAR, 1e5]]);
  // The order matters, because a shop can be bought only after the one before it.
  for (const refId of [2, 3, 4]) await BuildingProxy.re.sendUnlockIndustry(refId);
  // Waits before each check, also before the first, because dialogs about the purchases can appear
  // with a delay. Without the wait, the loop could end too early and a late dialog would cover the
  // next one.
  for (await player.wait(1_000); player.screen !== 'MainCityView'; await player.wait(1_000)) await player.close();
  await player.open('BuildingBuildlDialog', [5]);
  await player.tap('btnGoto');
  expect([player.screen, ViewMgr.it.getMediator('IndustryMain')?.getArgs()]).toEqual([
    'IndustryMain',
    expect.arrayContaining([4]),
  ]);
  // Closing the shop must lead straight to the city, so the dialog with the link must not have
  // stayed open beneath it.
  await player.close();
  expect(player.screen).toBe('MainCityView');
});

it('hides the coins above a shop when their animation ends', async () => {
  // Collects the effects before they end, so that the same objects can be checked afterwards. The
  // expected list also demands that there are two of them.
  const coins = player.find('labInexactEnunciation1').children.filter((child) => child instanceof AtlasEffect);
  await player.wait(2000);
  expect(coins.map(({ visible }) => visible)).toEqual([false, false]);
});

it('scrolls to a shop that can be bought now, and opens the dialog that sells it', async () => {
  const hall = player.find('mainPanel') as Panel;
  // Counts a shop as visible only if the middle of its house is more than 100 pixels from both
  // sides of the panel. In a panel 750 wide, the middle must lie between 100 and 650.
  const isInSight = (refId: number) => {
    const house = player.find(`boxBuilding${refId}`);
    const middle = house.toGlobal({ x: house.width / 2, y: 0 }).x;
    return middle > 100 && middle < hall.width - 100;
  };
  await player.open('IndustryUnlockTips', 8);
  // Closing the tip without confirming must be enough to scroll to the shop.
  await player.close();
  expect(isInSight(8)).toBe(true);
  await player.tap('btnMainCity');
  await player.open('IndustryUnlockTips', 4);
  await player.tap('btnConfirm');
  expect([player.screen, player.text('btnBuild')]).toEqual(['BuildingBuildlDialog', expect.any(String)]);
  await player.close();
  expect(isInSight(4)).toBe(true);
});

it('offers another shop only after the player has closed all reward dialogs', async () => {
  const given = [CROWN, eItem.DOLLAR];
  server.give(
    merchant,
    given.map((refId) => [refId, 1]),
  );
  UIHelper.showRewardView(given.map((refId) => new ItemVO(refId, 1)));
  await player.wait(500);
  // The offer arrives while the reward dialogs are still open, so it has to wait for them.
  server.push(player.id, CmdCode.IndustryInfoCanUnlockBc, { buildingRefId: 4 });
  const told: string[] = [];
  // Notes each screen before closing it, and gives the next one a second to appear. Only the last
  // two names are checked, so other dialogs may come before the last reward dialog without
  // breaking the test.
  for (; player.screen !== 'MainCityView'; await player.wait(1_000)) {
    told.push(player.screen);
    await player.close();
  }
  expect(told.slice(-2)).toEqual(['ItemRewardDialog', 'IndustryUnlockTips']);
});

it('offers another shop only after the dialog about a new player level has closed', async () => {
  DialogViewManager.ins().push('IdentityPromoteDialog', [4, 5]);
  await player.wait(500);
  server.push(player.id, CmdCode.IndustryInfoCanUnlockBc, { buildingRefId: 4 });
  // This wait gives the offer a chance to appear too early. If it opened over the level dialog,
  // the next `close` would remove the offer instead, and the last check would fail.
  await player.wait(500);
  await player.close();
  await player.wait(1_000);
  expect(player.screen).toBe('IndustryUnlockTips');
});

it("shows the middle of a shop's room as soon as it opens", async () => {
  // Opens the shop directly and looks after only 20 ms, to catch the position before any later
  // scrolling. The second look, a second later, shows that the position also stays there. Both
  // must be half of the scroll bar's maximum.
  ViewMgr.it.pushByName('IndustryMain', [1]);
  await player.wait(20);
  const { hScrollBar } = player.find<Panel>('panel');
  const first = hScrollBar.value;
  await player.wait(1_000);
  expect([first, hScrollBar.value]).toEqual([hScrollBar.max / 2, hScrollBar.max / 2]);
});

it('hires one or ten workers at a time, but never more than the player can pay', async () => {
  await player.open('IndustryMain', [1]);
  const workers = shop(1)?.workerNum ?? 0;
  expect(player.hasBadge('btnExtension')).toBe(true);
  await player.tap('btnExtension');
  expect(shop(1)?.workerNum).toBe(workers + 1);
  // Switches from one worker per tap to ten, so the count goes from `workers + 1` to `workers +
  // 11`.
  await player.tap('imgTen');
  await player.tap('btnExtension');
  expect(shop(1)?.workerNum).toBe(workers + 11);
  await player.wait(1_000);
  expect(player.text('labNumber')).toContain(`${workers + 11}/`);
  sameIncome();
  // Takes the whole balance. The few coins earned during the next wait don't pay for a worker, so
  // the badge must disappear and the tap must change nothing.
  server.take(merchant, [[eItem.DOLLAR, player.owns(eItem.DOLLAR)]]);
  await player.wait(400);
  expect(player.hasBadge('btnExtension')).toBe(false);
  await player.tap('btnExtension');
  expect(shop(1)?.workerNum).toBe(workers + 11);
});

it('extends a shop only if the player has enough building plans', async () => {
  // Starts from zero plans, so the first attempt must fail. The five plans given later are just
  // the price of level 2, which is why none are left at the end.
  server.take(merchant, [[eItem.OLD_CITY_ITEM2, player.owns(eItem.OLD_CITY_ITEM2)]]);
  await player.wait(400);
  await player.open('BuildingExtensionDialog', [1]);
  await player.tap('btnExtension');
  expect(shop(1)?.level).toBe(1);
  server.give(merchant, [[eItem.OLD_CITY_ITEM2, 5]]);
  await player.wait(400);
  await player.open('BuildingExtensionDialog', [1]);
  await player.tap('btnExtension');
  expect([shop(1)?.level, player.owns(eItem.OLD_CITY_ITEM2)]).toEqual([2, 0]);
  sameIncome();
});

it("includes the player's lasting bonuses (天命) in the income multipliers of a shop's current and next level", async () => {
  vi.spyOn(DestinyProxy.re, 'getPrivigeNum').mockReturnValue(1.2);
  await player.open('BuildingExtensionDialog', [1]);
  // Cuts off the sign in front of the number before parsing it. The labels are rounded, so the
  // comparison allows a difference below 0.005: a multiple of 1.5 must be shown as about 1.8.
  const times = ['labCurMultiple', 'labNextMultiple'].map((name) => Number.parseFloat(player.text(name).slice(1)));
  const levels = [1, 2].map((level) => IndustryLevelRefMgr.it.getIndustryLevelRefById(level)?.buffMultiple ?? 0);
  expect(times).toEqual(levels.map((multiple) => expect.closeTo(multiple * 1.2, 2)));
});

it('receives visitors in the council hall one after another, and shows an empty hall in between', async () => {
  const before = player.owns(eItem.DOLLAR);
  await player.open('LeafEventView');
  await player.tap('btnEvent');
  expect(player.screen).toBe('LeafEventSelectDialog');
  await player.tap('option0');
  expect(player.screen).toBe('LeafEventResultDialog');
  expect(player.owns(eItem.DOLLAR)).toBeGreaterThan(before);
  await player.close();
  expect([player.text('lbCount'), player.sees('boxEmpty')]).toEqual(['0', true]);
  // A new visitor comes after two minutes; the five extra seconds leave time for the request and
  // the drawing.
  await player.wait(2 * 60_000 + 5_000);
  expect([player.text('lbCount'), player.sees('imgVisitor')]).toEqual(['1', true]);
});

it('shows the time until the next visitor only while the council hall has space', async () => {
  await player.open('LeafEventView');
  const before = player.sees('boxNext');
  // The hall starts with one visitor and holds seven. The six missing ones need 12 minutes at two
  // minutes each, so it is full well before 15 minutes have passed.
  await player.wait(15 * 60_000);
  expect([before, player.text('lbCount') + player.text('lbMost'), player.sees('boxNext')]).toEqual([
    true,
    '7/7',
    false,
  ]);
  // Helping one visitor frees a place, which must bring the countdown back.
  await player.tap('btnEvent');
  await player.tap('option0');
  await player.close();
  expect([player.text('lbCount'), player.sees('boxNext')]).toEqual(['6', true]);
});

it("rejects a choice that the visitor in the council hall doesn't offer", async () => {
  await player.open('LeafEventView');
  const asked = BuildingProxy.re.getEvent()?.eventRef.id ?? 0;
  // Tries a request without a choice and one with a number that isn't offered. Both must fail, and
  // the visitor must still be there afterwards.
  for (const way of [undefined, 3]) {
    await expect(BuildingProxy.re.sendBuildingRandomEventComplete(0, asked, way)).rejects.toThrow();
  }
  expect(BuildingProxy.re.getEventLength()).toBe(1);
});

it('adds a visitor to the council hall when the player uses an invitation card', async () => {
  server.give(merchant, [[eItem.LeafEventCard, 2]]);
  await player.open('LeafEventView');
  await player.tap('btnAdd');
  await player.tap('btnUse');
  // The hall had one visitor, so one card makes two. The dialog for using cards must also have
  // closed.
  expect([player.screen, player.text('lbCount')]).toEqual(['LeafEventView', '2']);
});

it('asks the server for each new visitor only once, at the time when the visitor should arrive', async () => {
  let asked = 0;
  // Replaces the server's reply to count the requests. A count of 0 means that no visitor arrives.
  server.answer(CmdCode.BuildingRandomEventInfo, () => {
    asked++;
    return { count: 0 };
  });
  // Tells the client when the next visitor is due, in milliseconds from now by the server's clock.
  const due = (ms: number) =>
    server.push(player.id, CmdCode.PlayerBc, {
      attr: [{ key: 'nextFixedTime', type: 'long', longValue: BigInt(server.now() + ms) }],
    });
  due(1_000);
  // Waits far longer than the one second until the visitor is due, so repeated requests would be
  // counted. The second round shows that the limit holds for each due time, and not for the whole
  // session.
  await player.wait(15_000);
  expect(asked).toBe(1);
  due(1_000);
  await player.wait(15_000);
  expect(asked).toBe(2);
});

it("removes the visitor in front of a shop when the player taps the visitor's marker, or after some minutes", async () => {
  const waiting = () => BuildingProxy.re.getBuildingEvents(1) ?? [];
  const before = player.owns(eItem.DOLLAR);
  expect(waiting()).toHaveLength(1);
  await player.tap('eventMarker1');
  expect([waiting().length, player.owns(eItem.DOLLAR) > before]).toEqual([0, true]);
  await player.close();
  // Five minutes bring a new visitor, who must leave unattended within the following two and a
  // half.
  await player.wait(5 * 60_000);
  expect(waiting()).toHaveLength(1);
  await player.wait(2.5 * 60_000);
  expect([waiting().length, player.sees('eventMarker1')]).toEqual([0, false]);
});

it("shows the rewards of a shop celebration at once if the fireworks can't be loaded", async () => {
  // Brings back the real loader, which fails here because tests have no files of effects.
  vi.mocked(FireWorksEffectUtils.loadRes).mockRestore();
  server.give(merchant, [[eItem.MARKETING_POINT, 100]]);
  await player.wait(400);
  await BuildingProxy.re.sendStartActivity();
  await player.wait(400);
  expect([Global.isPlayingFire, player.screen]).toEqual([false, 'ItemRewardDialog']);
});

it('lets the player open no other screen while the fireworks of a shop celebration are loading', async () => {
  // The promise resolves, but `ready` is never called, so the celebration stays in its loading
  // phase for the rest of the test.
  vi.mocked(FireWorksEffectUtils.loadRes).mockResolvedValue();
  server.give(merchant, [[eItem.MARKETING_POINT, 100]]);
  await player.wait(400);
  await BuildingProxy.re.sendStartActivity();
  tap(player.find('viewHead') as Node);
  await player.wait(400);
  expect([Global.isPlayingFire, player.screen]).toEqual([true, 'MainCityView']);
});

it('shows the rewards of a shop celebration if the player skips it, but not if the player leaves the game', async () => {
  // Enough points for two celebrations at 100 each: one to skip and one to leave.
  server.give(merchant, [[eItem.MARKETING_POINT, 200]]);
  await player.wait(400);
  await BuildingProxy.re.sendStartActivity();
  await player.wait(400);
  expect(Global.isPlayingFire).toBe(true);
  // Sends the notification that ends the fireworks, so the rewards must follow.
  EventCenter.eventAll(NotifyName.FIRE_WORKS_END);
  await player.wait(400);
  expect([Global.isPlayingFire, player.screen]).toEqual([false, 'ItemRewardDialog']);
  await player.close();
  await BuildingProxy.re.sendStartActivity();
  await player.wait(400);
  // Leaving must also clear the flag, but without a reward dialog, so no screen remains.
  await player.leave();
  await player.wait(400);
  expect([Global.isPlayingFire, player.screen]).toEqual([false, '']);
});

it('lets the player skip the fireworks of a shop celebration as soon as skipping is unlocked', async () => {
  const refId = eFnId.activitySkip;
  // Locks skipping first, so the button starts out gray whatever the player's level has unlocked.
  // The later push must recolour it while the celebration is already running.
  server.push(player.id, CmdCode.FuncCloseBc, { refId: [refId] });
  server.give(merchant, [[eItem.MARKETING_POINT, 100]]);
  await player.wait(400);
  await BuildingProxy.re.sendStartActivity();
  await player.wait(400);
  const show = LayerMgr.it.uiLayer.children.find((one) => one instanceof BuildingMarketView);
  const isPale = () => show?.imgSkip.gray;
  const before = isPale();
  server.push(player.id, CmdCode.FuncOpenBc, { openTime: [{ refId, openTime: 1n }] });
  await player.wait(400);
  expect([before, isPale()]).toEqual([true, false]);
});

it('stops the fireworks of a shop celebration when the server disconnects the player, and shows a message', async () => {
  server.give(merchant, [[eItem.MARKETING_POINT, 100]]);
  await player.wait(400);
  await BuildingProxy.re.sendStartActivity();
  await player.wait(400);
  server.kick(player.id);
  await player.wait(30_000);
  // The flag must be cleared too, because while it is set the player can open no other screen.
  expect([Global.isPlayingFire, player.screen]).toEqual([false, 'CommonAlertDialog']);
});

it('assigns the talent who earns most to a shop, and never lets a talent work in two shops', async () => {
  const income = BuildingProfit.total();
  await player.open('IndustryMain', [1]);
  await player.tap('btnSettle');
  await player.tap('btnAuto');
  // An empty place holds -1, so a number above 0 means that a talent was really assigned.
  const talent = shop(1)?.talentInfo[0].refId ?? 0;
  expect(talent).toBeGreaterThan(0);
  expect(BuildingProfit.total()).toBeGreaterThan(income);
  sameIncome();
  await BuildingProxy.re.sendUnlockIndustry(2);
  // Sends the talent who still works in shop 1. The server must move them: the place in shop 1
  // becomes -1, and the income on both sides must follow.
  await BuildingProxy.re.sendIndustryTalentOpera(2, { index: 0, refId: talent }, eUP_AND_DOWN.up);
  expect([shop(1)?.talentInfo[0].refId, shop(2)?.talentInfo[0].refId]).toEqual([-1, talent]);
  sameIncome();
});

it('applies one income skill of a talent (staff member) in every shop, and the other only in the shop that suits them best', async () => {
  // Id of a talent (staff member) who earns more in the third shop than in any other shop.
  const SU = 900003;
  server.give(merchant, [
    [SU, 5],
    [eItem.BiTong, 10],
    [eItem.ZhangPu, 10],
    [eItem.DOLLAR, 1e7],
  ]);
  for (const refId of [2, 3]) await BuildingProxy.re.sendUnlockIndustry(refId);
  // Measures one skill upgrade by adding up the bonuses of shops 2 and 3 before and after it. The
  // sum catches an increase in either shop, wherever the talent works.
  const raisedBy = async (skill: CmdTalentSkillType) => {
    const before = BuildingUtil.skillAddALLNum(shop(2)!) + BuildingUtil.skillAddALLNum(shop(3)!);
    await TalentProxy.re.sendTalentSkillLevelUp(SU, skill);
    sameIncome();
    return BuildingUtil.skillAddALLNum(shop(2)!) + BuildingUtil.skillAddALLNum(shop(3)!) - before;
  };
  const raised: number[] = [];
  for (const refId of [2, 3]) {
    await BuildingProxy.re.sendIndustryTalentOpera(refId, { index: 0, refId: SU }, eUP_AND_DOWN.up);
    // Each new star of a talent (staff member) raises the maximum level of their skills.
    await TalentProxy.re.sendTalentStarUp(SU);
    // The order sets the order of the expected numbers: the money skill and then the building
    // skill in shop 2, then both in shop 3. Only the building skill depends on the shop, giving 0
    // in shop 2 and 300 in shop 3.
    for (const skill of [makeMoneySkill, buildingSkill]) raised.push(await raisedBy(skill));
  }
  // The numbers are in hundredths of a percent: 200 is 2 %. The descriptions of the skills promise the same increases.
  expect(raised).toEqual([200, 0, 200, 300]);
});

it('lets only talents (staff members) of the requested gender and country help a visitor', async () => {
  const FERRY = 8;
  const street = merchant.features.street as { queue: number[] };
  // Replaces the server's queue before the hall opens, so that the only visitor is one whose
  // demands are known.
  street.queue = [FERRY];
  await player.open('LeafEventView');
  await player.tap('btnEvent');
  expect(player.screen).toBe('SendTalentDialog');
  // Turns the rejection into a plain value, so that its code can be compared. The refused request
  // must leave the visitor in place for the valid choice that follows.
  const refused = await BuildingProxy.re.sendBuildingRandomEventComplete(0, FERRY, 900017).catch((code) => code);
  expect(refused).toBe(1506);
  await player.tap('boxTalent');
  await player.tap('lbName', { row: 0 });
  await player.tap('btnSend');
  expect([player.screen, BuildingProxy.re.getEventLength()]).toEqual(['LeafEventResultDialog', 0]);
});

it('gives a talent (staff member) the same chance to help a visitor on client and server', () => {
  const { operate, minAtk, maxHp, power } = eAttributeType;
  // Pairs each talent with each of the four attributes, so three talents give 12 comparisons. Both
  // lists are built from these pairs, which keeps them in the same order.
  const asked = TalentProxy.re.talentInfoVOs.flatMap((talent) =>
    [operate, minAtk, maxHp, power].map((type) => ({ talent, type })),
  );
  const promised = asked.map(({ talent, type }) => Number(successRate(talent, type)));
  expect(promised).toEqual(asked.map(({ talent, type }) => chanceOf(server, merchant, talent.talentRefId, type)));
  // Equal lists alone would also pass if both sides returned zero everywhere, so each chance must
  // be above 20.
  expect(Math.min(...promised)).toBeGreaterThan(20);
});
