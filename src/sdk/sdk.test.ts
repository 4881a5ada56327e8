/** Which channel the client runs in, and what channels are told of the player. */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { REG } from '../core/defs/classes';
import { Global } from '../core/defs/Global';
import { PlatformType } from '../core/defs/PlatformType';
import { stage } from '../engine';
import { host } from '../framework/host';
import { ScreenAdapter } from '../framework/ScreenAdapter';
import { forgetSingles } from '../framework/single';
import { GlobalData } from '../model/player/GlobalData';
import type { PlayerData } from '../model/player/PlayerData';
import { GameConfig } from '../runtime/boot/GameConfig';
import { WindowMgr } from '../runtime/boot/WindowMgr';
import { LogMgr } from '../runtime/log/loggers';
import { SdkPlatform } from './SdkPlatform';
import { SdkUtils } from './SdkUtils';

class SdkForNative extends SdkPlatform {}
class SdkForKbH5 extends SdkPlatform {}
class SdkForWx extends SdkPlatform {}

beforeEach(() => {
  LogMgr.disableAll();
  forgetSingles();
  for (const [name, type] of Object.entries({ SdkForNative, SdkForKbH5, SdkForWx })) REG(name, type);
});

afterEach(() => {
  host.isMiniGame = false;
  GlobalData.dispose();
});

it.each([
  ['?native=1&web=1', false, 'SdkForNative', true],
  ['?native=0', false, 'SdkForNative', true],
  ['?web=dd', false, 'SdkForKbH5', false],
  ['?native=', false, 'SdkForTest', false],
  ['?native=1', true, 'SdkForWx', false],
])('%s in a mini-game: %s', (query, isMiniGame, adapter, isNative) => {
  host.isMiniGame = isMiniGame;
  WindowMgr.ins().url = `http://localhost/${query}`;
  SdkUtils.init();
  expect([SdkPlatform.instance.constructor.name, SdkPlatform.isNative]).toEqual([adapter, isNative]);
});

it('covers the whole page of a mini-game with a picture until the login screen stands', () => {
  const shown = [false, true].map((isMiniGame) => {
    host.isMiniGame = isMiniGame;
    SdkUtils.showPreLoadingBg();
    return stage.children.length;
  });
  ScreenAdapter.init(360, 864);
  stage.hooks.event('resize');
  const { x, y, displayWidth, displayHeight } = stage.children[0];
  expect([x <= 0, y <= 0, x + displayWidth >= 750, y + displayHeight >= 1800]).toEqual([true, true, true, true]);
  ScreenAdapter.init();
  SdkUtils.removePreLoadingBg();
  expect([...shown, stage.children.length]).toEqual([0, 1, 0]);
});

it('hides purchases only from reviewers of an iOS mini-game', () => {
  Global.isAudit = true;
  const hidden = [true, false].flatMap((isMiniGame) =>
    [PlatformType.IOS, PlatformType.ANDROID].map((platform) => {
      host.isMiniGame = isMiniGame;
      Global.platformName = platform;
      return SdkUtils.hideRecharge;
    }),
  );
  Global.isAudit = false;
  expect(hidden).toEqual([true, false, false, false]);
});

it.each([
  [1, true],
  ['1', true],
  [2, false],
  ['true', false],
  [undefined, false],
])('advertisements set to %s', (isOpenAD, expected) => {
  GameConfig.gameConfigInfo = { gameConfig: { channelJsonConfigs: { isOpenAD } } };
  expect(new SdkPlatform().isOpenAD()).toBe(expected);
});

it('tells of a role, or that there is none yet', () => {
  const sdk = new SdkPlatform();
  expect(sdk.getPlayerInfo()).toMatchObject({ roleId: '0', roleName: '', partyName: '无', serverId: '0' });
  GlobalData.player = { playerId: 7, nickname: '宁', level: 3, vipLevel: 1, guildId: 12 } as PlayerData;
  expect(sdk.getPlayerInfo()).toMatchObject({ roleId: '7', roleName: '宁', partyName: '12' });
  const order = { gameOrderId: 'order 5', productId: 'p' } as Parameters<SdkPlatform['getPayInfo']>[0];
  expect(sdk.getPayInfo(order)).toMatchObject({ custom: 'order 5', productId: 'p', playerId: 7 });
});
