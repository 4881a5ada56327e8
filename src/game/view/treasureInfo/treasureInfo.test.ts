/** Treasure packs: bought one by one or all at once, and claimed afterwards. */
import { beforeEach, expect, it } from 'vitest';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { RPMgr } from '../../../framework/RPMgr';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { TreasureInfoProxy } from '../../../model/oneYuan/TreasureInfoProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

const SCREEN = 'TreasureMainView';
let player: TestPlayer;

beforeEach(async () => {
  ({ player } = await game({ player: { level: 15, items: { [eItem.ZhaoMuQuan]: 0 } }, open: 'MainCityView' }));
  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
  GetWayMgr.it.pushMediatorOfId(eGetWay.TreasureInfo);
  await player.wait(500);
});

/** The city's icon. */
const isLit = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.TreasureInfo));
const back = async () => {
  await player.wait(500);
  while (player.screen !== SCREEN) await player.close();
};

it('sells one, which is claimed, and then no longer all at once', async () => {
  await player.tap('btnBuy');
  await back();
  expect([player.owns(eItem.ZhaoMuQuan), player.text('btnBuy'), isLit()]).toEqual([0, '领 取', true]);
  await player.tap('btnBuy');
  await back();
  expect([player.owns(eItem.ZhaoMuQuan), player.text('btnBuy'), isLit()]).toEqual([2, '已领取', false]);
  const all = { payType: CmdPayType.TreasureBuyActivityAll, productId: 1609 };
  await expect(SocketClient.it.send(CmdCode.GetGameOrderId, all)).rejects.toBeTruthy();
});

it('sells all at once, and is gone when all are claimed', async () => {
  await player.tap('btnAll');
  await back();
  for (const tab of [0, 1, 2]) {
    await player.choose('listTab', tab);
    await player.tap('btnBuy');
    await back();
  }
  expect([player.owns(eItem.ZhaoMuQuan), TreasureInfoProxy.re.isOpen(eFnId.TreasureInfo)]).toEqual([2, false]);
});

it('leaves with its activity', async () => {
  await player.wait(7 * Day);
  await player.wait(500);
  expect(player.screen).not.toBe(SCREEN);
});
