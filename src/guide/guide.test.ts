/** Tests the new-player guide, which shows new players what to tap, and later gives hints for tasks. */
import { describe, expect, it, vi } from 'vitest';
import { error } from '../../sandbox/game/GameError';
import { table } from '../../sandbox/tables';
import type { GuideNewRef as Row } from '../core/config/GuideNewRef';
import { CGuideUid } from '../core/defs/CGuideUid';
import { EGuideSkip } from '../core/defs/EGuideSkip';
import { EGuideTips } from '../core/defs/EGuideTips';
import { EGuideTrigger } from '../core/defs/EGuideTrigger';
import { EnumGuideType } from '../core/defs/EnumGuideType';
import { Global } from '../core/defs/Global';
import { MainCityTab } from '../core/defs/MainCityTab';
import { NotifyName } from '../core/defs/NotifyName';
import { clock, loader, type Node, stage, timer } from '../engine';
import { tap } from '../engine/testing/pointer';
import { AppFacade } from '../framework/AppFacade';
import { BaseProxy } from '../framework/BaseProxy';
import { EventCenter } from '../framework/EventCenter';
import { openBackOffice } from '../login/testing/backOffice';
import { LayerMgr } from '../mg/view/common/LayerMgr';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { GetWayMgr } from '../model/jump/GetWayMgr';
import { GlobalData } from '../model/player/GlobalData';
import { UserLocalStore } from '../model/player/UserLocalStore';
import { GameMgr } from '../model/session/GameMgr';
import { BigResPathUtils } from '../runtime/assets/BigResPathUtils';
import { LoadManager } from '../runtime/assets/LoadManager';
import { CmdCode } from '../runtime/net/CmdCode';
import { NO_REPLY, SocketClient } from '../runtime/net/SocketClient';
import { handleBack } from '../start/backKey';
import { type GameOptions, game } from '../testing/game';
import type { TestPlayer } from '../testing/TestPlayer';
import { GuideMgr } from './GuideMgr';
import { GuideNewProxy } from './GuideNewProxy';
import { GuideNewRefMgr } from './GuideNewRefMgr';

/**
 * Short enough to end by itself within the 5000 ms that one of the tests below waits without a
 * tap.
 */
const STORY = { frames: ['ui/newOpening2/1.jpg', 'ui/newOpening2/3.jpg'], interval: 2000 };

/** Enters the game, as the client does after everything has loaded. */
async function arrive(player: TestPlayer) {
  // `OpeningView2` drops its animation from the loader when it closes, so each arrival has to put
  // it in again.
  loader.put('ani/OpenningAnimation2.ani', STORY);
  // These fields are set from outside because the tests don't go through the loading itself. The
  // compiler doesn't compare the names with the class here, so a renamed field would go unnoticed
  // until the tests fail.
  Object.assign(LoadManager.ins(), { _isLoaded: true, _isRequestEnd: true });
  GameMgr.it.openGameView();
  await player.wait(600);
}

/**
 * With the default account the same player comes back, and the server still knows the finished
 * steps. Another account name gives a player who begins with the opening story.
 */
async function returns(player: TestPlayer, account = 'tester') {
  await player.leave();
  await player.enter(account);
  await arrive(player);
}

/** Result of a request that the server doesn't answer: it fails after more than a minute. */
const unanswered = () => new Promise<never>((_, reject) => timer.once(75_000, {}, reject, [NO_REPLY]));

/** Returns the id of the step that the player sees, or 0. */
const shown = () => (LayerMgr.it.guideLayer.children.some(({ visible }) => visible) ? Global.logGuideId : 0);

// These tests use the guide's own data table instead of rows made with `step`. In the tour, step
// 201 points at btnMainCity, 203 at btnHome and 204 at btnMainShop.
describe('a new player', () => {
  it('sees the opening story and the tour of the city only once', async () => {
    const { player } = await game();
    await arrive(player);
    const road: unknown[] = [player.screen];
    await player.tap('imgContinue');
    road.push(player.screen);
    for (const name of ['btnMainCity', 'btnHome', 'btnMainShop']) {
      // The guide points at btnMainCity now, so a tap on btnHome must do nothing.
      if (name === 'btnMainCity') await player.tap('btnHome');
      await player.tap(name);
      road.push(Global.curMainCityTab);
    }
    await player.tap('MainTaskView');
    road.push(player.screen, shown());
    await returns(player);
    road.push(player.screen, shown());
    await returns(player, 'somebody new');
    road.push(player.screen);
    const { Building, Home, mainShop } = MainCityTab;
    // The first 0 means that no step is left after the tour. After the second login the city opens
    // at once and still shows no step, whereas the other account gets the story again.
    const walk = ['OpeningView2', 'MainCityView', Building, Home, mainShop, 'MainTaskDialogView', 0];
    expect(road).toEqual([...walk, 'MainCityView', 0, 'OpeningView2']);
  });

  it('can skip the opening story, because the backgrounds of the city are loaded by then', async () => {
    const { player } = await game();
    const ground = BigResPathUtils.getMainShopBg('01');
    // An earlier test may have loaded the background.
    loader.drop(ground);
    await arrive(player);
    // Read while the story is still playing. Later, the city itself could have loaded the
    // background, and the test would prove nothing about loading it ahead of time.
    const isIn = !!loader.getTexture(ground);
    // A tap on the panel only opens the question whether to skip. The story closes at the tap on
    // btnConfirm.
    await player.tap('panel');
    await player.tap('btnConfirm');
    expect([player.screen, isIn]).toEqual(['MainCityView', true]);
  });

  it('continues the guide at the step where they left the game', async () => {
    const { player } = await game();
    await arrive(player);
    // Nobody taps here, so this also covers a story that ends by itself and leads on to step 201.
    await player.wait(5000);
    const steps = [player.screen, shown()];
    await player.tap('btnMainCity');
    await returns(player);
    expect([...steps, player.screen, shown()]).toEqual(['MainCityView', 201, 'MainCityView', 203]);
  });

  it('continues the guide even if the server has missed the end of a group', async () => {
    const { player, server } = await game();
    // The steps are still recorded, only the end of their group fails. `sendGuideEnd` then rejects
    // before it changes `curGroupId`, so the tour doesn't begin in this session (0). After the
    // next login it begins with 201.
    server.answer(CmdCode.GuideEnd, error(1000));
    await arrive(player);
    await player.tap('imgContinue');
    const steps = [shown()];
    await returns(player);
    expect([...steps, shown()]).toEqual([0, 201]);
  });

  // The last column holds functions, not promises. A promise that is rejected while the table is
  // built would count as an unhandled rejection, and the 75 seconds of `unanswered` would start
  // too early.
  it.each([
    ['refuses to record a step', CmdCode.GuideRecord, () => Promise.reject(1000)],
    ["doesn't answer when it records a step", CmdCode.GuideRecord, unanswered],
    ['refuses to end a group', CmdCode.GuideEnd, () => Promise.reject(1000)],
    ["doesn't answer when it ends a group", CmdCode.GuideEnd, unanswered],
  ] as const)('sees the tour of the city even if the server once %s', async (_, code, fail) => {
    const { player } = await game();
    // Renamed, because `it` is already the test function of vitest.
    const { it: client } = SocketClient;
    /** Lets the next request with this code fail. */
    const failOnce = () => {
      // The spy sits on the client object, so the method on the prototype stays intact. Requests
      // with other codes go there; calling `client.send` instead would run into the spy again.
      const send = vi.spyOn(client, 'send').mockImplementation((...request) => {
        if (request[0] !== code) return SocketClient.prototype.send.apply(client, request);
        // Restored before the failure is returned, so that a repeated request reaches the server
        // as usual.
        send.mockRestore();
        return fail();
      });
    };
    failOnce();
    await arrive(player);
    // Longer than the 75 seconds after which an unanswered request fails, so that the guide has
    // time to react to the failure.
    await player.wait(81_000);
    if (player.screen === 'OpeningView2') await player.tap('imgContinue');
    await player.wait(81_000);
    const steps = [shown()];
    for (const name of ['btnMainCity', 'btnHome']) await player.tap(name);
    // The second failure hits the last step of the tour, where both the record of the step and the
    // end of its group are due.
    failOnce();
    await player.tap('btnMainShop');
    await player.wait(81_000);
    // If the step is still shown after the failure, the player has to tap its button once more.
    if (shown() === 204) await player.tap('btnMainShop');
    await player.tap('MainTaskView');
    expect([...steps, player.screen]).toEqual([201, 'MainTaskDialogView']);
  });

  // Here the server itself answers with an error, instead of a single request failing in the
  // client.
  it.each([
    ["can't record a step", CmdCode.GuideRecord],
    ["can't end a group", CmdCode.GuideEnd],
  ] as const)('reaches the main city even if the server %s', async (_, code) => {
    const { player, server } = await game();
    server.answer(code, error(1000));
    await arrive(player);
    if (player.screen === 'OpeningView2') await player.tap('imgContinue');
    // A running tour would ignore this tap, because its first step points at btnMainCity. The tab
    // changes only if the guide no longer holds the player.
    await player.tap('btnHome');
    expect([player.screen, Global.curMainCityTab]).toEqual(['MainCityView', MainCityTab.Home]);
  });
});

describe('while the pictures of the opening story load, a new player', () => {
  /** Enters the game from the login screen. The pictures arrive when the returned function is called. */
  async function waits({ seesNotices = false } = {}) {
    const { player } = await game();
    openBackOffice({ now: () => clock.now() });
    GlobalData.player.activityNoticeSwitch = seesNotices;
    // An earlier test may have loaded the story's pictures. Without a new request for them, there
    // would be nothing to hold back.
    LoadManager.ins().clearOpeningRes();
    await player.open('LoginView');
    const { fetchFile } = loader;
    // The empty function only gives the variable a value for the compiler. The callback of `new
    // Promise` runs at once, so `deliver` is the real function by the time it is returned.
    let deliver = () => {};
    const delivery = new Promise<void>((done) => (deliver = done));
    loader.fetchFile = async (...file) => {
      // Only the story's pictures wait. After `deliver` the promise stays resolved, so later
      // requests for them pass without a delay.
      if (file[0].startsWith('ui/newOpening2/')) await delivery;
      return fetchFile(...file);
    };
    await arrive(player);
    return { player, deliver };
  }

  it('sees the login screen, and then the story alone', async () => {
    const { player, deliver } = await waits();
    const before = player.screen;
    // A dialog that opens meanwhile must not close the login screen.
    await player.open('CommonAlertDialog', ['?']);
    await player.close();
    const between = player.screen;
    deliver();
    await player.wait(100);
    // The list must consist of this one name, which also proves that the login screen has closed.
    expect([before, between, ViewMgr.it.getNameList()]).toEqual(['LoginView', 'LoginView', 'OpeningView2']);
  });

  it('sees no notice about activities until the main city is open', async () => {
    const { player, deliver } = await waits({ seesNotices: true });
    const screens = [player.screen];
    deliver();
    // Long enough for a notice to appear, but the story is still playing. The notice may open only
    // after the tap on imgContinue has led to the main city.
    await player.wait(1000);
    screens.push(player.screen);
    await player.tap('imgContinue');
    await player.wait(1000);
    expect([...screens, player.screen]).toEqual(['LoginView', 'OpeningView2', 'NoticeActivityDialog']);
  });

  it('can skip the story after some seconds', async () => {
    const { player, deliver } = await waits();
    // The pictures are still held back after this time, yet the story's screen has to be open,
    // because its continue button is tapped next.
    await player.wait(11_000);
    await player.tap('imgContinue');
    expect(player.screen).toBe('MainCityView');
    // Lets the held requests finish, so that none of them is left waiting when the next test
    // starts.
    deliver();
  });

  it('can be logged out', async () => {
    const { player, deliver } = await waits();
    await player.leave();
    deliver();
    await player.open('LoginView');
    // Longer than the 11 seconds after which the story opens without its pictures in the test
    // above. Neither the late pictures nor that time limit may open it over the login screen.
    await player.wait(12_000);
    expect(ViewMgr.it.getNameList()).toBe('LoginView');
  });
});

/**
 * Has the same NAME as the game's own proxy, under which `GuideRecruitStaffBO` finds it once it is
 * registered. Reports two workers for every shop.
 */
class BuildingProxy extends BaseProxy {
  static override readonly NAME = 'BuildingProxy';
  getIndustryInfoVO = () => ({ workerNum: 2 });
}

/**
 * Makes a row from the first row of the real table, so that fields which a test doesn't mention
 * have usable values. `own` comes last and wins. By default all steps are in group 1, run no
 * script, and point at the control that the tests tap as btnMainCity.
 */
const step = (refId: number, own: Partial<Row> = {}): Row => ({
  ...table<Row>('GuideNewRef')[0],
  refId,
  group: 1,
  order: refId,
  uiId: CGuideUid.uid103,
  tipType: EGuideTips.Finger,
  exeInfo: {},
  ...own,
});

/** Starts a game whose new-player guide consists of the given steps, and enters the main city. */
async function guided(rows: readonly Row[], auxiliary: readonly Row[] = [], her?: GameOptions['player']) {
  // Group 99 comes first in the table, so `getNextGroup` never returns it as the successor of
  // another group.
  const started = await game({
    player: her,
    tables: { GuideNewRef: [step(110, { group: 99 }), ...rows], GuideNewAuxiliaryRef: auxiliary },
  });
  // An earlier test may have counted logins of the same player on this device.
  UserLocalStore.setGetInfoGuideNum(0);
  await arrive(started.player);
  return started;
}

describe('a step', () => {
  it('ends when the server has counted all its taps, and ignores taps during a request', async () => {
    // The step needs two counted taps. The two calls below come in the same moment, so the second
    // falls into the request of the first and is dropped: the count is 1, and 1 >= 2 is false.
    const { player, server } = await guided([step(1, { must: 1, exeCount: 2 }), step(2), step(3)]);
    // A function, because the current step has to be read anew after each tap.
    const top = () => GuideMgr.it.getCurGroup()?.getTopGuide();
    const trigger = top()?.getTrigger();
    void trigger?.guideNext();
    void trigger?.guideNext();
    await player.wait(20);
    const steps = [top()?.refId];
    // A tap whose request fails doesn't count, so step 1 stays.
    server.answer(CmdCode.GuideRecord, error(1000));
    await player.tap('btnMainCity');
    steps.push(top()?.refId);
    // The count comes from the server's reply, not from the number of taps. With 2 >= 2 the step
    // is complete, and step 2 follows.
    server.answer(CmdCode.GuideRecord, { success: 0, groupId: 1, vo: { refId: 1, count: 2 } });
    await player.tap('btnMainCity');
    expect([...steps, top()?.refId]).toEqual([1, 1, 2]);
  });

  it('is hidden while a dialog covers its control, so that the player can use the dialog', async () => {
    const { player } = await guided([step(1)]);
    const steps = [shown()];
    await player.open('CommonAlertDialog', ['?']);
    // The 0 only means that nothing on the guide's layer is visible. Step 1 hasn't ended, as its
    // return after the dialog shows.
    steps.push(shown());
    await player.tap('btnConfirm');
    expect([...steps, shown()]).toEqual([1, 0, 1]);
  });

  // The columns are the name, the number of logins, `resetRefId` and the expected step. With '-1'
  // there are no steps that lead back, so step 1 is passed over at the second login. With '7' the
  // auxiliary group 7 comes first, which begins with step 701.
  it.each([
    ['is shown at the first login', 1, '-1', 1],
    ['is skipped at a later login', 2, '-1', 2],
    ['is shown after the steps that lead back to it', 2, '7', 701],
  ])('with a rule for later logins %s', async (_, logins, resetRefId, expected) => {
    const rows = [step(1, { resetRefId }), step(2)];
    const { player } = await guided(rows, [step(701, { group: 7 })]);
    // `guided` has already logged in once, so counting starts at 1: two logins need one return.
    for (let login = 1; login < logins; login++) await returns(player);
    expect(shown()).toBe(expected);
  });
});

describe('the script of a step', () => {
  // `external` names the script class, and `own` adds the fields that this script reads from
  // `exeInfo`.
  const doing = (external: string, own: object) => step(1, { exeInfo: { external, ...own } });

  it.each([
    ['keeps a screen open', 'OpeningView2', 'OpeningView2'],
    // This dialog throws an error if it opens without a text.
    ["doesn't open a screen again that has failed", 'CommonHelpDialog', 'MainCityView'],
  ])('%s', async (_, mediatorName, expected) => {
    const { player } = await guided([doing('GuideExeOpenUIByNameBO', { mediatorName })]);
    const screens = [player.screen];
    // Closes the screen while its step is still running. `timeExeUI` checks in every later frame
    // and has to open it again within the 600 ms.
    ViewMgr.it.popByName(mediatorName);
    await player.wait(600);
    expect([...screens, player.screen]).toEqual([expected, expected]);
  });

  it('ends the step when the screen of its feature opens, but not when another screen opens', async () => {
    const { player } = await guided([doing('GuideExeOpenUIByFnIdAndFinishGuideBO', { fnId: 308 }), step(2)]);
    const steps = [shown()];
    for (const fnId of [307, 308]) {
      // A plain object is enough, because the script reads only `fnId` from the screen that has
      // opened. 307 differs from the step's 308 and leaves step 1 in place.
      EventCenter.event(NotifyName.MediatorOpen, { fnId });
      await player.wait(40);
      steps.push(shown());
    }
    expect(steps).toEqual([1, 1, 2]);
  });

  it('counts the workers that the shop already has', async () => {
    const { player } = await guided([
      step(1),
      { ...doing('GuideRecruitStaffBO', { refId: 1 }), refId: 2, exeCount: 3 },
      step(3),
    ]);
    // Registered before step 2 begins, because its script takes the number of workers over as
    // `clickCount`. The first tap ends step 1. The second raises the count from 2 to 3, which is
    // the step's `exeCount`, so step 3 follows.
    AppFacade.it.registerProxy(new BuildingProxy());
    await player.tap('btnMainCity');
    await player.tap('btnMainCity');
    expect(shown()).toBe(3);
  });
});

it('shows developers the id of the step, and lets them skip the group', async () => {
  Global.enableGuideDebug = true;
  const { player } = await guided([step(1), step(2)]);
  // The label is read before the tap, because skipping ends the guide.
  const view = GuideMgr.it.script?.view;
  const label = view?.lblGuideId.text;
  tap(view?.btnSkip as Node);
  await player.wait(40);
  // Switched off before the check, so that a failed expectation doesn't leave the debug mode on
  // for the tests that follow.
  Global.enableGuideDebug = false;
  expect([label, shown(), GuideMgr.it.isActive()]).toEqual(['group:1  guideId:1', 0, false]);
});

describe('a group of steps', () => {
  // `function` is a reserved word and can't be the name of a variable.
  const { force, function: feature } = EnumGuideType;
  // The number equals the one that the test sends with `GuideFirstGotoChapter`, so that this event
  // triggers the group.
  const later = { triggerType: EGuideTrigger.FirstGotoGuide, triggerId: 103 };

  // The order of the rows decides which group comes next. In the first case group 2 follows group
  // 1. In the other two, group 3 stands between them: a group of type `force` then has to wait,
  // and the current group stays 1, while one of type `function` starts nevertheless.
  it.each([
    ['starts if its turn has come', [step(1), step(2, { group: 2, guideType: force, ...later })], 2],
    [
      'waits if another group comes first',
      [step(1), step(3, { group: 3 }), step(2, { group: 2, guideType: force, ...later })],
      1,
    ],
    [
      'of a feature starts even if another group comes first',
      [step(1), step(3, { group: 3 }), step(2, { group: 2, guideType: feature, ...later })],
      2,
    ],
  ])('%s', async (_, rows, expected) => {
    const { player } = await guided(rows);
    EventCenter.event(NotifyName.GuideFirstGotoChapter, 103);
    await player.wait(20);
    expect(GuideNewProxy.re.curGroupId).toBe(expected);
  });

  it('starts when the server has recorded the step that triggers it', async () => {
    const after = { group: 2, triggerType: EGuideTrigger.CompleteGuideId, triggerId: 1, guideType: feature };
    const { player, server } = await guided([step(1), step(2, { ...after, uiId: CGuideUid.uid1 })]);
    // With 0 the server names no next group, so only the trigger, the completed step 1, can start
    // group 2.
    server.answer(CmdCode.GuideEnd, { nextGroupId: 0 });
    await player.tap('btnMainCity');
    expect(shown()).toBe(2);
  });
});

it('gives a hint for a task only when no step of the guide is left', async () => {
  // '101#102' stands for two tasks, and the hint must react to either. The test asks with the
  // second one.
  const exeInfo = { taskId: '101#102', eventId: 28 };
  const way = step(5, {
    group: 5,
    triggerType: EGuideTrigger.MainTaskEvent,
    skipType: EGuideSkip.MaskAndSkip,
    exeInfo,
  });
  const { player, server } = await guided([step(1), way]);
  server.answer(CmdCode.GuideEnd, { nextGroupId: 0 });
  const steps: number[] = [];
  // Sends the event of a task with its location, and notes which step is visible afterwards.
  const asks = async (taskId: number, location: number) => {
    EventCenter.event(NotifyName.MainTaskEvent, taskId, location);
    await player.wait(40);
    steps.push(shown());
  };
  // Step 1 is still running, so the hint doesn't appear, although task and location match. After
  // the tap has ended step 1, location 29 still gives nothing, and 28 shows step 5.
  await asks(102, 28);
  await player.tap('btnMainCity');
  await asks(102, 29);
  await asks(102, 28);
  await player.tap('btnMainCity');
  expect([...steps, shown()]).toEqual([1, 0, 5, 0]);
});

/** Returns a player who has finished the guide, and now gets only hints for tasks. */
async function hinted(hints: readonly Row[]) {
  const { player, server } = await guided([step(1), ...hints], [], { level: 30 });
  // Has to be set before the tap below, which ends group 1. The server then names no further
  // group, and only hints remain.
  server.answer(CmdCode.GuideEnd, { nextGroupId: 0 });
  ViewMgr.it.popAllWithoutMainUI();
  await player.wait(2000);
  // Closes what has opened during the wait. Anything that covers btnMainCity would hide the step
  // and keep the tap from ending it.
  ViewMgr.it.popAllWithoutMainUI();
  await player.tap('btnMainCity');
  return player;
}

it('ends a hint when the player presses the back key of the phone', async () => {
  const [way] = table<Row>('GuideNewRef').filter(({ triggerType }) => triggerType === EGuideTrigger.MainTaskEvent);
  const player = await hinted([way]);
  // `Number` works only for a row with a single task id; a list such as '101#102' would give NaN.
  // The event starts the hint, and the link in the next line opens the screen that holds its
  // control.
  EventCenter.event(NotifyName.MainTaskEvent, Number(way.exeInfo.taskId), way.exeInfo.eventId);
  GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number(way.exeInfo.eventId));
  await player.wait(1500);
  const seen: unknown[] = [player.screen, shown()];
  for (let press = 0; press < 2; press++) {
    handleBack();
    await player.wait(400);
    seen.push(player.screen, shown());
  }
  // The first press ends only the hint and leaves the screen open; the second closes the screen.
  // The screen's name depends on the chosen row, so the first entry is compared with itself.
  expect(seen).toEqual([seen[0], way.refId, seen[0], 0, 'MainCityView', 0]);
});

it('passes a tap on to the part of the control that reacts to taps', async () => {
  const way = table<Row>('GuideNewRef').filter(({ uiId }) => uiId === CGuideUid.uid13);
  const player = await hinted(way);
  const [{ exeInfo }] = way;
  EventCenter.event(NotifyName.MainTaskEvent, Number(exeInfo.taskId), exeInfo.eventId);
  GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number(exeInfo.eventId));
  await player.wait(1500);
  // Checked before the tap: without a visible step the tap would reach the card directly, and the
  // test would say nothing about passing it on.
  expect([player.screen, shown()]).toEqual(['MainlineChapterView', way[0].refId]);
  const card = player.find('boxCard', { list: 'list', row: 0 });
  const { x, y } = card.toGlobal({ x: card.width / 2, y: card.height / 2 });
  // The tap goes to a point on the stage, not to the card, so it first meets whatever covers the
  // card there.
  tap(stage, x, y);
  await player.wait(1000);
  expect(player.screen).toBe('NewPlotDialog');
});

// Each row lists the screen before the first tap and the screen after each tap. It therefore needs
// one entry more than the group has steps: three screens for task 10361 mean two steps.
it.each([
  [10411, ['TalentInfoView', 'TalentBattleInfoDialog', 'TalentTrainingDialog', 'TalentTrainingDialog']],
  [10241, ['TalentInfoView', 'TalentBattleInfoDialog', 'VehicleListView', 'TalentBattleInfoDialog']],
  [10011, ['SoulmateDialog', 'SoulmatePlayerMainDialog', 'SoulmatePlayerMainDialog', 'SoulmateUseItemDialog']],
  [10361, ['FarmView', 'FarmView', 'FarmView']],
])('shows all hints for task %i one after another if the player follows them', async (task, screens) => {
  const way = table<Row>('GuideNewRef').filter(({ group }) => group === task);
  const player = await hinted(way);
  const [{ exeInfo }] = way;
  EventCenter.event(NotifyName.MainTaskEvent, Number(exeInfo.taskId), exeInfo.eventId);
  GetWayMgr.it.pushMediatorOfIdWithoutArgs(Number(exeInfo.eventId));
  await player.wait(1500);
  const seen = [[player.screen, shown()]];
  for (const _ of way) {
    // The centre of the area that the guide points at. The loop can thus follow each hint without
    // knowing the names of the controls.
    const { x, y, width, height } = GuideMgr.it.script!.getSpRect();
    tap(stage, x + width / 2, y + height / 2);
    await player.wait(1500);
    seen.push([player.screen, shown()]);
  }
  // After the last step `way[index]` is undefined, so 0 is expected: the hint has ended.
  expect(seen).toEqual(screens.map((screen, index) => [screen, way[index]?.refId ?? 0]));
});

it('ends a hint when the player leaves the screen to which it belongs', async () => {
  const way = table<Row>('GuideNewRef').filter(({ uiId }) => uiId === CGuideUid.uid143);
  // The task and location are replaced by 1, so that the event below matches whatever the table
  // contains.
  const player = await hinted(way.map((row) => ({ ...row, exeInfo: { taskId: '1', eventId: 1 } })));
  // Sent only once, before both visits. A hint at the second visit would therefore be the old one,
  // which should have ended when the player left the screen.
  EventCenter.event(NotifyName.MainTaskEvent, 1, 1);
  const seen: number[] = [];
  for (let visit = 0; visit < 2; visit++) {
    await player.open('TalentBattleInfoDialog', [900001]);
    await player.wait(1500);
    seen.push(shown());
    ViewMgr.it.popAllWithoutMainUI();
    await player.wait(1500);
  }
  expect(seen).toEqual([way[0].refId, 0]);
});

it('stops at the logout', async () => {
  const { player } = await guided([step(1)]);
  await player.leave();
  // The empty list shows that `GuideNewRefMgr` has removed its groups. This also ends their steps'
  // listening, so that events after the logout can't start one.
  expect([shown(), GuideNewRefMgr.it.getOrderGroups(), ViewMgr.it.getMediatorCount()]).toEqual([0, [], 0]);
});
