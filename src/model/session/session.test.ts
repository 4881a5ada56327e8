/** Tests a session: the platform's SDK starts, the player's data loads, the game opens, and the player logs out. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Global } from '../../core/defs/Global';
import { NotifyName } from '../../core/defs/NotifyName';
import { classRegistry, clock, stage } from '../../engine';
import { tap } from '../../engine/testing/pointer';
import { AppFacade } from '../../framework/AppFacade';
import { BaseProxy } from '../../framework/BaseProxy';
import { EventCenter } from '../../framework/EventCenter';
import { forgetSingles } from '../../framework/single';
import { LayerMgr } from '../../mg/view/common/LayerMgr';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { UIHelper } from '../../mg/view/tips/UIHelper';
import { LoadManager } from '../../runtime/assets/LoadManager';
import { WindowMgr } from '../../runtime/boot/WindowMgr';
import { SocketClient } from '../../runtime/net/SocketClient';
import { SdkPlatform } from '../../sdk/SdkPlatform';
import { GameMgr } from './GameMgr';
import { GameProcedure } from './GameProcedure';

/**
 * Log of what happens in a test, in order: pushed screens, dialog texts, events, and the marks
 * 'login' and 'cleared'. `beforeEach` surrounds a new session with fakes that write to it, and the
 * tests drive `GameProcedure` and `GameMgr` and then check the list. The array is also the owner
 * of the event listeners, so `afterEach` has to remove them before the next `beforeEach` replaces
 * it.
 */
let seen: unknown[];
/**
 * Set when `GameProcedure.sdkInit` calls the fake SDK, so a test must call that first. Each
 * further start of the SDK replaces it.
 */
let answerSdk: (answer: unknown) => void;

const loginProcedure = { enterProcedure: () => seen.push('login'), exitProcedure() {} };

/**
 * Answers the calls that `startupBatch` and `startupReads` make by name. `batch` and `read` are
 * fields, so a test can replace them on the registered instance.
 */
class PlayerProxy extends BaseProxy {
  static override readonly NAME = 'PlayerProxy';
  batch: () => Promise<unknown> = async () => true;
  sendPlayerAllData() {
    return this.batch();
  }
  /**
   * Fails by default, so a normal start in these tests also proves that optional requests may
   * fail.
   */
  read: () => Promise<unknown> = () => Promise.reject(1);
  sendPlayerGetTempData() {
    return this.read();
  }
  override clear() {
    seen.push('cleared');
  }
}

/** Replaces the only instance of a class with `instance`, for code that looks up the class by name. */
const standIn = (name: string, instance: object) =>
  classRegistry.add(
    name,
    class {
      static instance = instance;
      static ins = () => instance;
    } as never,
  );

beforeEach(() => {
  // Must come before the spies below, which would otherwise sit on instances that the session no
  // longer uses.
  forgetSingles();
  clock.hold(10_000);
  seen = [];
  // These are static fields, so they outlive a test. A logout time left over from an earlier test
  // could make the five-second limit swallow the first logout of the next one.
  Object.assign(GameProcedure, { current: null, lastLogoutTime: 0 });
  Object.assign(Global, { enableGuide: true, isAudit: false, OPEN_FLAG: 1 });
  const sdk = {
    // Keeps the callback instead of answering, so that each test decides when, how often and with
    // what the SDK answers.
    init: (_: object, callback: typeof answerSdk) => {
      answerSdk = callback;
    },
    sendMessageToPlatform() {},
  };
  SdkPlatform.instance = sdk as never;
  standIn('LoginProcedure', loginProcedure);
  vi.spyOn(UIHelper, 'showGameTipsDialog').mockImplementation(({ content }) => seen.push(content));
  LayerMgr.it.init();
  ViewMgr.it.init();
  // `push` returns the new length, which is at least 1, so the caller gets true, as if the screen
  // had opened.
  vi.spyOn(ViewMgr.it, 'pushByName').mockImplementation((name) => !!seen.push(name));
  AppFacade.it.registerProxy(new PlayerProxy());
  WindowMgr.ins().url = 'http://localhost/';
});
afterEach(() => {
  EventCenter.ED.offAllCaller(seen);
  clock.release();
});

/**
 * Moves the held clock and then runs a single frame, however long the time is. It doesn't wait for
 * promises.
 */
const wait = (ms: number) => {
  clock.move(ms);
  stage.step();
};

describe("start of the platform's SDK", () => {
  // The last column is the expected number of logins. A bare `true` is no success: it takes a
  // record whose `result` is 1 or true, also as JSON.
  it.each([
    ['does not open the login if the SDK only answers true', [true], 0],
    [
      'opens the login once if the SDK repeats its success as text and as an object',
      [true, '{"result":1}', { result: true }],
      1,
    ],
    ['opens the login if a success follows a failure', [{ result: 0 }, { result: 1 }], 1],
  ])('%s', (_, answers, logins) => {
    GameProcedure.sdkInit();
    for (const answer of answers) answerSdk(answer);
    expect(seen.filter((one) => one === 'login')).toHaveLength(logins);
  });

  // Once the game is requested, even a failure (0) must neither reset `isSdkInit` nor bring up the
  // notice.
  it.each([1, 0])('stays in the game if the SDK answers again with the result %i', (result) => {
    GameProcedure.sdkInit();
    answerSdk({ result: 1 });
    GameMgr.it.requestGame();
    answerSdk({ result });
    expect(seen.filter((one) => one === 'login')).toHaveLength(1);
    expect([Global.isSdkInit, stage.getChildByName('startNotice')]).toEqual([true, null]);
  });

  it('starts the SDK again when the player taps after 20 seconds without an answer', () => {
    GameProcedure.sdkInit();
    wait(20_000);
    expect(stage.getChildByName('startNotice')).toBeTruthy();
    // Spies after the first start, so the count of 1 is the retry alone. The spy still calls the
    // fake, which stores the new callback for the answer below.
    const init = vi.spyOn(SdkPlatform.instance, 'init');
    tap(stage, 20, 20);
    expect([init.mock.calls.length, stage.getChildByName('startNotice')]).toEqual([1, null]);
    answerSdk({ result: 1 });
    expect([stage.getChildByName('startNotice'), seen]).toEqual([null, ['login']]);
  });
});

it.each([
  ['a whole address', 'shell?netOperator=x&mac=y'],
  ['parameters alone', 'netOperator=x&mac=y'],
])("reads the device's data from %s", (_, result) => {
  SdkPlatform.instance.sendMessageToPlatform = (_, callback) => callback?.(JSON.stringify({ result }));
  GameProcedure.getDeviceAgain();
  expect(WindowMgr.ins().urlParams).toMatchObject({ netOperator: 'x', mac: 'y' });
});

describe('entering the main city', () => {
  it("announces that the player's data is loaded, even if an optional request fails", async () => {
    for (const name of [NotifyName.GameInitReqEnd, NotifyName.GameFuncInit, NotifyName.GameRedPointInit])
      EventCenter.ED.on(name, seen, () => seen.push(name));
    GameMgr.it.requestGame();
    // The requests settle through promises, which the held clock doesn't drive, so this polls in
    // real time.
    await expect.poll(() => seen.length).toBe(1);
    // Two calls give two frames. A single `wait(20)` would run just one.
    wait(10);
    wait(10);
    expect(seen).toEqual(['GameInitReqEnd', 'GameFuncInit', 'GameRedPointInit']);
  });

  it('starts the game some seconds later if optional requests get no reply, unless the player logs out', async () => {
    AppFacade.it.retrieveProxy<PlayerProxy>('PlayerProxy')!.read = () => new Promise(() => {});
    const isIn = () => LoadManager.ins().isRequestEnd;
    // A real timer, which fires after the promise callbacks that are already queued. Moving the
    // held clock can't do this.
    const settle = () => new Promise((next) => setTimeout(next));
    GameMgr.it.enter();
    await settle();
    const before = isIn();
    // Leaves while the optional requests are still open. The wait begun by the first `enter` must
    // not end the loading after the logout; the second `enter` needs its own 5 seconds.
    GameMgr.it.exitGame();
    wait(5000);
    await settle();
    const afterLogout = isIn();
    GameMgr.it.enter();
    await settle();
    wait(5000);
    await settle();
    expect([before, afterLogout, isIn()]).toEqual([false, false, true]);
  });

  it('reports requests without a reply after 35 seconds, but only if there are any', async () => {
    const report = vi.spyOn(SocketClient.it, 'unResponseReq');
    GameMgr.it.requestGame();
    await expect.poll(() => LoadManager.ins().isRequestEnd).toBe(true);
    wait(35_000);
    expect(report).not.toHaveBeenCalled();
    // From here on the required request stays open, so the next 35 seconds must bring exactly one
    // report. In the first half, all requests had settled.
    AppFacade.it.retrieveProxy<PlayerProxy>('PlayerProxy')!.batch = () => new Promise(() => {});
    GameMgr.it.enter();
    wait(35_000);
    expect(report).toHaveBeenCalledOnce();
  });

  it("tells the player to log in again if the player's data can't be loaded", async () => {
    AppFacade.it.retrieveProxy<PlayerProxy>('PlayerProxy')!.batch = () => Promise.reject(1);
    GameMgr.it.requestGame();
    await expect.poll(() => seen).toEqual(['网络中断，请重新登录']);
    expect(LoadManager.ins().isRequestEnd).toBe(false);
  });

  it('opens the main city once, when both the data and the files are loaded', () => {
    const loading = LoadManager.ins();
    loading.isRequestEnd = true;
    // With the data but without the files, this call must leave `isRequestEnd` set, or the later
    // call couldn't open the city.
    GameMgr.it.openGameView();
    expect([seen, loading.isRequestEnd]).toEqual([[], true]);
    Object.assign(loading, { _isLoaded: true });
    GameMgr.it.openGameView();
    GameMgr.it.openGameView();
    expect(seen).toEqual(['MainCityView']);
  });
});

it("clears the player's data at logout, and ignores a second logout by the platform within five seconds", () => {
  GameProcedure.sdkInit();
  answerSdk({ result: 1 });
  const logout = vi.fn();
  // Swallows all notifications, so the platform's logout is counted but not carried out. That is
  // why 'cleared' first appears after `forceExitGame`.
  vi.spyOn(AppFacade.it, 'sendNotification').mockImplementation((name) => {
    if (name === NotifyName.FORCE_EXIT_GAME) logout();
  });
  Global.onNativeSendLogoutCallback?.(1);
  // 3 seconds after the first logout, so within the limit of 5.
  clock.move(3000);
  Global.onNativeSendLogoutCallback?.(1);
  expect(logout).toHaveBeenCalledTimes(1);
  GameMgr.it.forceExitGame(true);
  expect([seen, Global.isIgnoreLoginAfterLogout]).toEqual([['login', 'cleared', 'login'], true]);
});
