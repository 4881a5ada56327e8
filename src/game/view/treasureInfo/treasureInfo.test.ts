/** Tests of treasure packs (聚宝礼包): players buy packs, singly or all at once, and then claim each of them. */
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

/**
 * Plays through purchase and claim on the real screen with a test player and a test SDK.
 * beforeEach starts a new game and opens the screen, so no test depends on another. The tests then
 * tap buttons, use back to return to the screen, and compare items, labels and the badge.
 */
const SCREEN = 'TreasureMainView';
let player: TestPlayer;

beforeEach(async () => {
  // Starts with none of the item, so that the counts in the tests come from the packs alone.
  ({ player } = await game({ player: { level: 15, items: { [eItem.ZhaoMuQuan]: 0 } }, open: 'MainCityView' }));
  SdkPlatform.instance = new SdkForTest();
  // Products are loaded before the screen opens, so the first tap on a buy button already finds
  // its product.
  await RechargeProxy.re.requestRechargeProducts();
  GetWayMgr.it.pushMediatorOfId(eGetWay.TreasureInfo);
  await player.wait(500);
});

/** Returns true if the activity's button on the city screen has a badge. */
const isLit = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.TreasureInfo));
/**
 * Gives the answer time to arrive, then closes whatever lies on top until the treasure screen is
 * in front again.
 */
const back = async () => {
  await player.wait(500);
  while (player.screen !== SCREEN) await player.close();
};

it('lets the player claim a bought pack, but then refuses to sell all packs together', async () => {
  // The same button is tapped twice: the first tap pays and hands out no items, the second claims
  // the 2 items.
  await player.tap('btnBuy');
  await back();
  expect([player.owns(eItem.ZhaoMuQuan), player.text('btnBuy'), isLit()]).toEqual([0, '领 取', true]);
  await player.tap('btnBuy');
  await back();
  expect([player.owns(eItem.ZhaoMuQuan), player.text('btnBuy'), isLit()]).toEqual([2, '已领取', false]);
  const all = { payType: CmdPayType.TreasureBuyActivityAll, productId: 1609 };
  // Sent directly to the server, past the button, to prove that the server itself refuses the
  // order.
  await expect(SocketClient.it.send(CmdCode.GetGameOrderId, all)).rejects.toBeTruthy();
});

it('sells all packs at once, and closes the activity when the player has claimed all of them', async () => {
  await player.tap('btnAll');
  await back();
  for (const tab of [0, 1, 2]) {
    await player.choose('listTab', tab);
    await player.tap('btnBuy');
    await back();
  }
  // The total is 2, as after the first pack alone in the test above, so the other two packs hold
  // none of this item.
  expect([player.owns(eItem.ZhaoMuQuan), TreasureInfoProxy.re.isOpen(eFnId.TreasureInfo)]).toEqual([2, false]);
});

it('closes the screen when the activity ends', async () => {
  await player.wait(7 * Day);
  // Leaves the screen a moment to react after the jump in time.
  await player.wait(500);
  expect(player.screen).not.toBe(SCREEN);
});
