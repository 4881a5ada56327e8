/**
 * Checks which message players see if something fails between the first screen and the main city, and that they can
 * continue.
 */
import { afterAll, beforeAll, beforeEach, describe, expect, it } from 'vitest';
import type { Mood } from '../sandbox/backend/BackOffice';
import { setMood } from '../sandbox/backend/backend';
import { error } from '../sandbox/game/GameError';
import { CmdCode } from '../src/runtime/net/CmdCode';
import { Player } from './Player';
import { cutting, serveBuild } from './serveBuild';

/**
 * The time in base 36 gives each run an account of its own, which `beforeAll` can register anew.
 * `isBanned` uses the same name to find the player on the server.
 */
const account = `trouble${Date.now().toString(36)}`;
const password = 'a good secret';

/**
 * All tests share one server and one browser page, so each test begins with the page that the
 * previous one left, and reloads it.
 */
let sandbox: Awaited<ReturnType<typeof serveBuild>>;
let player: Player;

/** Makes something fail, and returns a function that repairs it. */
type Trouble = () => Mend | Promise<Mend>;
type Mend = () => unknown;

const backOffice =
  (path: string, mood: Mood): Trouble =>
  () => {
    setMood(path, mood);
    return () => setMood(path, 'well');
  };

/**
 * Aborts the requests in the browser, so the server isn't involved. The route outlasts a reload of
 * the page, until the repair or the next `beforeEach` removes it.
 */
const noFile =
  (file: RegExp): Trouble =>
  async () => {
    await player.page.route(file, (route) => route.abort());
    return () => player.page.unroute(file);
  };

const gameServer =
  (code: typeof CmdCode.PlayerLogin | typeof CmdCode.PlayerAllData): Trouble =>
  () => {
    sandbox.game.answer(code, error(2));
    return () => sandbox.game.answer(code, null);
  };

/**
 * For the ban: `isBanned` causes that trouble itself, because the player must be in the main city
 * first.
 */
const nothing: Trouble = () => () => {};

beforeAll(async () => {
  sandbox = await serveBuild();
  // The operator's notices can't be loaded in these tests. The client has to continue without showing them or an error
  // message.
  setMood('notice', 'down');
  player = await Player.at(sandbox.address);
  await player.sees('AgreeStatementDialog');
  await player.taps('btnOk');
  await player.sees('AccountDialog');
  await player.types('inputUsername', account);
  await player.types('inputPassword', password);
  await player.taps('labReg');
  await player.taps('btnLogin');
  await player.sees('LoginView');
  await player.taps('btnLogin');
  await player.sees('OpeningView2');
});

// Unblocks files that a failed test has left blocked.
beforeEach(() => player.page.unrouteAll());

afterAll(async () => {
  await player?.leaves();
  setMood('', 'well');
  sandbox?.close();
});

/** Logs in again. The field for the account's name is already filled in. */
async function logsIn() {
  await player.sees('AccountDialog');
  await player.types('inputPassword', password);
  await player.taps('btnLogin');
}

async function starts() {
  await logsIn();
  await player.sees('LoginView');
  await player.taps('btnLogin');
}

/**
 * The ban comes only after the city is open, so its message has to reach a player who is already
 * in the game. The reason given here is the text that the table below expects.
 */
async function isBanned() {
  await starts();
  await player.arrives();
  sandbox.game.ban(sandbox.game.world.byOpenId(account)?.playerId ?? 0, '违规');
}

describe('before the first screen', () => {
  it.each([
    ['the client itself', /\/assets\/index-/],
    ['its second script', /ClientBootstrap/],
  ])('loads %s again after a tap if the first attempt fails', async (_, file) => {
    const mend = await noFile(file)();
    await player.page.reload();
    await player.page.waitForSelector('#fault:visible');
    // The repair has to come before the tap, because the tap loads the file again and would fail a
    // second time.
    await mend();
    await player.page.click('#fault');
    await player.sees('AccountDialog');
  });

  it.each([/\/assets\/index-/, /ClientBootstrap/])(
    'reports a bad connection if %s is incomplete, and loads it again without the cache after a tap',
    async (file) => {
      // The server answers with status 200 and lets the browser cache the cut script for an hour.
      // A plain retry could therefore get the same broken copy even after `script` is null again.
      cutting.script = file;
      await player.page.reload();
      await player.page.waitForSelector('#fault:visible');
      expect(await player.page.textContent('#fault')).toBe('网络不通畅，请重试');
      cutting.script = null;
      await player.page.click('#fault');
      await player.sees('AccountDialog');
    },
  );

  it.each(['Array.prototype.findLast', 'structuredClone'])('warns if the browser is too old for %s', async (name) => {
    await player.page.route(sandbox.address, async (route) => {
      const response = await route.fetch();
      // The added script stands first in the head, so the function is gone before the page's own
      // scripts look for it.
      const page = (await response.text()).replace('<head>', `<head><script>delete ${name}</script>`);
      await route.fulfill({ response, body: page });
    });
    await player.page.reload();
    await player.page.waitForSelector('#fault:visible');
    expect(await player.page.textContent('#fault')).toBe('当前浏览器无法显示游戏画面，请升级或更换浏览器');
  });

  it('loads a script again after a tap, even if the server forbids inline scripts', async () => {
    await player.page.route(sandbox.address, async (route) => {
      const response = await route.fetch();
      // The new header lets the page run scripts from its own server, but no inline ones. The
      // route stays in place for the retry, so that also has to work without inline code.
      await route.fulfill({ response, headers: { 'content-security-policy': "script-src 'self'" } });
    });
    const mend = await noFile(/ClientBootstrap/)();
    await player.page.reload();
    await player.page.waitForSelector('#fault:visible');
    await mend();
    await player.page.click('#fault');
    await player.sees('AccountDialog');
  });

  it('uses another canvas if the first one has lost its WebGL context', async () => {
    await player.page.route(/\/assets\/index-/, async (route) => {
      // Holds back the client's script until the page has made `earlyCanvas` and its context is
      // lost. Otherwise the client could start with a working context, and the test would prove
      // nothing.
      await player.page.waitForFunction(() => {
        const { earlyCanvas: canvas } = globalThis as { earlyCanvas?: HTMLCanvasElement };
        canvas?.getContext('webgl2')?.getExtension('WEBGL_lose_context')?.loseContext();
        return !!canvas;
      });
      await route.continue();
    });
    await player.page.reload();
    await player.sees('AccountDialog');
  });

  it('loads the list of files again by itself if the first attempt fails', async () => {
    const mend = await noFile(/version\.json/)();
    await player.page.reload();
    expect(await player.text('startNotice')).toBe('网络不通畅，请重试');
    await mend();
    await player.sees('AccountDialog');
  });
});

describe('from the login to the main city', () => {
  beforeEach(async () => {
    // Runs after the `beforeEach` at the top of the file, so the page loads without files left
    // blocked.
    await player.page.reload();
  });

  // Columns: the case, the steps that lead to the failure, the failure itself, the message, and
  // the screen after the message is confirmed.
  it.each<[string, () => Promise<void>, Trouble, string, string]>([
    ['the login is down', logsIn, backOffice('account/login', 'down'), '网络不通畅，请重试', 'LoginView'],
    ['the login check is refused', logsIn, backOffice('account/check', 'refuse'), '网络异常', 'AccountDialog'],
    ['the server list is unreadable', logsIn, backOffice('server/', 'garbage'), '网络不通畅，请重试', 'LoginView'],
    [
      'the list of roles is refused',
      starts,
      backOffice('player/list', 'refuse'),
      '拉取服务器状态失败，请重试',
      'MainCityView',
    ],
    ['the data tables are missing', starts, noFile(/\/ref0\./), '服务器火爆，点击重新登录', 'AccountDialog'],
    ['the game server refuses', starts, gameServer(CmdCode.PlayerLogin), '服务器火爆，点击重新登录', 'AccountDialog'],
    [
      "the player's data is refused",
      starts,
      gameServer(CmdCode.PlayerAllData),
      '网络中断，请重新登录',
      'AccountDialog',
    ],
    ['the player is banned', isBanned, nothing, '违规', 'AccountDialog'],
  ])('shows a message and continues if %s', async (_, walk, trouble, text, next) => {
    const mend = await trouble();
    await walk();
    await player.sees('CommonAlertDialog');
    expect(await player.text('htmlContent')).toBe(text);
    // Confirming may try the failed step again, so the repair comes first. If the login was down,
    // for example, the tap leads to `LoginView` without typing the password again.
    await mend();
    await player.taps('btnConfirm');
    // The city counts as open even if a dialog covers it.
    await (next === 'MainCityView' ? player.arrives() : player.sees(next));
  });
});
