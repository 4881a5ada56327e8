/** Tests the login screen: which players may start the game, which messages the others see, and the loading bar. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { channelDocument } from '../../../../sandbox/backend/samples';
import { error } from '../../../../sandbox/game/GameError';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { Session } from '../../../../sandbox/game/Session';
import { Global } from '../../../core/defs/Global';
import { NotifyName } from '../../../core/defs/NotifyName';
import { Lang } from '../../../core/text/Lang';
import { type Callback, runCallback } from '../../../engine';
import { HttpRequest } from '../../../engine/HttpRequest';
import { Socket } from '../../../engine/Socket';
import { socketPair } from '../../../engine/testing/socketPair';
import { AppFacade } from '../../../framework/AppFacade';
import { host } from '../../../framework/host';
import { Utils } from '../../../framework/Utils';
import { AccountManager, type RoleEntry } from '../../../login/account/AccountManager';
import { EServerState } from '../../../login/account/EServerState';
import { type ServerEntry, ServerVO } from '../../../login/account/ServerVO';
import { LoginGameProxy } from '../../../login/LoginGameProxy';
import { LoginProcedure } from '../../../login/LoginProcedure';
import { UIHelper } from '../../../mg/view/tips/UIHelper';
import { UserLocalStore } from '../../../model/player/UserLocalStore';
import { GameMgr } from '../../../model/session/GameMgr';
import { LoadManager, type LoadProgress } from '../../../runtime/assets/LoadManager';
import { GameConfig } from '../../../runtime/boot/GameConfig';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

const { WaitOpen, Repair, Good, Full, Test } = EServerState;

let player: TestPlayer;
let server: GameServer;
/** Reports a new loading stage to the login screen. */
let load: (stage: Partial<LoadProgress>) => void;

/** Opens the login screen for a new player, whose account the platform has already confirmed. */
beforeEach(async () => {
  // The managers are singletons shared by all tests here, so spies from the previous test must go
  // first.
  vi.restoreAllMocks();
  Global.enableGuide = true;
  ({ player, server } = await game());
  await player.leave();
  // No files are loaded in these tests. The mock keeps the screen's callback instead, so `load`
  // can be called only after the start button has been tapped. A stage that names no other values
  // moves the bar to 80% in 100 ms, and neither requests the login nor finishes.
  vi.spyOn(LoadManager.ins(), 'enterGameLoad').mockImplementation((onStage: Callback) => {
    load = (stage) => runCallback(onStage, { value: 0.8, duration: 100, tips: '', request: false, ...stage });
  });
  GameConfig.parseConfig(channelDocument('test'));
  // Without this, the start button would only ask the player to accept the agreements.
  UserLocalStore.setAgreeStatementCheck(true);
  AccountManager.ins().setAccountInfo({ openId: 'newcomer' });
  await player.open('LoginView');
});

/**
 * Gives the login screen a chosen server and the player's roles. By default the server is open and
 * has ID 1, and each role is on that server. Pass null as `entry` for no server at all. The
 * account data is set before the notifications, because these make the screen read it.
 */
function choose(entry: Partial<ServerEntry> | null, roles: Partial<RoleEntry>[] = []) {
  const players = roles.map((role) => ({ serverId: 1, level: 5, ...role }));
  const chosen = { id: 1, name: '临江城', address: 'localhost', port: 1, state: Good, priority: 0, ...entry };
  AccountManager.ins().setPlayerNameUrlResult({ succeed: true, code: 200, content: { players } });
  AccountManager.ins().setLoginServer(entry && new ServerVO(chosen));
  AppFacade.it.sendNotification(NotifyName.INIT_SERVER_ITEM);
  AppFacade.it.sendNotification(NotifyName.ON_REFRESH_CHAPTER);
}

/**
 * Stands for a request that gets no answer.
 */
const never = new Promise<never>(() => {});

/**
 * Returns a connection that is closed before the client can use it.
 */
function closedLine() {
  const [line] = socketPair();
  line.close();
  return line;
}

/**
 * Months count from 0, so 2 is March. The time is local, like the text that the screen shows.
 */
const opening = new Date(2026, 2, 7, 9, 30).getTime();

describe('start button', () => {
  // Each row holds a title, the server, the player's roles and the expected message. An undefined
  // message means that the game starts. The same full server turns away a newcomer but admits a
  // player who has a role there. The angle brackets in the repair notice must appear as plain
  // text, not be taken for markup.
  it.each([
    ['no server', null, [], Lang.b35],
    ['a full server', { state: Full }, [], Lang.p521],
    ['a server under repair', { state: Repair, warning: '<今晚>开放' }, [], '<今晚>开放'],
    ['a server that only testers can enter', { state: Test }, [], Lang.p520],
    ['a server that opens later', { state: WaitOpen, openTime: opening }, [], '2026年3月07日 09:30 开服'],
    ['a full server on which the player has a role', { state: Full }, [{}], undefined],
    ['a server for testers, entered by a tester', { state: Test, testAccount: true }, [], undefined],
  ])('starts the game or shows the reason why not: %s', async (_, entry, roles, tip) => {
    choose(entry, roles);
    await player.tap('btnLogin');
    expect([player.tip(), player.sees('boxLoading'), player.sees('btnLogin')]).toEqual([tip, !tip, !!tip]);
  });

  it('requires that the player accepts the agreements, if the login screen shows them', async () => {
    choose({});
    // Removes the tick that `beforeEach` has set, which also changes the stored choice.
    await player.tap('check');
    await player.tap('btnLogin');
    expect([player.tip(), UserLocalStore.getAgreeStatementCheck()]).toEqual([Lang.w80, false]);
    // Where the box is hidden, the player has no way to accept, so the missing tick must not block
    // the start.
    player.find('boxAgree').visible = false;
    await player.tap('btnLogin');
    expect(player.sees('boxLoading')).toBe(true);
  });

  it('shows banned players the reason for their ban', async () => {
    choose({}, [{ status: 2, abnormalReason: '扰乱行市' }]);
    await player.tap('btnLogin');
    expect(player.text('htmlContent')).toBe('扰乱行市');
  });

  it('loads the list of roles again if the first request has failed, then starts the game', async () => {
    choose({});
    AccountManager.ins().setPlayerNameUrlResult({ succeed: false });
    // The first retry fails and the second succeeds, so the player has to confirm twice.
    const refresh = vi.spyOn(LoginProcedure.ins(), 'refreshRoles').mockResolvedValueOnce(false);
    refresh.mockImplementationOnce(async () => {
      const accounts = AccountManager.ins();
      accounts.setPlayerNameUrlResult({ succeed: true, code: 200 });
      // The new list also brings another chosen server. The screen must take over its name, which
      // is checked at the end.
      accounts.setLoginServer(Object.assign(new ServerVO({ id: 2, name: '云梦泽' } as ServerEntry), { state: Good }));
      return true;
    });
    await player.tap('btnLogin');
    expect(player.text('htmlContent')).toBe(Lang.p516);
    await player.tap('btnConfirm');
    await player.tap('btnConfirm');
    // The game starts right after the second retry, without another tap on the start button.
    expect([refresh.mock.calls.length, player.sees('boxLoading')]).toEqual([2, true]);
    expect(player.text('textDis')).toBe('云梦泽');
  });

  it('disables the button while the list of roles loads', async () => {
    choose({});
    AccountManager.ins().setPlayerNameUrlResult({ succeed: false });
    // The request stays open, so the test can look at the screen in the middle of it. A second tap
    // at this point must not send another request.
    const refresh = vi.spyOn(LoginProcedure.ins(), 'refreshRoles').mockReturnValue(never);
    await player.tap('btnLogin');
    await player.tap('btnConfirm');
    expect([refresh.mock.calls.length, player.find('btnLogin').mouseEnabled]).toEqual([1, false]);
  });
});

describe('loading', () => {
  /** Reports the last loading stage. */
  const finish = () => {
    // The mocked loader doesn't set this by itself, so the test marks the files as loaded. The
    // `finish` stage then reports completion once the bar has reached its end.
    Object.assign(LoadManager.ins(), { _isLoaded: true });
    load({ value: 1, duration: 500, finish: true });
  };

  it('creates a role for a new player, and opens the main city', async () => {
    // Changes a global setting, which `beforeEach` turns on again for the next test.
    Global.enableGuide = false;
    choose({});
    await player.tap('btnLogin');
    // A stage with `request` makes the screen log in to the server while the bar is still moving.
    load({ request: true });
    await player.wait(200);
    // The server has had time to answer, but the city must not open before loading is finished.
    expect(player.screen).toBe('LoginView');
    finish();
    await player.wait(1000);
    expect([player.screen, server.world.byOpenId('newcomer')?.level]).toEqual(['MainCityView', 1]);
  });

  it('moves the bar to the end of a stage before the next stage begins', async () => {
    choose({});
    await player.tap('btnLogin');
    // LoadingBar has already set the width to 0 when loading starts, so the layout's full width of
    // 594 has to be written out in `reached`.
    const full = player.find('pbLoading2').width;
    const reached = () => Math.round((player.find('pbLoading2').width / 594) * 100);
    expect(full).toBe(0);
    load({ value: 0.5, duration: 10_000 });
    await player.wait(1000);
    // One of ten seconds has passed on the way to 50%, so the bar shows 5%.
    expect(reached()).toBe(5);
    // This stage begins early, with the bar still at 5%. The bar first runs to 50% in 300 ms, and
    // only then takes 1000 ms to reach 60%. The waits of 320 and 1020 ms end just after each of
    // these two moves.
    load({ value: 0.6, duration: 1000 });
    await player.wait(320);
    expect(reached()).toBe(50);
    await player.wait(1020);
    expect(reached()).toBe(60);
  });

  it.each([
    ['the login is refused', () => server.answer(CmdCode.PlayerLogin, error(2)), Lang.p1011],
    ['the registration is refused', () => server.answer(CmdCode.PlayerReg, error(2)), Lang.p1011],
    ['the server takes no new players', () => Object.assign(GameConfig, { openRegister: false }), Lang.p524],
    [
      'the connection closes before it is open',
      () => vi.spyOn(Socket, 'open').mockImplementation(closedLine),
      Lang.p1011,
    ],
    [
      'the server does not answer',
      () => vi.spyOn(LoginGameProxy.re, 'sendPlayerLogin').mockReturnValue(never),
      Lang.p1011,
    ],
    ['files are missing', () => AppFacade.it.sendNotification(NotifyName.LOAD_FAIL), Lang.p1011],
  ])('returns to the login if %s', async (_, prepare, text) => {
    // Only records the call, so the test stays on the login screen instead of really leaving it.
    const exit = vi.spyOn(GameMgr.it, 'forceExitGame').mockImplementation(() => {});
    choose({});
    await player.tap('btnLogin');
    // Sets up the failure after the start but before the login request, so that it strikes during
    // loading.
    prepare();
    load({ request: true });
    // Over a minute, because the case without an answer shows its message only after a time limit
    // has run out.
    await player.wait(61_000);
    expect(player.text('htmlContent')).toBe(text);
    await player.tap('btnConfirm');
    expect(exit).toHaveBeenCalledOnce();
  });
});

it.each([
  ['loads', () => {}],
  ['fails', () => Promise.reject(new Error('no script'))],
])('ignores the features script if it %s after the player has left the login', async (_, end) => {
  const { features } = GameMgr;
  let arrive = () => {};
  // The promise settles when the test calls `arrive`. `end` then decides whether the script counts
  // as loaded or as failed.
  GameMgr.features = () => new Promise<void>((done) => (arrive = done)).then(end);
  const connect = vi.spyOn(SocketClient.it, 'connect');
  choose({});
  await player.tap('btnLogin');
  load({ request: true });
  // Waits for the message about the failed login; confirming it leaves this attempt while the
  // script is still on its way.
  await player.wait(61_000);
  await player.tap('btnConfirm');
  // Assigned by hand, because `vi.restoreAllMocks` undoes spies but not a plain assignment.
  GameMgr.features = features;
  await player.open('LoginView');
  // The script of the abandoned attempt arrives while a new login screen is open. It must neither
  // connect to the server nor show an error there.
  arrive();
  await player.wait(1000);
  expect([connect.mock.calls.length, player.sees('htmlContent')]).toEqual([0, false]);
});

it('shows only one message if the server never answers the login', async () => {
  const { send } = Session.prototype;
  // Drops the server's answers to the login and passes on everything else. A regular function is
  // needed, because `this` must be the session that sends.
  vi.spyOn(Session.prototype, 'send').mockImplementation(function (this: Session, envelope) {
    if (String(envelope.messageId) !== CmdCode.PlayerLogin) send.call(this, envelope);
  });
  const messages = vi.spyOn(UIHelper, 'showWayOn');
  choose({});
  await player.tap('btnLogin');
  load({ request: true });
  // Goes on well past the first message, so that a second one would be recorded too.
  await player.wait(100_000);
  expect(messages.mock.calls.map(([{ content }]) => content)).toEqual([Lang.p1011]);
});

it.each([
  [
    'reloads the web page without the cache',
    false,
    async () => new Response(),
    ['index.js reload', 'features.js reload', 'page'],
  ],
  [
    'returns to the login when the web page is out of reach',
    false,
    () => Promise.reject(new Error('no line')),
    ['login'],
  ],
  ['returns to the login in a mini-game', true, async () => new Response(), ['login']],
])('%s if the features script is missing', async (_, isMiniGame, page, expected) => {
  // Records the steps in order. The scripts must be fetched before the page reloads, or the page
  // could start with the old copies from the cache.
  const loaded: string[] = [];
  const { features } = GameMgr;
  GameMgr.features = () => Promise.reject(new Error('404'));
  vi.stubGlobal('location', { href: 'http://localhost/' });
  // This request checks whether the web page can be reached. If it fails, no script is fetched and
  // the player returns to the login. It is separate from the global `fetch` below, which gets the
  // scripts.
  vi.spyOn(HttpRequest, 'fetch').mockImplementation(page);
  vi.spyOn(Utils, 'reload').mockImplementation(() => void loaded.push('page'));
  vi.spyOn(GameMgr.it, 'forceExitGame').mockImplementation(() => void loaded.push('login'));
  choose({});
  host.isMiniGame = isMiniGame;
  await player.tap('btnLogin');
  load({ request: true });
  await player.wait(500);
  expect(player.text('htmlContent')).toBe(Lang.p523);
  // One element has `src` and the other `href`, so both kinds of address must be picked up.
  vi.stubGlobal('document', { querySelectorAll: () => [{ src: 'index.js' }, { href: 'features.js' }] });
  // The cache mode `reload` skips the cached copy and stores the new one in its place.
  vi.stubGlobal('fetch', async (address: string, { cache }: RequestInit) => {
    loaded.push(`${address} ${cache}`);
    return new Response();
  });
  await player.tap('btnConfirm');
  // Restored before the last check, so that a failure there doesn't carry over into later tests.
  host.isMiniGame = false;
  GameMgr.features = features;
  vi.unstubAllGlobals();
  expect(loaded).toEqual(expected);
});

describe('when the client runs as a mini-game inside a host app', () => {
  beforeEach(() => {
    Object.assign(Global, { OPEN_FLAG: 1 });
    host.isMiniGame = true;
    vi.spyOn(AccountManager.ins(), 'getRecommendationServer').mockReturnValue(new ServerVO({ id: 1 } as ServerEntry));
  });
  afterEach(() => {
    // A plain assignment on a shared object, which restoring the mocks would not undo.
    host.isMiniGame = false;
  });

  it.each([
    ['starts the game by itself for a new player', { succeed: true, code: 200 }, true],
    ['waits for the player if the list of roles is missing', { succeed: false, code: 500 }, false],
  ])('%s', async (_, roles, enters) => {
    choose({});
    // Replaces the list that `choose` has set. A successful answer without players means a new
    // player; a failed one leaves open whether the player has roles, so the game must not start by
    // itself.
    AccountManager.ins().setPlayerNameUrlResult(roles);
    AppFacade.it.sendNotification(NotifyName.ON_SDK_LOGIN_SUC);
    expect(player.sees('boxLoading')).toBe(enters);
  });

  // Otherwise a lasting failure would start the game again and again without the player. The
  // server and roles chosen here would allow an automatic start, so only the earlier failure
  // prevents it.
  it('no longer starts the game automatically after loading has failed', async () => {
    vi.spyOn(GameMgr.it, 'forceExitGame').mockImplementation(() => {});
    AppFacade.it.sendNotification(NotifyName.LOAD_FAIL);
    await player.wait(500);
    await player.tap('btnConfirm');
    choose({});
    AppFacade.it.sendNotification(NotifyName.ON_SDK_LOGIN_SUC);
    expect(player.sees('boxLoading')).toBe(false);
  });
});

it("shows the operator's licence number, and opens its web page after a tap", async () => {
  const { gameConfig } = channelDocument('test');
  // The address begins with a space on purpose: it must be trimmed before the browser opens it.
  const licence = { icpText: '示例备2026000000号', icpUrl: ' https://records.example.org' };
  GameConfig.parseConfig({
    gameConfig: { ...gameConfig, channelJsonConfigs: { ...gameConfig.channelJsonConfigs, ...licence } },
  });
  choose({});
  const open = vi.spyOn(SdkPlatform.instance, 'openBrowser').mockImplementation(() => {});
  await player.tap('lbSl');
  expect([player.text('lbSl'), open.mock.lastCall]).toEqual([licence.icpText, [{ url: licence.icpUrl.trim() }]]);
});

it('lets the player try again if the platform refuses the login after a logout', async () => {
  const logIn = vi.spyOn(SdkPlatform.instance, 'login');
  // Starts from a confirmed login. ChannelLogin ignores taps on the background while `isSdkLogin`
  // is true, so the tap below works only if leaving the game has reset it.
  Object.assign(Global, { isSdkInit: true, isSdkLogin: true });
  GameMgr.it.forceExitGame();
  await player.open('LoginView');
  AppFacade.it.sendNotification(NotifyName.LOGIN_VIEW_BTN_VISIBLE, true);
  expect([player.sees('lbTap'), player.sees('btnLogin')]).toEqual([true, false]);
  await player.tap('imgBG');
  expect(logIn).toHaveBeenCalledOnce();
});

// A refusal and silence must lead to the same result. The wait of 11 seconds is just longer than
// the 10 seconds that ChannelLogin allows for an answer.
it.each([
  ['has refused the login', () => AppFacade.it.sendNotification(NotifyName.LOGIN_VIEW_BTN_VISIBLE, true)],
  ['does not answer for some seconds', () => player.wait(11_000)],
])("starts the platform's login again after a tap on the background if the platform %s", async (_, pass) => {
  Object.assign(Global, { isSdkInit: true, isSdkLogin: false });
  const logIn = vi.spyOn(SdkPlatform.instance, 'login');
  await pass();
  expect(player.sees('lbTap')).toBe(true);
  await player.tap('imgBG');
  // The second tap falls within the second in which ChannelLogin ignores further taps, so the
  // platform's login is called only once.
  await player.tap('imgBG');
  expect(logIn).toHaveBeenCalledOnce();
  choose({});
  // The hint disappears when the new login begins, and choosing a server must not bring it back.
  expect(player.sees('lbTap')).toBe(false);
});
