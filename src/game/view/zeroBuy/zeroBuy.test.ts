/** Tests refunded packs (零元购): players get the price back some days after the purchase. */
import { beforeEach, expect, it } from 'vitest';
import { Day } from '../../../core/defs/Constants';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { RPMgr } from '../../../framework/RPMgr';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { ZeroBuyProxy } from '../../../model/zeroBuy/ZeroBuyProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { zeroBuyBadge } from './zeroBuyCtrl';

/**
 * Each test starts with a new level 12 player who owns 100 diamonds and has the shop screen open.
 * The tests press buttons as a player would, then compare the items owned, the button texts and
 * the badge. One buys with diamonds and follows the pack until its refund, the other pays with
 * real money and also sends orders past the screen.
 */
const SCREEN = 'ZeroMoneyShoppingDialog';
let player: TestPlayer;
/**
 * Gives dialogs half a second to appear after a tap, then closes whatever is on top. The shop must
 * still be open underneath, because the loop stops at nothing else.
 */
const back = async () => {
  await player.wait(500);
  while (player.screen !== SCREEN) await player.close();
};

beforeEach(async () => {
  ({ player } = await game({ player: { level: 12, items: { [eItem.DIAMONDS]: 100 } }, open: 'MainCityView' }));
  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
  GetWayMgr.it.pushMediatorOfId(eGetWay.ZERO_MONEY_SHOPPING);
  await player.wait(500);
});

it('sells a pack for diamonds, and offers the refund on the third day without reopening the screen', async () => {
  await player.tap('btnOk');
  await player.tap('btnConfirm');
  await back();
  expect([player.owns(eItem.DIAMONDS), player.text('btnOk')]).toEqual([0, '领取']);
  // Just under 36 hours are left, so the wait of 1.5 days below ends right after the refund falls
  // due.
  expect(player.text('lbTime')).toMatch(/^1天11:59:\d\d后免费领取$/);
  // This tap comes too early. The badge and the 100 diamonds checked later show that it didn't use
  // up the refund.
  await player.tap('btnOk');
  await player.wait(1.5 * Day);
  await back();
  expect([player.sees('boxTime'), RPMgr.isShow(zeroBuyBadge(1))]).toEqual([false, true]);
  await player.tap('btnOk');
  await back();
  expect([player.owns(eItem.DIAMONDS), player.text('btnOk'), RPMgr.isShow(zeroBuyBadge(1))]).toEqual([
    100,
    '已领取',
    false,
  ]);
  expect(ZeroBuyProxy.re.isGetAllReward()).toBe(false);
});

it('sells a pack for real money once, and only to players with a VIP level', async () => {
  // Asks the server directly, without the check behind the button, to prove that the server
  // refuses the order too.
  const order = () => SocketClient.it.send(CmdCode.GetGameOrderId, { payType: CmdPayType.zeroBuy, productId: 7701 });
  await player.choose('listTab', 2);
  await player.tap('btnOk');
  expect(player.tip()).toBe('VIP等级不足无法购买');
  await expect(order()).rejects.toBeTruthy();
  await player.wait(1000);
  // This payment gives the player a VIP level.
  RechargeProxy.re.requestGetGameOrderId(RechargeProxy.re.getRechargeVOByProductId(1002));
  await back();
  await player.tap('btnOk');
  await back();
  expect([player.text('btnOk'), player.text('lbAmount')]).toEqual(['领取', '60*10']);
  // The player has a VIP level by now, so this refusal is about buying the same pack twice.
  await expect(order()).rejects.toBeTruthy();
});
