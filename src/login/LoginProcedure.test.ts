/** Tests the login while the operator's web server answers correctly, late, wrongly or not at all. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { BackOffice, Mood, Role } from '../../sandbox/backend/BackOffice';
import { Global } from '../core/defs/Global';
import { ProductCode } from '../core/defs/ProductCode';
import { Lang } from '../core/text/Lang';
import { gameContext } from '../core/util/gameContext';
import { localStore } from '../core/util/localStore';
import { clock, timer } from '../engine';
import { HttpRequest } from '../engine/HttpRequest';
import { host } from '../framework/host';
import { forgetSingles } from '../framework/single';
import { Utils } from '../framework/Utils';
import { LayerMgr } from '../mg/view/common/LayerMgr';
import { Loading } from '../mg/view/common/Loading';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import type { AlertFields } from '../mg/view/tips/alertArgs';
import { UIHelper } from '../mg/view/tips/UIHelper';
import { GameMgr } from '../model/session/GameMgr';
import { GameConfig } from '../runtime/boot/GameConfig';
import { LaunchConfig } from '../runtime/boot/LaunchConfig';
import { WindowMgr } from '../runtime/boot/WindowMgr';
import { LogMgr } from '../runtime/log/loggers';
import { Http } from '../runtime/net/Http';
import { type SdkCallback, SdkPlatform } from '../sdk/SdkPlatform';
import { AccountManager } from './account/AccountManager';
import { ServersVO } from './account/ServersVO';
import { LoginProcedure } from './LoginProcedure';
import { openBackOffice } from './testing/backOffice';

/**
 * Local list of servers for the account `ning`. It is removed before each test, because a list
 * left by another test would change which servers are marked.
 */
const OWN_SERVERS = 'ning_Login_Server_Id_List';

/**
 * Answers at once, inside the call to `login`, with whatever `answer` holds at that moment. Tests
 * can therefore change the answer between two logins.
 */
class Channel extends SdkPlatform {
  logins = 0;
  answer: unknown = { openId: 'ning', token: 'a+b' };

  override login(_: object, callback: SdkCallback) {
    this.logins++;
    callback(this.answer);
  }
}

let office: BackOffice;
let count: (part: string) => number;
let roles: Role[];
let channel: Channel;
/** Messages that the player has seen. */
let told: string[];
let question: AlertFields | null;
let entered: number;
/**
 * Created once for all tests, so `beforeEach` clears its calls. Otherwise `toHaveBeenCalledOnce`
 * would also count reloads from earlier cases.
 */
const reload = vi.spyOn(Utils, 'reload').mockImplementation(() => {});

beforeEach(() => {
  LogMgr.disableAll();
  forgetSingles();
  localStore.remove(OWN_SERVERS);
  gameContext.account = () => AccountManager.ins().getAccountInfo();
  clock.hold(0);
  Http.init();
  reload.mockClear();
  Object.assign(Global, { isAcitveQuit: false, isAudit: false });
  // The configuration outlives a login, so without this reset later tests would send no request
  // for it and their counts would be wrong.
  GameConfig.gameConfigInfo = null;
  LaunchConfig.url.al = 0;
  WindowMgr.ins().url = 'http://localhost/';
  LayerMgr.it.init();
  ViewMgr.it.init();
  roles = [{ serverId: 1, level: 12 }];
  // `rolesOf` reads the variable at each request, so a test can assign other `roles` after this
  // setup.
  ({ office, count } = openBackOffice({ rolesOf: () => roles }));
  office.accounts.enter('ning', Date.now());
  SdkPlatform.instance = channel = new Channel();
  told = [];
  question = null;
  entered = 0;
  vi.spyOn(UIHelper, 'showTips').mockImplementation((text) => void told.push(String(text)));
  // Unlike a tip, a dialog is also kept in `question`. That ends the wait in `pass` and lets
  // `confirm` press its button.
  vi.spyOn(UIHelper, 'showGameTipsDialog').mockImplementation((fields) => {
    told.push(fields.content ?? '');
    question = fields;
  });
  // Only counts, so `entered` tells how often a login got to its end, without starting the game.
  vi.spyOn(GameMgr.it, 'loginGame').mockImplementation(() => void entered++);
});

afterEach(() => {
  // Stops what a test left waiting, such as a request to be repeated, so it can't run during the
  // next test's timer updates.
  timer.clearAll(Http);
  timer.clearAll(LoginProcedure.ins());
  clock.release();
});

/** Lets time pass until the condition is true. */
async function until(isDone: () => boolean) {
  // Gives up after 100 steps, or 50 seconds on the held clock, without an error. The caller's own
  // expectations must notice that the condition was never met.
  for (let i = 0; i < 100 && !isDone(); i++) {
    clock.move(500);
    timer.update();
    await new Promise((next) => setTimeout(next, 1));
  }
}

/** Waits until the login is complete, or until a dialog needs an answer from the player. */
async function pass() {
  // Compares with the count at the start, so a second login in the same test waits for its own end
  // and not for the first one's.
  const before = entered;
  await until(() => entered > before || !!question);
  expect(LayerMgr.it.topLayer.children.some((node) => node instanceof Loading && node.visible)).toBe(false);
}

async function enter() {
  LoginProcedure.ins().enterProcedure();
  await pass();
}

/**
 * A visible `Loading` isn't enough, because its first child, the wheel, can be hidden separately.
 */
const isWheelSeen = () =>
  LayerMgr.it.topLayer.children.some((node) => node instanceof Loading && node.visible && node.children[0].visible);

async function confirm() {
  const { confirmCallback } = question!;
  // Cleared before the callback runs. Afterwards, it could wipe out a new dialog, and if it stayed
  // set, `pass` would return at once.
  question = null;
  (confirmCallback as () => void)();
  await pass();
}

const serverName = () => AccountManager.ins().getLoginServer()?.name;

const CONFIG = 'infocenter';
const CHECK = 'account/check';
const SERVERS = 'server/';
const ROLES = 'player/list';
const REFUSAL = '服务器拒绝了请求';

describe('the login can continue after a bad answer', () => {
  // Each row gives the request, the kind of answer, the number of requests sent before the login
  // ends or asks, and the texts shown. A refused login check, for example, is sent 7 times, then
  // the player sees the refusal and `Lang.p523`. Refused characters cost one request and show
  // nothing, since the login goes on without them.
  it.each<[string, Mood, number, string[]]>([
    [CONFIG, 'late', 1, []],
    [CONFIG, 'refuse', 10, [Lang.p1]],
    [CONFIG, 'garbage', 10, [Lang.p1]],
    [CONFIG, 'down', 10, [Lang.p1]],
    [CHECK, 'late', 1, []],
    [CHECK, 'refuse', 7, [REFUSAL, Lang.p523]],
    [CHECK, 'garbage', 7, [Lang.p523]],
    [CHECK, 'down', 7, [Lang.p523]],
    [SERVERS, 'late', 1, []],
    [SERVERS, 'refuse', 4, [Lang.p1]],
    [SERVERS, 'garbage', 4, [Lang.p1]],
    [SERVERS, 'down', 4, [Lang.p1]],
    [ROLES, 'late', 1, []],
    [ROLES, 'refuse', 1, []],
    [ROLES, 'garbage', 4, [Lang.p1]],
    [ROLES, 'down', 4, [Lang.p1]],
  ])('to the request %s: %s', async (path, mood, requests, texts) => {
    office.setMood(path, mood);
    await enter();
    expect([count(path), told]).toEqual([requests, texts]);
    // The server has to recover before the dialog is confirmed, or the repeated request would fail
    // as well.
    office.setMood(path, 'well');
    if (question) await confirm();
    // After a failed check the dialog reloads the page instead of repeating the request, so
    // `entered` can't be expected to rise. The late answer shows no text and takes the other
    // branch.
    if (path === CHECK && texts.length) expect(reload).toHaveBeenCalledOnce();
    else expect([serverName(), entered]).toEqual(['临江城', 1]);
  });
});

it.each([
  ['hides the loading wheel during quick answers', 1, false],
  ['shows the loading wheel while it waits for slow answers', 1000, true],
])('%s', async (_, pace, expected) => {
  let isSeen = false;
  office.setMood(CHECK, 'late');
  LoginProcedure.ins().enterProcedure();
  // Doesn't use `pass`, because the wheel has to be looked at after every step. The pace is the
  // milliseconds per step on the held clock: at 1 the answers seem quick, at 1000 slow.
  while (!entered) {
    clock.move(pace);
    timer.update();
    isSeen ||= isWheelSeen();
    await new Promise((next) => setTimeout(next, 1));
  }
  expect(isSeen).toBe(expected);
});

it('logs in to the platform again in a mini-game, which has no web page to reload', async () => {
  host.isMiniGame = true;
  // Starts the login again at once, which is why the platform is asked twice: at first, and after
  // the dialog.
  vi.spyOn(GameMgr.it, 'forceExitGame').mockImplementation(() => LoginProcedure.ins().enterProcedure());
  office.setMood(CHECK, 'refuse');
  await enter();
  office.setMood(CHECK, 'well');
  await confirm();
  // The flag is shared by all tests, so it is reset before the expectation, which may throw.
  host.isMiniGame = false;
  expect([entered, channel.logins]).toEqual([1, 2]);
});

it.each([CONFIG, CHECK, SERVERS])('offers to repeat the request %s if it gets no answer', async (path) => {
  const { fetch } = HttpRequest;
  // The promise never settles, so only a time limit can end the wait. These calls don't reach the
  // web server, so the final count of 1 is the repeated request alone.
  HttpRequest.fetch = (input, init) =>
    String(input).includes(path) ? new Promise<never>(() => {}) : fetch(input, init);
  await enter();
  expect(told).toEqual([Lang.p1]);
  HttpRequest.fetch = fetch;
  await confirm();
  expect([serverName(), entered, count(path)]).toEqual(['临江城', 1, 1]);
});

it('stops repeating the login check after seven failures', async () => {
  office.setMood(CHECK, 'down');
  await enter();
  await confirm();
  // The failures of the first login still count: after its 7 requests this one sends a single
  // request, 8 in all, and shows the dialog again.
  await enter();
  expect([count(CHECK), told]).toEqual([8, [Lang.p523, Lang.p523]]);
});

it("shows an error without repeating the login check if the platform's login has expired", async () => {
  // No such account was entered at the web server, so the check fails for good and is sent once,
  // not 7 times.
  channel.answer = { openId: 'somebody' };
  await enter();
  expect([count(CHECK), told]).toEqual([1, [Lang.p523]]);
});

describe("the platform's answer", () => {
  // The last column is the expected value of `entered`. After a refusal or null the login stops
  // without any message, so `pass` runs to its step limit.
  it.each([
    ['a refusal', { result: -1 }, 0],
    ['a refusal as text', '{"result":-1}', 0],
    ['null', null, 0],
    ['an account as text', '{"openId":"ning"}', 1],
  ])('can be %s', async (_, answer, ends) => {
    channel.answer = answer;
    await enter();
    expect([entered, told]).toEqual([ends, []]);
  });

  it('is checked only after the player has accepted the agreement, in editions that have one', async () => {
    ProductCode.productCode = 'qo_hk';
    let agree = () => {};
    // Catches the dialog's callback instead of opening it, so the test decides when the player
    // agrees.
    const open = vi.spyOn(ViewMgr.it, 'pushByName').mockImplementation((name, args) => {
      if (name === 'AgreeStatementDialog') agree = args as () => void;
      return true;
    });
    // Nothing ends this wait early, so a check sent without consent would have had 50 seconds to
    // show up.
    await enter();
    expect(count(CHECK)).toBe(0);
    agree();
    await pass();
    open.mockRestore();
    ProductCode.productCode = 'qo_ej';
    expect([count(CHECK), serverName()]).toEqual([1, '临江城']);
  });
});

it("logs in with the account in the web page's address, and shows why the operator server refuses it", async () => {
  // Made from the same name and type as in the address below, so swapping it in is enough for the
  // second attempt to succeed.
  const sign = office.accounts.sign('direct', 'ning', '1');
  Object.assign(LaunchConfig.url, { al: '1', userName: 'ning', userType: '1', sign: 'forged' });
  await enter();
  expect(told).toEqual(['登录链接已失效']);
  LaunchConfig.url.sign = sign;
  await confirm();
  expect([channel.logins, serverName()]).toEqual([0, '临江城']);
});

describe('the next login', () => {
  it('keeps the configuration, but asks the platform and the operator server again', async () => {
    await enter();
    await enter();
    expect([count(CONFIG), channel.logins, count(CHECK), count(SERVERS)]).toEqual([1, 2, 2, 2]);
  });

  it('can use the last login again without another check, but only once', async () => {
    await enter();
    const signed = AccountManager.ins().getAccountInfo()?.serverSign;
    // The first flag skips the platform's login, the second the check. Both are used up by one
    // login, so the third `enter` raises both counts to 2.
    Object.assign(Global, { isIgnoreLoginAfterLogout: true, isIgnoreVerifyLoginAfterLogout: true });
    await enter();
    expect([channel.logins, count(CHECK), count(ROLES), entered]).toEqual([1, 1, 1, 2]);
    expect([AccountManager.ins().getAccountInfo()?.serverSign, signed !== Lang.p66]).toEqual([signed, true]);
    await enter();
    expect([channel.logins, count(CHECK)]).toEqual([2, 2]);
  });

  it('checks the login again if the account has changed', async () => {
    await enter();
    Global.isIgnoreVerifyLoginAfterLogout = true;
    // The platform is asked again, since only the check may be skipped. The earlier check was for
    // `ning`, so a new one is sent for this account, and it fails.
    channel.answer = { openId: 'somebody' };
    await enter();
    expect([count(CHECK), told]).toEqual([2, [Lang.p523]]);
  });
});

it('continues only with the account that logged in last', async () => {
  // Keeps the first check unanswered while the second account logs in. A single request for the
  // servers then proves that the first account's answer was dropped.
  office.setMood(CHECK, 'late');
  office.accounts.enter('mei', Date.now());
  LoginProcedure.ins().enterProcedure();
  await until(() => count(CHECK) === 1);
  LoginProcedure.ins().login2Sdk({ openId: 'mei' });
  await pass();
  expect([AccountManager.ins().getAccountInfo()?.openId, count(SERVERS), entered]).toEqual(['mei', 1, 1]);
});

it('ignores repeated answers from the platform, and all answers after the game has started', async () => {
  await enter();
  LoginProcedure.ins().login2Sdk(channel.answer);
  LoginProcedure.ins().login2Sdk({ result: -1 });
  LoginProcedure.ins().exitProcedure();
  LoginProcedure.ins().login2Sdk({ openId: 'mei' });
  // The condition should never come true; the wait only gives an unwanted check time to appear.
  await until(() => count(CHECK) > 1);
  expect([count(CHECK), entered, AccountManager.ins().getAccountInfo()?.openId]).toEqual([1, 1, 'ning']);
});

it("marks the servers on which the device has logged in before, until the account's characters have loaded", async () => {
  localStore.setJson(OWN_SERVERS, [{ serverId: 2 }]);
  const own = () =>
    AccountManager.ins()
      .getVerServerList(Lang.p2)
      .map(({ id }) => id);
  office.setMood(ROLES, 'refuse');
  await enter();
  // With the characters refused, the stored list decides, which gives server 2. Once they have
  // loaded, the character on server 1 replaces it.
  expect(own()).toEqual([2]);
  expect(await LoginProcedure.ins().refreshRoles()).toBe(false);
  office.setMood(ROLES, 'well');
  expect([await LoginProcedure.ins().refreshRoles(), own()]).toEqual([true, [1]]);
});

it('selects the server of the last login when the characters have loaded, unless the player has chosen another one', async () => {
  roles = [{ serverId: 2, level: 12 }];
  office.setMood(ROLES, 'refuse');
  await enter();
  const accounts = AccountManager.ins();
  const offered = accounts.getLoginServer()?.id;
  office.setMood(ROLES, 'well');
  // Two calls at the same time must lead to the same selection as one.
  await Promise.all([LoginProcedure.ins().refreshRoles(), LoginProcedure.ins().refreshRoles()]);
  expect([offered, accounts.getLoginServer()?.id, ServersVO.curServer?.id]).toEqual([1, 2, 2]);
  // Counts as the player's own choice, so the next refresh must leave server 1 selected although
  // the character is on server 2.
  accounts.setLoginServer(accounts.getServerById(1)!);
  await LoginProcedure.ins().refreshRoles();
  expect(accounts.getLoginServer()?.id).toBe(1);
});
