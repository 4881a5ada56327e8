/**
 * Tests packs for new players: the newcomer pack, and a gift (刮刮有礼) that players can claim once, after their first
 * payment.
 */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { Day, Hour } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { EventCenter } from '../../../framework/EventCenter';
import { OpenMgr } from '../../../model/funcOpen/OpenMgr';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { NewHandGiftMgr } from '../../../model/newHandGift/NewHandGiftMgr';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Takes a level 11 player through both gifts on a sandbox server, from being locked to being
 * received. The player starts without the item that both gifts contain, so the counts at the end
 * are exactly what the gifts gave. Each test installs the payment platform for tests and requests
 * the list of products before it buys anything.
 */
let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  const items = { [eItem.ZhaoMuQuan]: 0 };
  ({ player, server } = await game({ player: { level: 11, items }, open: 'MainCityView' }));
});

/**
 * Pays for a product directly, without a shop screen. The products must have been requested
 * before, since the order is made from the entry found by its id. The wait lets the results of the
 * payment arrive.
 */
const buy = async (productId: number) => {
  RechargeProxy.re.requestGetGameOrderId(RechargeProxy.re.getRechargeVOByProductId(productId));
  await player.wait(500);
};

/**
 * The named screen must still be open underneath, or the loop finds no match to stop at.
 */
const back = async (screen: string) => {
  while (player.screen !== screen) await player.close();
};

it('shows the newcomer pack from day two, and sells it for two days after the player gets enough VIP experience', async () => {
  expect(NewHandGiftMgr.it.getNewHandGiftRef()).toBeNull();
  await player.wait(Day);
  // Starts a new session on the same server, as a player who returns the next day would. The
  // server keeps its state, while `player` now stands for the new session.
  ({ player } = await game({ server, open: 'MainCityView' }));
  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
  EventCenter.event(NotifyName.OFFLINE_VIEW_CLOSE);
  await player.wait(500);
  expect([player.screen, player.sees('newHandGiftIcon')]).toEqual(['MainCityView', true]);
  await player.tap('newHandGiftIcon');
  await player.wait(500);
  expect([player.screen, player.text('lbProgress'), player.text('lbTime')]).toEqual(['NewHandGiftView', '(0/60)', '']);
  // The button is gray at this point, but a tap must still explain what is missing.
  await player.tap('btnBuy');
  expect(player.tip()).toBe('累计充值60vip经验后方可购买');
  // Proves that the two days count from the payment and not from when the pack appeared: counted
  // from the appearance, about 43 hours would be left, which the pattern below rejects.
  await player.wait(5 * Hour);
  // Buys another product, just for its VIP experience, which takes the progress from 0 to 60.
  await buy(1001);
  await back('NewHandGiftView');
  // The payment has given enough VIP experience, so the two days for buying the pack have begun.
  expect(`${player.text('lbProgress')} ${player.text('lbTime')}`).toMatch(/^\(60\/60\) 剩余时间:4[78]:/);
  await player.tap('btnBuy');
  await player.wait(500);
  expect([player.owns(eItem.ZhaoMuQuan), NewHandGiftMgr.it.isBuy()]).toEqual([10, true]);
  await back('MainCityView');
});

it('gives the scratch gift once, after the first payment', async () => {
  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
  expect(OpenMgr.checkOpenId(eFnId.StartScratchRechargeGift)).toBe(false);
  // The server must refuse the claim before the first payment, even if the client asks for it
  // directly.
  await expect(SocketClient.it.send(CmdCode.StartScratchRechargeGiftGet, { refId: 1 })).rejects.toBeTruthy();
  await buy(1001);
  GetWayMgr.it.pushMediatorOfId(eGetWay.StartScratchRechargeGift);
  await player.wait(500);
  // Closes whatever the payment has opened on top of the gift's dialog.
  await back('StartScratchDialog');
  await player.tap('btnGo');
  await player.wait(500);
  expect(player.owns(eItem.ZhaoMuQuan)).toBe(3);
  // Repeats the claim that the button has just made, to check that the server gives the gift only
  // once.
  await expect(SocketClient.it.send(CmdCode.StartScratchRechargeGiftGet, { refId: 1 })).rejects.toBeTruthy();
});
