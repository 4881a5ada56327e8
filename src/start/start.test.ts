/** Tests startup in a web page, a mini-game and the installed app, and the registration of classes. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { packFile } from '../../sandbox/tables/pack';
import { Global } from '../core/defs/Global';
import { isIOSAndMiniGame, Space1_2 } from '../core/defs/HostConstants';
import { MGNotifyName } from '../core/defs/MGNotifyName';
import { NotifyName } from '../core/defs/NotifyName';
import { PlatformType } from '../core/defs/PlatformType';
import { Lang } from '../core/text/Lang';
import { classRegistry, clock, loader, Node, NodeEvent, runCallback, stage } from '../engine';
import { tap } from '../engine/testing/pointer';
import { AppFacade } from '../framework/AppFacade';
import { BaseProxy } from '../framework/BaseProxy';
import { forgetSingles } from '../framework/single';
import type { CommonAlertDialogUI } from '../gen/ui/ui/common/CommonAlertDialogUI';
import { AccountManager } from '../login/account/AccountManager';
import type { ServerEntry } from '../login/account/ServerVO';
import { LayerMgr } from '../mg/view/common/LayerMgr';
import { screenSettings } from '../mg/view/common/screenSettings';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import { UIHelper } from '../mg/view/tips/UIHelper';
import { GameMgr } from '../model/session/GameMgr';
import { BigResPathUtils } from '../runtime/assets/BigResPathUtils';
import { CmdCode } from '../runtime/net/CmdCode';
import { netContext } from '../runtime/net/netContext';
import { ClientBootstrap, type HostOptions } from './ClientBootstrap';
import { fillContexts } from './fillContexts';
import { takeClasses } from './takeClasses';
import '../testing/layouts';

/**
 * Runs `ClientBootstrap` and the commands against a file loader that answers from memory, and
 * checks what they leave in global state, on the stage and in the lists `asked` and `tips`.
 * `beforeEach` drops the singletons and installs the loader, and `start` then runs the client
 * until `Localization` is asked for the agreement. Other tests skip `start`: they register classes
 * with `takeClasses`, send a notification through `AppFacade` and look at the effect. Where the
 * clock is held, time passes by `clock.move` followed by `stage.step`, and `afterEach` releases
 * the clock.
 */
let asked: string[];
let agreementShown: () => void;
/**
 * Paths whose next request fails. One failure uses up one entry, so a path that is listed twice
 * fails twice and then loads.
 */
let missing: string[];

class Localization {
  static ejRules() {}
  static initAgreeStatementIds() {}
  static showAgreeStatement() {
    agreementShown();
  }
}
/**
 * Shared by all tests and not emptied in `beforeEach`. A test that reads it from the front has to
 * empty it first.
 */
const tips: string[] = [];

beforeEach(() => {
  forgetSingles();
  asked = [];
  missing = [];
  classRegistry.add('Localization', Localization);
  vi.spyOn(UIHelper, 'showTips').mockImplementation((text) => tips.push(text as string));
  const files: Record<string, unknown> = {
    'version.json': {},
    'fileconfig.json': {},
    'ref/preRef.json': packFile({}),
    'preui.json': {},
  };
  // Drops the folder and the query, so `res/version.json?v=1` is looked up as `version.json`.
  // Other paths return undefined and aren't recorded, which limits `asked` to the four startup
  // files.
  loader.fetchFile = async (url) => {
    const path = url.replace('res/', '').replace(/\?.*/, '');
    if (path in files) asked.push(path);
    if (missing.includes(path)) {
      missing.splice(missing.indexOf(path), 1);
      throw new Error('404');
    }
    return files[path];
  };
});
afterEach(() => clock.release());

/** Starts the client. Resolves when the user agreement appears, which is the beginning of the login. */
function start(options: HostOptions = {}) {
  // The agreement resolves this promise, and `ClientBootstrap.start` can just reject it. Without
  // the `catch`, a failed startup would leave the test waiting until its timeout.
  return new Promise<void>((resolve, reject) => {
    agreementShown = resolve;
    ClientBootstrap.start({ openStage: async () => {}, ...options }).catch(reject);
  });
}

const nativeRuntime = { config: { setDebugLevel() {} } };

it.each([
  ['a web page', undefined, {}, [PlatformType.WEB, 2, false, 'ui', 0]],
  ['a mini-game', undefined, { isMiniGame: true }, [PlatformType.WX, 2, true, 'wx', 0]],
  ['the installed app', nativeRuntime, {}, [PlatformType.APP, 1, false, 'ui', 0]],
])('reaches the login in %s', async (_, shell, options, expected) => {
  vi.stubGlobal('nativeRuntime', shell);
  await start(options);
  const folder = BigResPathUtils.getGuildNoctivagantBg().split('/')[0];
  // `Space1_2` and `isIOSAndMiniGame` are live bindings of their module, so they must be read
  // after the startup to give the values for this host.
  expect([Global.appType, Space1_2.length, isIOSAndMiniGame, folder, screenSettings.topHeight]).toEqual(expected);
  expect(asked).toEqual(['version.json', 'fileconfig.json', 'ref/preRef.json', 'preui.json']);
});

it('sends a notification before a control handles a tap, unless the guide points at the control', async () => {
  await start();
  const button = stage.addChild(new Node()).size(50, 50);
  const heard: string[] = [];
  // The array is also the caller of the listener, so `offAllCaller(heard)` can remove the listener
  // later.
  AppFacade.dsp.on(NotifyName.GlobalClick, heard, () => heard.push('everybody'));
  button.on(NodeEvent.Tap, button, () => heard.push('button'));
  tap(button);
  classRegistry.add(
    'GuideNodeUtils',
    class {
      /**
       * Makes the button the target of the guide, so the second tap adds `button` to the list
       * without another `everybody`.
       */
      static getGuideScript = (node: Node) => node === button;
    },
  );
  tap(button);
  AppFacade.dsp.offAllCaller(heard);
  button.destroy();
  expect(heard).toEqual(['everybody', 'button', 'button']);
});

it('tries again and shows a message while the list of files fails to load', async () => {
  clock.hold();
  // The first two requests use up both entries and the third succeeds. Failed requests are
  // recorded too, hence the three in the expected result.
  missing = ['version.json', 'version.json'];
  const login = start();
  // The poll runs in real time while the held clock stands still, so the notice stays until the
  // test moves the clock.
  await expect.poll(() => !!stage.getChildByName('startNotice')).toBe(true);
  clock.move(3000);
  stage.step();
  await login;
  expect([asked.filter((path) => path === 'version.json').length, stage.getChildByName('startNotice')]).toEqual([
    3,
    null,
  ]);
});

describe('proxies', () => {
  const proxy = (name: string, hours: string[] = []) =>
    class extends BaseProxy {
      static override readonly NAME = name;
      /**
       * Records the call before it fails. A complete list of names therefore also proves that one
       * failing proxy doesn't stop the others.
       */
      override async dealOClock() {
        hours.push(name);
        throw new Error('this one failed');
      }
    };

  it('are updated in a fixed order at midnight, no matter when they were registered', async () => {
    const hours: string[] = [];
    takeClasses({
      '../login/a.ts': { NoticeProxy: proxy('NoticeProxy', hours), LoginProxy: proxy('LoginProxy', hours) },
    });
    const notices = AppFacade.it.retrieveProxy('NoticeProxy');
    // This `NoticeProxy` writes to an array of its own. If it replaced the first one, its name
    // would be missing from `hours`. The two classes are in separate calls of `takeClasses`, so
    // they aren't reported as a double name.
    takeClasses({
      '../model/b.ts': { BagProxy: proxy('BagProxy', hours), NoticeProxy: proxy('NoticeProxy') },
      './GameCmd.ts': await import('./GameCmd'),
    });
    // Hour 4 is sent as well, but each name is expected once, so just one of the two hours may
    // reach `dealOClock`.
    for (const hour of [0, 4]) AppFacade.it.sendNotification(CmdCode.HourRefreshBc, hour);
    await expect.poll(() => hours).toEqual(['LoginProxy', 'BagProxy', 'NoticeProxy']);
    expect(AppFacade.it.retrieveProxy('NoticeProxy')).toBe(notices);
  });
});

it.each([
  ['an unknown error code', 99999, '', '未知错误:99999'],
  ['an error with a text from the server', 99999, '<b>no</b>', '&lt;b&gt;no&lt;/b&gt;'],
  ['an error without a tip', 1000, 'x', undefined],
])('shows the right tip for %s', async (_, code, text, expected) => {
  takeClasses({ './GameCmd.ts': await import('./GameCmd') });
  // Removes tips of earlier tests. Otherwise `tips[0]` could be an old one, and the case that
  // expects no tip would fail.
  tips.length = 0;
  AppFacade.it.sendNotification(MGNotifyName.NetError, code, text);
  expect(tips[0]).toBe(expected);
});

it('shows a dialog while the client reconnects, and offers the login after five seconds', async () => {
  clock.hold();
  LayerMgr.it.init();
  ViewMgr.it.init();
  takeClasses({ './SocketReconnectCmd.ts': await import('./SocketReconnectCmd') });
  AppFacade.it.sendNotification(NotifyName.START_SOCKET_RECONNECT);
  const { htmlContent, btnConfirm } = ViewMgr.it.getTop()!.getViewComponent() as CommonAlertDialogUI;
  const seen: unknown[] = [];
  // Ten steps of 500 ms make five seconds. Steps 8, 9 and 10 are recorded, at 4000, 4500 and 5000
  // ms: the text gains one dot per step, and the button appears with the last one.
  for (let tick = 1; tick <= 10; tick++) {
    clock.move(500);
    stage.step();
    if (tick >= 8) seen.push(`${htmlContent.html} ${btnConfirm.visible}`);
  }
  expect(seen).toEqual([`${Lang.p308} false`, `${Lang.p308}. false`, `${Lang.p308}..<br>${Lang.p310} true`]);
  AppFacade.it.sendNotification(NotifyName.SOCKET_RECONNECT_SUC);
  // 40 frames of 20 ms give the dialog 800 ms to close before the list of open screens is read.
  for (let frame = 0; frame < 40; frame++) {
    clock.move(20);
    stage.step();
  }
  expect([ViewMgr.it.getNameList(), Global.OPEN_FLAG, tips.at(-1)]).toEqual(['', 5, Lang.p881]);
});

it.each([
  ['offers the login', '', 1],
  ['opens no second dialog after a logout by the server', '账号异地登录', 0],
])("%s if the client can't reconnect", async (_, beKickedDesc, dialogs) => {
  takeClasses({ './SocketReconnectCmd.ts': await import('./SocketReconnectCmd') });
  class LoginGameProxy extends BaseProxy {
    static override readonly NAME = 'LoginGameProxy';
    /**
     * The right side is the parameter of the test, because a bare name in a field initializer
     * doesn't mean the field.
     */
    beKickedDesc = beKickedDesc;
  }
  AppFacade.it.registerProxy(new LoginGameProxy());
  // The method may still be mocked from the previous case, so its counted calls are cleared. The
  // return value is set afterwards, because the reset would remove it.
  const ask = vi
    .spyOn(UIHelper, 'showGameTipsDialog')
    .mockReset()
    .mockReturnValue(undefined as never);
  const exit = vi.spyOn(GameMgr.it, 'exitGame').mockReturnValue();
  AppFacade.it.sendNotification(NotifyName.SOCKET_RECONNECT_FAIL);
  expect(ask).toHaveBeenCalledTimes(dialogs);
  // Presses the confirm button of the dialog, which must exit the game. Without a dialog there is
  // no first call, so undefined is passed and `exitGame` must stay uncalled.
  runCallback(ask.mock.calls[0]?.[0].confirmCallback);
  expect(exit).toHaveBeenCalledTimes(dialogs);
});

it('returns names only for servers that are in the server list', () => {
  fillContexts();
  AccountManager.ins().setServerList([{ id: 7, name: '临江城' } as ServerEntry]);
  expect([netContext.serverName(7), netContext.serverName(8)]).toEqual(['临江城', undefined]);
});
