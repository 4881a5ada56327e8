/**
 * Tests of the story: a player walks through stages with story events, story scenes, outfit contests, bosses and
 * rewards.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { error } from '../../../../sandbox/game/GameError';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import type { Player } from '../../../../sandbox/game/Player';
import { staffOf } from '../../../../sandbox/game/talents';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { eMonthCardType } from '../../../core/defs/eMonthCardType';
import { FightType } from '../../../core/defs/FightType';
import { MainCityTab } from '../../../core/defs/MainCityTab';
import { MainlineAutoFightState } from '../../../core/defs/MainlineAutoFightState';
import { NotifyName } from '../../../core/defs/NotifyName';
import { type List, timer } from '../../../engine';
import { tap } from '../../../engine/testing/pointer';
import { EventCenter } from '../../../framework/EventCenter';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { ActivityProxy } from '../../../model/activity/ActivityProxy';
import { DressUtil } from '../../../model/dress/DressUtil';
import { FightProxy } from '../../../model/fight/FightProxy';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemVO } from '../../../model/item/ItemVO';
import { MainLineAutoFightMgr } from '../../../model/mainline/MainLineAutoFightMgr';
import { MainlineProxy } from '../../../model/mainline/MainlineProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { ResultsLagMgr } from '../../../model/session/ResultsLagMgr';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { rowOf, textOf } from '../../../testing/controls';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { ItemCountChangedFlyItem } from '../common/item/ItemCountChangedFlyItem';
import type { TitleResInfoItem } from '../common/item/TitleResInfoItem';

/**
 * Plays the game's screens against a simulated server, and checks the result on the screen, in the
 * proxies and in the server's records. `start` or `startLater` must run first in a test, because
 * they fill the variables that the helpers share. `playUntil` then looks up the front screen in
 * `turns`, does its action and waits a second, until a condition holds. To begin at a later stage,
 * a test changes the server's state and logs in again, so that the client loads it. For errors, it
 * replaces the server's answers or the client's `send`.
 */
let player: TestPlayer;
let server: GameServer;
let merchant: Player;
const stage = () => MainlineProxy.re.getCurrentRefId();
const step = () => MainlineProxy.re.getCurrentLevelStep();
/**
 * Adds up what the server has charged, so prices are compared with its records and not with the
 * client's own count.
 */
const spent = () => server.sum(merchant, 'spend', eItem.DOLLAR);

/** Opens the city for a player whose talents (staff members) all have the level `talentLevel`. */
async function start(talentLevel = 1, level = 7) {
  ({ player, server } = await game({ open: 'MainCityView', player: { level, items: { [eItem.DOLLAR]: 50_000 } } }));
  merchant = player.record;
  // Changes the server's record after the client has already logged in. The logout and login below
  // make the client load the new levels.
  for (const talent of staffOf(server, merchant).talents) talent.level = talentLevel;
  await player.leave();
  await player.enter('tester');
  await player.open('MainCityView');
  const openTime = [eFnId.mainlineSpeed2, eFnId.mainlineSpeed3].map((refId) => ({ refId, openTime: 1n }));
  // The speeds are unlocked before one of them is selected in the next line.
  server.push(player.id, CmdCode.FuncOpenBc, { openTime });
  UserLocalStore.setMainlineWalkSpeedIndex(2);
}

/** Next action of the player on each screen of the story. `playUntil` closes all other screens. */
const turns: Record<string, () => Promise<void>> = {
  NewPlotDialog: () => player.tap('btnSkip'),
  // Levels count from 1 and rows from 0, so level 3 is in row 2.
  MainlineChapterView: () => player.choose('list', MainlineProxy.re.getCurrentLevelId() - 1),
  // The map shows `btnGO` when a boss waits, and then the fight comes before any further walking.
  MainlineMapView: () => (player.sees('btnGO') ? player.tap('btnGO') : player.tap('btnForward')),
  MainlineDecisionView: () => player.choose('listEvent', 0),
  MainlineDecisionResultView: () => player.tap('btnOK'),
  async MainlineDispatchPersonView() {
    await player.tap('boxSelect');
    await player.choose('listTalent', 0);
    await player.tap('btnOK');
  },
  MainlineDispatchResultView: () => player.tap('btnOK'),
  async DressMainView() {
    await player.tap('btnAuto');
    await player.tap('btnSave');
  },
  async DressResultView() {
    // The button appears only some time after the result. If it isn't there yet, a later round of
    // `playUntil` comes back to this screen.
    await player.wait(10_000);
    if (player.sees('btnNext')) await player.tap('btnNext');
  },
  async FightView() {
    await player.tap('skipBtn');
    await player.wait(2_000);
  },
  FightLoseView: () => player.tap('btnOK'),
  SoulmateUnlockDialog: () => player.tap('imgBg'),
  // Changes the tab with an event, so the way to the story doesn't depend on a button in the city.
  MainCityView: async () => EventCenter.event(NotifyName.MAIN_CITY_CHANGE_TAB, MainCityTab.Mainline),
};

async function playUntil(isThere: () => boolean) {
  // Stops after 600 rounds, so a game that is stuck fails at the check below, which names the
  // stage, step and screen, and doesn't run forever.
  for (let tries = 0; tries < 600 && !isThere(); tries++) {
    // Read anew in each round, because the last action may have opened another screen.
    const { screen } = player;
    if (turns[screen]) await turns[screen]();
    else await player.close();
    await player.wait(1_000);
  }
  expect(isThere(), `reached stage ${stage()}, step ${step()}, screen ${player.screen}`).toBe(true);
}

beforeEach(() => {
  // Choices that the game draws with `Math.random` come out the same in each run, so the tests can
  // expect exact steps and prices.
  vi.spyOn(Math, 'random').mockReturnValue(0.4);
});

it('charges the displayed price for each step, and opens the next stage after the boss is beaten', async () => {
  await start();
  await playUntil(() => player.screen === 'MainlineMapView');
  // Read before the step, so that it can be compared with what the server then charges for it.
  const price = Number(player.text('txtForwardCost'));
  await playUntil(() => step() === 1);
  // Steps cost less for players with strong talents (staff members). This player pays the lowest price.
  expect([price, spent()]).toEqual([18, 18]);
  await playUntil(() => stage() === 102);
  // 54 coins are three times the displayed price of 18. Stage 101 is passed, but its reward still
  // waits.
  expect([spent(), MainlineProxy.re.getUnTakeLevelRewardIds()]).toEqual([54, [101]]);
});

it('keeps walking when the player taps quickly, and never says that coins are missing', async () => {
  await start();
  await playUntil(() => player.screen === 'MainlineMapView');
  // Seven taps within 1.3 seconds are more than the character can walk off one by one. The taps
  // that come too early must not open a message, and the walk must still get to the decision at
  // step 2.
  for (let taps = 0; taps < 7; taps++) {
    tap(player.find('btnForward'));
    await player.wait(180);
  }
  expect([player.screen, step()]).toEqual(['MainlineDecisionView', 2]);
});

it('starts the second chapter after the first one, and keeps all rewards until they are claimed', async () => {
  await start(40);
  await playUntil(() => stage() === 201);
  // The stage can change before the chapter screen is back, so the screen is awaited separately.
  // The button for all rewards is on it.
  await playUntil(() => player.screen === 'MainlineChapterView');
  // One reward for each of the stages 101 to 109.
  expect(MainlineProxy.re.getUnTakeLevelRewardIds()).toHaveLength(9);
  expect(player.hasBadge('btnOnekeyReceive')).toBe(true);
  await player.tap('btnOnekeyReceive');
  expect(MainlineProxy.re.hasReward()).toBe(false);
});

it('starts an outfit contest only once if its card is tapped twice', async () => {
  await start(40);
  await playUntil(() => stage() === 103 && player.screen === 'MainlineChapterView');
  // Row 2 is the third card, stage 103.
  const card = rowOf(player.find('list'), 2)!;
  // There is no wait between the two taps, so the second one comes before the first has opened the
  // contest.
  tap(card);
  tap(card);
  await playUntil(() => stage() === 104 && player.screen === 'MainlineChapterView');
  // Gives a second contest the time to appear, if the second tap had started one.
  await player.wait(2_000);
  expect(player.screen).toBe('MainlineChapterView');
});

it('returns to an outfit contest that the player left, with the clothes that they had chosen', async () => {
  await start(40);
  await playUntil(() => player.screen === 'DressMainView');
  await player.tap('btnAuto');
  // Looks the view up at each call, because the view after the return can be another instance than
  // the one before.
  const look = () => (ViewMgr.it.getMediator('DressMainView') as unknown as { modelClothes: number[] }).modelClothes;
  // A copy, so that later changes of the view's array don't change the expected value.
  const before = [...look()];
  await player.open('BagView');
  // Opens the wardrobe. The button "换装" (change clothes) in `WishTreeDressDetailDialog` does the same.
  DressUtil.openDressMainView('WishTreeDressDetailDialog');
  await player.open('MainlineChapterView');
  await player.choose('list', MainlineProxy.re.getCurrentLevelId() - 1);
  await player.wait(500);
  expect([player.screen, look()]).toEqual(['DressMainView', before]);
});

/** Id of the outfit contest in stage 103. Soulmate chapters use the same contest. */
const CONTEST = 3;
/**
 * Each entry opens the wardrobe for something other than the current stage. The two tests below
 * run once for each entry.
 */
const otherRooms: [whose: string, open: () => void][] = [
  ['for the player', () => DressUtil.openDressMainView()],
  ['for a soulmate chapter', () => DressUtil.openDressLevelView(CONTEST, () => {}, 'SoulmateFlowerDialog')],
];

it.each(otherRooms)('keeps an unfinished outfit (%s) while the player plays a stage', async (_, open) => {
  await start();
  open();
  await player.wait(500);
  // Keeps the instance itself. A wardrobe that was closed and opened again would have the same
  // name, but not the unfinished outfit.
  const room = ViewMgr.it.getMediator('DressMainView');
  await player.open('MainlineChapterView');
  await playUntil(() => player.screen === 'MainlineMapView');
  // The first value rules out that both lookups found nothing, because two missing views would
  // also be equal.
  expect([!!room, ViewMgr.it.getMediator('DressMainView') === room]).toEqual([true, true]);
});

it.each(otherRooms)('shows the result of an outfit contest despite another unfinished outfit (%s)', async (_, open) => {
  await start(40);
  await playUntil(() => stage() === 103 && player.screen === 'MainlineChapterView');
  await player.close();
  // Opened while the story is closed, so that the other outfit is already there when the contest
  // begins.
  open();
  await player.wait(500);
  await player.open('MainlineChapterView');
  // Stage 104 alone wouldn't prove that the result was shown, so its screen is awaited first.
  await playUntil(() => player.screen === 'DressResultView');
  await playUntil(() => stage() === 104);
});

it('shows a badge for unclaimed monthly card rewards, and the coins that a silver card would have saved', async () => {
  await start(40);
  await playUntil(() => player.screen === 'MainlineMapView');
  // Puts the card straight into the server's state. The request that follows tells the client
  // about it.
  Object.assign(
    server.stateOf(merchant, 'monthCards', () => ({})),
    { [eMonthCardType.gold]: server.now() },
  );
  await ActivityProxy.re.sendMonthlyCardInfo();
  const hinted = vi.spyOn(ItemCountChangedFlyItem.prototype, 'flyAndFadeOut');
  const before = player.hasBadge('btnBuyBuff');
  // There is nothing to claim before the card has saved coins, so the test plays on until the
  // server has recorded some. Before that, the record may be missing and counts as 0.
  await playUntil(() => server.stateOf(merchant, 'monthCardTerms', () => ({ saved: 0 })).saved > 0);
  await playUntil(() => player.screen === 'MainlineMapView');
  expect([before, player.hasBadge('btnBuyBuff')]).toEqual([false, true]);
  await playUntil(() => step() === 3);
  // After each step, the screen shows once how many coins a silver monthly card would have saved. It doesn't show this
  // again when a story event gives the player items.
  expect(hinted.mock.calls.map(([item]) => item)).toEqual([eItem.DOLLAR, eItem.DOLLAR]);
});

it('shows the tab of the current chapter as soon as the chapter screen opens', async () => {
  await start();
  // Chapter 4 is far enough down the list that its tab needs scrolling, which `first > 0`
  // confirms.
  Object.assign(
    server.stateOf(merchant, 'story', () => ({})),
    { stage: 401 },
  );
  await player.leave();
  await player.enter('tester');
  await player.open('MainCityView');
  ViewMgr.it.pushByName('MainlineChapterView');
  // So short a wait catches the list right after it opens. If it scrolled later, the value after
  // one more second would differ.
  await player.wait(20);
  const { scrollBar } = player.find<List>('listChapter');
  const first = scrollBar.value;
  await player.wait(1_000);
  expect([first > 0, scrollBar.value]).toEqual([true, first]);
});

it('scrolls to unclaimed rewards if the player comes from the main task, and then to the current stage', async () => {
  await start();
  // The five unclaimed rewards begin at the top of the list and stage 106 is further down, so the
  // two targets have clearly different positions.
  Object.assign(
    server.stateOf(merchant, 'story', () => ({})),
    { stage: 106, boxes: [101, 102, 103, 104, 105] },
  );
  await player.leave();
  await player.enter('tester');
  await player.open('MainCityView');
  // The argument names the screen that the player comes from, and this makes the list begin at the
  // rewards.
  await player.open('MainlineChapterView', ['MainTaskDialogView']);
  await player.wait(1_500);
  const { scrollBar } = player.find<List>('list');
  const places = [scrollBar.value];
  await player.tap('btnOnekeyReceive');
  // Closes the pop-ups of the claimed rewards, because the list can't be judged before its screen
  // is in front.
  while (player.screen !== 'MainlineChapterView') await player.close();
  await player.wait(1_500);
  places.push(scrollBar.value);
  expect([places[0], places[1] > 500]).toEqual([0, true]);
});

it("announces the player's new level only after the victory, the last story scene and its reward", async () => {
  await start(40);
  await playUntil(() => player.sees('btnGO'));
  // `give` adds to what the player has, so only the difference is given: with 100 already there,
  // 2,450 more make 2,550.
  server.give(merchant, [[eItem.RENOWN, 2_550 - (merchant.items[eItem.RENOWN] ?? 0)]]);
  await player.wait(500);
  const seen: string[] = [];
  await playUntil(() => {
    // The condition runs before each action, so it sees each screen before it is closed. A screen
    // that stays for several rounds is noted once.
    if (player.screen !== seen.at(-1)) seen.push(player.screen);
    return player.screen === 'IdentityPromoteDialog';
  });
  // Other screens, such as the map, may come in between. Only the order of these four is fixed.
  expect(seen.filter((name) => /Win|Plot|Reward|Promote/.test(name))).toEqual([
    'FightWinView',
    'NewPlotDialog',
    'ItemRewardDialog',
    'IdentityPromoteDialog',
  ]);
});

it('shows at most three pop-ups at the end of a chapter, and the others when the player is back in the city', async () => {
  await start(40, 9);
  // Stage 109 is the last one of the first chapter, and it starts at step 2 so that the chapter
  // ends after a few rounds.
  Object.assign(
    server.stateOf(merchant, 'story', () => ({})),
    { stage: 109, step: 2 },
  );
  server.give(merchant, [[eItem.RENOWN, 3_600 - (merchant.items[eItem.RENOWN] ?? 0)]]);
  await player.leave();
  await player.enter('tester');
  await player.open('MainCityView');
  await playUntil(() => player.screen === 'ItemRewardDialog');
  // The result lists the screens that were closed on the way, in their order, for the comparison
  // at the end.
  const inStory = await player.closeUntil('MainlineChapterView');
  await player.wait(1000);
  const height = (row: number) => player.find('boxCard', { row }).height;
  // Row 0 is the current stage 201. Its card must have grown after the chapter effect, to 1095
  // against 900 for the next one.
  expect(height(0)).toBeGreaterThan(height(1));
  await player.close();
  const inCity = await player.closeUntil('MainCityView');
  expect([inStory, inCity]).toEqual([
    ['ItemRewardDialog', 'IdentityPromoteDialog', 'MainlineChapterEffect'],
    // At level 10, the player gets a soulmate and a new feature.
    ['SoulmateUnlockDialog', 'FuncOpenDialog'],
  ]);
});

it('blocks taps before the banner of the next chapter opens', async () => {
  await startLater(201);
  await player.closeUntil('MainCityView');
  await player.open('MainlineChapterView');
  // The event and the server's message are sent by hand, so the change of chapter happens without
  // a battle. The player is already at stage 201.
  EventCenter.eventAll(NotifyName.MAINLINE_ON_PASS_LEVEL, true, 109);
  const mask = vi.spyOn(ViewMgr.it, 'showLoading');
  server.push(player.id, CmdCode.MainStageCompleteBc, { stageRefId: 109 });
  await player.wait(1_000);
  // The mask has to go on once and off once. Without the second call, the player could tap nothing
  // any more.
  expect([player.screen, mask.mock.calls]).toEqual(['MainlineChapterEffect', [[true], [false]]]);
});

it('shows a new soulmate in the story, and a new feature when the player is back at the main task', async () => {
  await start(40);
  Object.assign(
    server.stateOf(merchant, 'story', () => ({})),
    { stage: 106 },
  );
  server.give(merchant, [[eItem.RENOWN, 2_450 - (merchant.items[eItem.RENOWN] ?? 0)]]);
  await player.leave();
  await player.enter('tester');
  await player.open('MainCityView');
  await player.open('MainTaskDialogView');
  // The main task stays open below the chapters, so closing them later leads back to it.
  await player.open('MainlineChapterView');
  await playUntil(() => player.screen === 'IdentityPromoteDialog');
  await player.close();
  // Read at once, so that it is the pop-up directly after the promotion. The next line closes it.
  const { screen } = player;
  await player.closeUntil('MainlineChapterView');
  await player.close();
  expect([screen, ...(await player.closeUntil('MainTaskDialogView'))]).toEqual([
    'SoulmateUnlockDialog',
    'FuncOpenDialog',
  ]);
});

it('lets the player fight a boss again after a defeat', async () => {
  await start();
  await playUntil(() => stage() === 102);
  // `splice(1)` takes everyone but the first talent out of the server's record and returns them
  // for the check. A staff of one can't beat the boss of stage 102.
  for (const talent of staffOf(server, merchant).talents.splice(1)) expect(talent.level).toBe(1);
  await playUntil(() => player.screen === 'FightLoseView');
  await playUntil(() => player.screen === 'MainlineMapView');
  // The step is kept and the button is there, so the player can fight again without walking or
  // paying again.
  expect([stage(), step(), player.sees('btnGO')]).toEqual([102, 3, true]);
});

it('moves the character back if the server refuses a step, and lets the player try again', async () => {
  await start();
  await playUntil(() => player.screen === 'MainlineMapView');
  // The server refuses each step from here on, until the `null` below restores its normal answers.
  server.answer(CmdCode.MainForward, error(102));
  await player.tap('btnForward');
  // Leaves time for the walk forward and back, so that the check sees the state after both.
  await player.wait(15_000);
  expect([step(), spent()]).toEqual([0, 0]);
  server.answer(CmdCode.MainForward, null);
  await playUntil(() => step() === 1);
});

it('passes the stage of a beaten boss even if the player closes the map right after the battle', async () => {
  await start(40);
  await playUntil(() => player.sees('btnGO'));
  await player.tap('btnGO');
  // Looks every 200 ms, for up to 18 seconds, to catch the map as soon as it is back. The rounds
  // of `playUntil` are a second long and would leave the game time to pass the stage first.
  for (let tries = 0; tries < 90 && player.screen !== 'MainlineMapView'; tries++) await player.wait(200);
  await player.close();
  await playUntil(() => player.screen === 'MainlineChapterView');
  expect(stage()).toBe(102);
});

it('passes the stage of an outfit contest even if the player leaves before the result is shown', async () => {
  await start(40);
  await playUntil(() => player.screen === 'DressMainView');
  const level = stage();
  await player.tap('btnAuto');
  // This `tap` doesn't wait, so the next line closes the contest before its result can be shown.
  tap(player.find('btnSave'));
  ViewMgr.it.pop();
  await playUntil(() => MainlineProxy.re.getUnTakeLevelRewardIds().includes(level));
  const held = vi.fn();
  await playUntil(() => player.screen === 'MainlineChapterView');
  // The callback has to run at once. If the result that was never shown still held pop-ups back,
  // it would have no call yet.
  ResultsLagMgr.it.lag(null, held);
  expect([stage(), held.mock.calls.length]).toEqual([level + 1, 1]);
});

it('passes a stage that is only a story scene, and shows its pop-ups, even if the chapter screen is closed', async () => {
  await start(40);
  await playUntil(() => stage() === 106 && player.screen === 'NewPlotDialog');
  const unlocked = vi.fn();
  tap(player.find('btnSkip'));
  ViewMgr.it.popByName('MainlineChapterView');
  await player.wait(2_000);
  // The callback may wait for other pop-ups here, so the test plays on until it has run.
  ResultsLagMgr.it.lag(null, unlocked);
  await playUntil(() => unlocked.mock.calls.length > 0);
  expect(stage()).toBe(107);
});

it('passes no stage of the story if the player logs out during a boss battle and then watches another battle', async () => {
  await start(40);
  await playUntil(() => player.sees('btnGO'));
  tap(player.find('btnGO'));
  // Looks every 20 ms, for at most a second, so that the logout falls into the loading of the
  // battle.
  for (let tries = 0; tries < 50 && player.screen !== 'FightLoadingView'; tries++) await player.wait(20);
  const report = FightProxy.re.fightReport;
  await player.leave();
  await player.enter('tester');
  await player.open('MainCityView');
  const passed = vi.spyOn(MainlineProxy.re, 'checkShowEndDialog');
  // Plays the saved report as another type of battle. If something of the boss battle had survived
  // the logout, the end of this one would call `checkShowEndDialog`.
  FightProxy.re.fightType = FightType.landBattle;
  FightProxy.re.postFightReport(report);
  await player.wait(5_000);
  expect(player.screen).toBe('FightView');
  for (let tries = 0; tries < 60 && player.screen === 'FightView'; tries++) await player.wait(1_000);
  expect([player.screen, passed.mock.calls]).toEqual(['MainCityView', []]);
});

it('opens no stage from the chapter screen while automatic play walks on the map', async () => {
  await start(40);
  await playUntil(() => player.screen === 'MainlineMapView');
  MainLineAutoFightMgr.it.autoFight = true;
  const entered = vi.spyOn(MainlineProxy.re, 'checkShowBeginDialog');
  // Makes the story update while the map is in front. The current stage's card may open its stage
  // only if the chapter screen is on top.
  await MainlineProxy.re.requestSceneInfo();
  await player.wait(1_000);
  expect(entered).not.toHaveBeenCalled();
});

it('says that automatic play is on until the boss appears', async () => {
  await start(40);
  await playUntil(() => player.screen === 'MainlineMapView');
  MainLineAutoFightMgr.it.autoFight = GlobalData.player.autoForward = true;
  const before = player.sees('imgAutoFightTips');
  // Only waits, for up to a minute, and taps nothing, so automatic play has to reach the boss by
  // itself.
  for (let tries = 0; tries < 600 && !player.sees('btnGO'); tries++) await player.wait(100);
  expect([before, player.sees('imgAutoFightTips')]).toEqual([true, false]);
});

it('continues automatic play in the city, and tells why it stops', async () => {
  await start(40, 1);
  MainlineProxy.re.changeAutoFight();
  for (let minutes = 0; minutes < 12 && stage() < 201; minutes++) {
    await player.wait(60_000);
    // Handles the screens that open above the city. A screen without an entry in `turns` ends this
    // loop, so it can't run forever.
    while (player.screen !== 'MainCityView' && turns[player.screen]) await turns[player.screen]();
  }
  // The second chapter needs a higher level of the player.
  expect([stage(), MainLineAutoFightMgr.it.autoState]).toEqual([201, MainlineAutoFightState.Level]);
  expect(MainLineAutoFightMgr.it.awardList.length).toBeGreaterThan(0);
});

/**
 * Opens the city for a player who has reached stage 202 or a later one, where all switches on the map are unlocked.
 */
async function startLater(stage = 202, step = 0) {
  await start(60, 15);
  Object.assign(
    server.stateOf(merchant, 'story', () => ({})),
    { stage, step },
  );
  // The server keeps this figure apart from the story's state, so it is set to the same stage.
  server.figure(merchant, 'stage', stage);
  // The client has loaded the old stage in `start`, and only a new login makes it load this one.
  await player.leave();
  await player.enter('tester');
  await player.open('MainCityView');
}

it('continues automatic play while the map is open, through story scenes with choices and an outfit contest', async () => {
  await startLater();
  // The wardrobe stays open below the story, with an unfinished outfit.
  DressUtil.openDressMainView();
  await player.open('MainlineChapterView');
  await playUntil(() => player.screen === 'MainlineMapView');
  await player.tap('boxAutoFight');
  // The test taps nothing more: automatic play alone has to get from stage 202 to 304 within 300
  // seconds.
  for (let seconds = 0; seconds < 300 && stage() < 304; seconds++) await player.wait(1_000);
  expect(stage()).toBe(304);
});

describe('a server that fails to take steps', () => {
  const auto = () => MainLineAutoFightMgr.it;
  const toggle = () => MainlineProxy.re.changeAutoFight();
  let asked = 0;

  /** Replaces the server's replies to the next steps, or to another command. Takes each step if `works` is true. */
  function failSteps(times: number, reply: () => Promise<never>, works = false, command: string = CmdCode.MainForward) {
    // Taken before the spy replaces the method. Without it, the replacement would call itself.
    const send = SocketClient.it.send.bind(SocketClient.it);
    asked = 0;
    vi.spyOn(SocketClient.it, 'send').mockImplementation(async (...request) => {
      // Counts only requests with the chosen command. If `times` is 1, the first one gets the
      // false reply and the second goes through, but it still raises `asked` to 2.
      if (request[0] !== command || asked++ >= times) return send(...request);
      // The server really takes the step, and only the client hears of a failure, so the two
      // disagree about the progress.
      if (works) await send(...request);
      return reply();
    });
  }
  const refuse = () => Promise.reject(1);
  /** Fails like a request to which the server doesn't reply. */
  const beSilent = () => new Promise<never>((_, fail) => timer.once(75_000, {}, fail, [-2]));

  // Each row names the command that fails, and the stage and step at which the player is about to
  // send it.
  it.each([
    ['a step', CmdCode.MainForward, 202, 1],
    ['a decision', CmdCode.MainOptSelect, 202, 1],
    ['a won battle', CmdCode.MainBossBattle, 202, 2],
    ['a won outfit contest', CmdCode.MainClothingBattle, 203, 0],
    ['a story scene', CmdCode.MainDialogStage, 303, 0],
  ])(
    'lets the player go on if it has taken %s although it answered with an error',
    async (_, command, begin, walked) => {
      await startLater(begin, walked);
      failSteps(1, refuse, true, command);
      // The client has to find out that the server is ahead of it, or it would never get past this
      // stage.
      await playUntil(() => stage() > begin);
    },
  );

  it.each([
    ['step', CmdCode.MainForward, 1],
    ['decision', CmdCode.MainOptSelect, 1],
    ['battle', CmdCode.MainBossBattle, 2],
  ])('gets a refused %s only once during automatic walking', async (_, command, walked) => {
    await startLater(202, walked);
    await playUntil(() => player.screen === 'MainlineMapView');
    // Nine refusals are ready, so a client that tried again would raise `asked` above 1.
    failSteps(9, refuse, false, command);
    // Switches on automatic walking. Automatic play has a switch of its own, `boxAutoFight`.
    await player.tap('boxAuto');
    await player.wait(30_000);
    expect(asked).toBe(1);
  });

  it('leaves the wardrobe open when the first of two outfits for a contest fails late', async () => {
    await startLater(203);
    await playUntil(() => player.screen === 'DressMainView');
    failSteps(1, beSilent, false, CmdCode.MainClothingBattle);
    await turns.DressMainView();
    // After half a minute without a reply, an error message appears, and the player can tap the button again.
    player.find('btnSave').mouseEnabled = true;
    await playUntil(() => stage() > 203);
    DressUtil.openDressMainView();
    // Lasts until the first outfit's request has failed, 75 seconds after it was sent. By then,
    // the open wardrobe no longer belongs to the contest.
    await player.wait(75_000);
    expect([asked, !!ViewMgr.it.getMediator('DressMainView')]).toEqual([2, true]);
  });

  it('continues automatic play on the chapter screen after an error at a story scene', async () => {
    await startLater(303);
    toggle();
    failSteps(1, refuse, true, CmdCode.MainDialogStage);
    await player.open('MainlineChapterView');
    await player.wait(60_000);
    expect(stage()).toBeGreaterThan(303);
  });

  it('says that automatic play has stopped at a boss', async () => {
    await startLater(202, 2);
    await playUntil(() => player.sees('btnGO'));
    failSteps(9, refuse, false, CmdCode.MainBossBattle);
    GlobalData.player.autoForward = true;
    toggle();
    // Ends as soon as the state changes, after ten seconds at the latest, so that the message is
    // read right after it appears.
    for (let tries = 0; tries < 100 && auto().autoState === MainlineAutoFightState.OnGoing; tries++)
      await player.wait(100);
    // Nine refusals were ready but only three were used, so the client itself gave up after the
    // third.
    expect([asked, player.sees('imgAutoFightTips'), player.tip()]).toEqual([3, false, '超级加速网络异常']);
  });

  describe.each(['MainCityView', 'MainlineMapView'])('automatic play on %s', (screen) => {
    beforeEach(async () => {
      await startLater();
      // In the city, this holds at once and no action is taken. For the map, the player first goes
      // there.
      await playUntil(() => player.screen === screen);
    });

    it.each([
      ['goes on after a refusal', false, CmdCode.MainForward],
      ['goes on after a refused decision', false, CmdCode.MainOptSelect],
      ['goes on if the server has taken a step although it answered with an error', true, CmdCode.MainForward],
    ])('%s', async (_, works, command) => {
      failSteps(1, refuse, works, command);
      toggle();
      await player.wait(60_000);
      // More than one request shows that play went on after the error. The progress can be a later
      // stage or a step after the first.
      expect([asked > 1, auto().canAutoFight, stage() > 202 || step() > 1]).toEqual([true, true, true]);
    });

    it.each([
      ['refuses every step', refuse],
      ['never answers', beSilent],
    ])('stops and says so if the server %s, and can be started again', async (_, reply) => {
      // As many failures as the client accepts before it stops. The fourth request works again,
      // and the second half of the test needs this.
      const tries = 3;
      failSteps(tries, reply);
      toggle();
      // Three requests without a reply take 3 × 75 = 225 seconds, so this is long enough for both
      // cases.
      await player.wait(300_000);
      expect([asked, auto().autoState]).toEqual([tries, MainlineAutoFightState.Interrupted]);
      toggle();
      await player.wait(1_000);
      toggle();
      await player.wait(60_000);
      expect([asked > tries, auto().canAutoFight]).toEqual([true, true]);
    });
  });
});

it('waits in automatic play while the player chooses a talent for a mission, and when they close it', async () => {
  await startLater();
  await playUntil(() => player.screen === 'MainlineMapView');
  await player.tap('boxAutoFight');
  for (let tries = 0; tries < 600 && player.screen !== 'MainlineDispatchPersonView'; tries++) await player.wait(100);
  await player.tap('boxSelect');
  // Five minutes without a choice must not count as a failure, so the state is still `OnGoing`
  // afterwards.
  await player.wait(300_000);
  expect(MainLineAutoFightMgr.it.autoState).toBe(MainlineAutoFightState.OnGoing);
  // The list of talents is above the mission, so it takes two calls to get back to the map.
  await player.close();
  await player.close();
  await player.wait(1_000);
  expect(player.screen).toBe('MainlineMapView');
});

it('continues automatic play from the dialog that lists its rewards', async () => {
  await start(40);
  const run = MainLineAutoFightMgr.it;
  // Sets up a run that has stopped because money was missing, with one reward in its list, so that
  // no real run is needed.
  Object.assign(run, { autoFight: true, autoState: MainlineAutoFightState.MoneyNotEnough });
  run.updateAwardList([new ItemVO(eItem.DIAMONDS, 10)]);
  await player.open('MainlineChapterView');
  await player.wait(600);
  expect(player.screen).toBe('MainLineAutoFightAwardView');
  await player.tap('btnOK');
  await player.wait(3_000);
  // The current stage has opened above the chapters, which shows that play goes on.
  expect(player.screen).not.toBe('MainlineChapterView');
});

it("has no tab for a chapter that doesn't exist", async () => {
  await start();
  const chapters = MainlineProxy.re.getChapterIds();
  // Chapters count from 1, so their number is also the id of the last one. A tab for the chapter
  // after it would have no data.
  vi.spyOn(MainlineProxy.re, 'getCurrentChapterId').mockReturnValue(chapters.length);
  await player.open('MainlineChapterView');
  expect(player.find<List>('listChapter').array).toEqual(chapters);
});

it('pauses automatic play after a login until the player takes a step', async () => {
  await start(40);
  MainlineProxy.re.changeAutoFight();
  await player.leave();
  await player.enter('tester');
  await player.open('MainCityView');
  expect(MainLineAutoFightMgr.it.autoState).toBe(MainlineAutoFightState.Login);
  await playUntil(() => step() === 1);
  // `playUntil` took this step by hand. It ends the pause without another call of
  // `changeAutoFight`.
  expect(MainLineAutoFightMgr.it.canAutoFight).toBe(true);
});

it('keeps automatic walking off when a double tap closes a dialog above its button', async () => {
  await start(60);
  await playUntil(() => stage() > 103 && player.screen === 'MainlineMapView');
  const [talent] = TalentProxy.re.getTalentRefIds();
  await player.open('MainlineDispatchResultView', [talent, { result: true, itemList: [] }]);
  // The second tap comes when the dialog is already closed, and lands on the map where `boxAuto`
  // is.
  await player.tapTwice('btnOK');
  expect([player.screen, GlobalData.player.autoForward]).toEqual(['MainlineMapView', false]);
  // A single tap still works, so the double tap hasn't disabled the switch for good.
  await player.tap('boxAuto');
  expect(GlobalData.player.autoForward).toBe(true);
});

// Two ways back to the map: close the screen in front, or open the chapters and enter the stage
// again.
it.each([
  ['closes it', () => player.close()],
  [
    'returns through the chapters',
    async () => {
      await player.open('MainlineChapterView');
      await playUntil(() => player.screen === 'MainlineMapView');
    },
  ],
])('takes no further step while another screen is in front, until the player %s', async (_, leave) => {
  await start(60);
  await playUntil(() => stage() > 103 && player.screen === 'MainlineMapView');
  await player.tap('boxAuto');
  await player.open('TalentInfoView');
  // Automatic walking had already begun a step in the story. This step may still open other screens: close them.
  await player.closeUntil('TalentInfoView');
  // Measured after these screens are closed, so the coins for the step that had already begun
  // don't count.
  const before = spent();
  await player.wait(30_000);
  expect([player.screen, spent() - before]).toEqual(['TalentInfoView', 0]);
  await leave();
  await player.wait(15_000);
  // The switch isn't tapped again, so new spending means that the walk has continued by itself.
  expect(spent()).toBeGreaterThan(before);
});

it('shows new shop income on the map, and starts automatic walking as soon as it is switched on', async () => {
  await start(60);
  await playUntil(() => stage() > 103 && player.screen === 'MainlineMapView');
  ItemProxy.re.setItemNum(eItem.DOLLAR, 5_000 - player.owns(eItem.DOLLAR));
  await player.wait(60_000);
  // No step is taken during this minute, so only the shop income can raise the displayed number.
  expect(Number(textOf(player.find<TitleResInfoItem>('viewMoney').lbCount))).toBeGreaterThan(5_000);
  const before = step();
  await player.tap('boxAuto');
  await player.wait(10_000);
  expect(step()).toBeGreaterThan(before);
});

it('continues automatic walking in the next stage', async () => {
  await start(60);
  await playUntil(() => stage() > 103 && player.screen === 'MainlineMapView');
  await player.tap('boxAuto');
  const before = stage();
  await playUntil(() => stage() > before && player.screen === 'MainlineMapView');
  await player.wait(15_000);
  // Nothing is tapped after the new stage's map has opened, so this step comes from the switch
  // that was set in the stage before.
  expect(step()).toBeGreaterThan(0);
});
