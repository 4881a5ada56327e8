/** Tests how the client chooses the platform's adapter, and which data the platform gets. */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Global } from '../core/defs/Global';
import { PlatformType } from '../core/defs/PlatformType';
import { GameUtil } from '../core/util/GameUtil';
import { frameAnimations, loader, stage } from '../engine';
import { HttpRequest } from '../engine/HttpRequest';
import { host } from '../framework/host';
import { ScreenAdapter } from '../framework/ScreenAdapter';
import { forgetSingles } from '../framework/single';
import { GlobalData } from '../model/player/GlobalData';
import type { PlayerData } from '../model/player/PlayerData';
import { GameConfig } from '../runtime/boot/GameConfig';
import { LaunchConfig } from '../runtime/boot/LaunchConfig';
import { WindowMgr } from '../runtime/boot/WindowMgr';
import { LogMgr } from '../runtime/log/loggers';
import { SdkForNative } from './SdkForNative';
import { SdkPlatform } from './SdkPlatform';
import { SdkUtils } from './SdkUtils';

beforeEach(() => {
  // The hooks around the tests exist because the adapter, the host flags and the loader are shared
  // by the whole module. A value that one test leaves behind would decide the result of the next.
  LogMgr.disableAll();
  forgetSingles();
});

afterEach(() => {
  Object.assign(host, { isMiniGame: false, isNative: false, nativeRuntime: null });
  loader.basePath = '';
  // A mini-game that reports iOS raises this interval to 100 in `SdkUtils.init()`, so it goes back
  // to 50 here.
  frameAnimations.interval = 50;
  vi.unstubAllGlobals();
  GlobalData.dispose();
});

// The parameter's text decides, not its meaning: "0" is a non-empty text and therefore selects the
// native adapter, while an empty value counts as absent and leads to `SdkForTest`. With both
// `native` and `web`, the earlier entry of `byParameter` wins. In a mini-game the query isn't
// consulted at all.
it.each([
  ['?native=1&web=1', false, 'SdkForNative', true],
  ['?native=0', false, 'SdkForNative', true],
  ['?web=dd', false, 'SdkForKbH5', false],
  ['?native=', false, 'SdkForTest', false],
  ['?native=1', true, 'SdkForWx', false],
])('chooses the adapter for the address %s (in a mini-game: %s)', (query, isMiniGame, adapter, isNative) => {
  host.isMiniGame = isMiniGame;
  WindowMgr.ins().url = `http://localhost/${query}`;
  SdkUtils.init();
  expect([SdkPlatform.instance.constructor.name, SdkPlatform.isNative]).toEqual([adapter, isNative]);
});

describe('a mini-game', () => {
  // Starts the client as a mini-game and returns the device data that was parsed from the start
  // address. The imitated `WxSDK` and the host flag must be in place before `SdkUtils.init()`,
  // because that call already asks the adapter for the system data.
  const start = async (system: object, reply: () => unknown = () => ({})) => {
    vi.stubGlobal('WxSDK', { getSystemInfo: () => system });
    HttpRequest.fetch = async () => new Response(JSON.stringify(reply()));
    host.isMiniGame = true;
    LaunchConfig.init();
    SdkUtils.init();
    // `initBasePath()` calls back after it has set `loader.basePath`, so waiting for the callback
    // lets a test read the final path.
    await new Promise<void>((found) => void SdkUtils.initBasePath(found));
    return LaunchConfig.url.deviceInfo;
  };

  // The limit of 20 is exclusive: a safe area at 20 keeps nothing free, but one at 44 gives 44 +
  // 10 = 54. The button's lower edge gives 80 + 10 = 90. The listed phone model reports 27, which
  // is replaced by 40, so the result is 50.
  it.each([
    [{}, { topHeight: '0', ctrlBtnHeight: 0 }],
    [
      { safeArea: { top: 20 }, memberButton: { bottom: 80 } },
      { topHeight: '0', ctrlBtnHeight: 90 },
    ],
    [
      { safeArea: { top: 44 }, system: 'iOS 15.4' },
      { topHeight: 54, os_version: '15.4' },
    ],
    [
      { safeArea: { top: 27 }, model: 'ANE-AL00' },
      { topHeight: 50, model: 'ANE-AL00' },
    ],
  ])('takes the device data from the host app: %j', async (system, device) => {
    expect(await start(system)).toMatchObject(device);
  });

  // The expected path is the address plus "res/". Without an address in the answer, the build's
  // own address stays in use. The answer `null` can't be read, which ends in the same fallback
  // through the `catch` of `askForBasePath()`. Each start sets the address from the build again,
  // so the address of one case doesn't reach the next.
  it.each([
    ['contains no address', { gameConfig: {} }, 'res/'],
    [
      'contains an address',
      { gameConfig: { channelJsonConfigs: { clientPath: 'https://files/' } } },
      'https://files/res/',
    ],
    [
      'is for a review of the game',
      {
        gameConfig: {
          audit: true,
          channelJsonConfigs: { clientPath: 'https://files/', clientAuditPath: 'https://review/' },
        },
      },
      'https://review/res/',
    ],
    ['is empty', null, 'res/'],
  ])("finds its files if the platform's configuration %s", async (_, document, path) => {
    // The host app's spelling "iOS" is put in lower case before the lookup in `takePlatform()`.
    await start({ platform: 'iOS' }, () => document);
    expect([loader.basePath, Global.platformName]).toEqual([path, PlatformType.IOS]);
  });
});

// With a pixel ratio of 3, 852 is 2556 pixels high and matches an entry of `IPhoneLingDong`, and
// 844 is 2532 and matches `IPhoneFringes`, which overrides the 30 from the address. 1000 matches
// no iPhone, so the address decides. Android skips the iPhone lists and subtracts the status bar:
// 30 - 25 = 5, and 10 - 25 is raised to 0.
it.each([
  [PlatformType.IOS, 852, '', '80'],
  [PlatformType.IOS, 844, '&deviceTopHeight=30', '70'],
  [PlatformType.IOS, 1000, '&deviceTopHeight=30', '30'],
  [PlatformType.IOS, 1000, '', '0'],
  [PlatformType.ANDROID, 844, '&deviceTopHeight=30', '5'],
  [PlatformType.ANDROID, 844, '&deviceTopHeight=10', '0'],
])('on %s, a native shell %i pixels high ("%s") keeps %s free', (platform, innerHeight, query, height) => {
  vi.stubGlobal('innerHeight', innerHeight);
  vi.stubGlobal('devicePixelRatio', 3);
  // Reading the URL parameters sets `Global.platformName` to a guess. This mock determines the
  // guess before `shellTopHeight()` uses it.
  vi.spyOn(GameUtil, 'getPlatformName').mockReturnValue(platform);
  WindowMgr.ins().url = `http://localhost/?native=1${query}`;
  // The parameter `native` selects the adapter, but the height is stored only if this flag is set
  // too.
  host.isNative = true;
  SdkUtils.init();
  expect(LaunchConfig.url.deviceInfo.deviceTopHeight).toBe(height);
});

it('creates the bridge and calls its methods by the names that they have on iOS', () => {
  const calls: string[] = [];
  // Only `callWithAnswer` records its method. Calls through `call` are accepted but don't appear
  // in the list.
  const bridge = { callWithAnswer: (_: unknown, method: string) => calls.push(method), call: () => {} };
  const createBridge = (name: string) => {
    calls.push(name);
    return bridge;
  };
  host.nativeRuntime = { system: 'iOS', createBridge } as never;
  const sdk = new SdkForNative();
  sdk.initBridge();
  sdk.login({}, () => {});
  // The order matters: the bridge is created first, and the login then uses the iOS name, which
  // ends with a colon.
  expect(calls).toEqual(['GameJSBridge', 'login:']);
});

const refuse = () => {
  throw new Error('no such thing');
};

// In the first case a bridge exists but its methods throw. In the second, creating the bridge
// throws, so the adapter has to work without one.
it.each([
  ['methods', () => ({ callWithAnswer: refuse, call: refuse })],
  ['bridge', refuse],
])('continues if the native shell throws an error because it has no %s', (_, createBridge) => {
  host.nativeRuntime = { createBridge } as never;
  const sdk = new SdkForNative();
  sdk.initBridge();
  sdk.globalCallBack(() => {});
  sdk.openBrowser({ url: '' });
  const started = vi.fn();
  sdk.init({}, started);
  // Nothing is awaited before this check, so `init()` has to report success before it returns,
  // even without a working shell.
  expect(started).toHaveBeenCalledWith(true);
});

// The first address contains "web=" a second time, inside the value of `x`, which must not disturb
// the choice.
it.each([
  ['web=ks&x=web=bd', 9],
  ['web=dd', 8],
  ['web=qz', 12],
  ['web=1', 8],
])('uses the right client version for the address ?%s', (query, verId) => {
  vi.stubGlobal('location', { href: `http://localhost/?${query}` });
  expect(new SdkPlatform().getPlayerH5()).toMatchObject({ verId, appkey: '' });
});

it('shows a full-screen picture before the login screen, but only in mini-games', () => {
  const shown = [false, true].map((isMiniGame) => {
    host.isMiniGame = isMiniGame;
    SdkUtils.showPreLoadingBg();
    return stage.children.length;
  });
  // A screen of 360 by 864 is 2.4 times as high as wide, so at a layout width of 750 the height is
  // 1800. The picture is 1670 high and must be enlarged to cover this. The new size has to be set
  // before the event, because the listener reads it from `ScreenAdapter`.
  ScreenAdapter.init(360, 864);
  stage.hooks.event('resize');
  const { x, y, displayWidth, displayHeight } = stage.children[0];
  expect([x <= 0, y <= 0, x + displayWidth >= 750, y + displayHeight >= 1800]).toEqual([true, true, true, true]);
  ScreenAdapter.init();
  SdkUtils.removePreLoadingBg();
  expect([...shown, stage.children.length]).toEqual([0, 1, 0]);
});

it('hides purchases only while a mini-game on iOS is reviewed', () => {
  Global.isAudit = true;
  const hidden = [true, false].flatMap((isMiniGame) =>
    [PlatformType.IOS, PlatformType.ANDROID].map((platform) => {
      host.isMiniGame = isMiniGame;
      Global.platformName = platform;
      return SdkUtils.hideRecharge;
    }),
  );
  // Reset before the check, so that a failed expectation doesn't leave the review mode on for
  // later tests.
  Global.isAudit = false;
  expect(hidden).toEqual([true, false, false, false]);
});

// The number 1 and the text "1" both count. Being truthy isn't enough, as 2 and "true" show.
it.each([
  [1, true],
  ['1', true],
  [2, false],
  ['true', false],
  [undefined, false],
])("allows advertisements only if the operator's switch is 1: %s", (isOpenAD, expected) => {
  GameConfig.gameConfigInfo = { gameConfig: { channelJsonConfigs: { isOpenAD } } };
  expect(new SdkPlatform().isOpenAD()).toBe(expected);
});

it("gives the platform the player's data, or default values before the login", () => {
  const sdk = new SdkPlatform();
  expect(sdk.getPlayerInfo()).toMatchObject({ roleId: '0', roleName: '', partyName: '无', serverId: '0' });
  GlobalData.player = { playerId: 7, nickname: '宁', level: 3, vipLevel: 1, guildId: 12 } as PlayerData;
  expect(sdk.getPlayerInfo()).toMatchObject({ roleId: '7', roleName: '宁', partyName: '12' });
  const order = { gameOrderId: 'order 5', productId: 'p' } as Parameters<SdkPlatform['getPayInfo']>[0];
  // The game's order number travels as `custom`, which `h5Order()` passes on as `cpOrder`. The
  // player's id stays a number here, while `getPlayerInfo()` gives it as text.
  expect(sdk.getPayInfo(order)).toMatchObject({ custom: 'order 5', productId: 'p', playerId: 7 });
});
