/** Tests of custom packs: the player chooses items, pays, and gets these items. */
import { expect, it } from 'vitest';
import { Day } from '../../../core/defs/Constants';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { stage } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { screenSettings } from '../../../mg/view/common/screenSettings';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { choose, type SelectShopItemRef, type SelectShopRef } from '../../../model/selectShop/selectShopTables';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';

// The first test checks the rule for choosing on plain data, without a game. The others run a
// simulated game: one goes from choosing to paying and on to the end of the activity, and two
// check the frame around the packs. Those two guard the early return and the resize handling in
// the screen's layout code.
it('replaces the oldest choice if a tier is full, and keeps the choices of other tiers', () => {
  const pack = { selectReward1: 2, selectReward2: 1, selectReward3: 0 } as SelectShopRef;
  // Derives the tier from the tens digit, so 11, 12 and 13 are in tier 1, and 21 is in tier 2.
  const row = (refId: number) => ({ refId, order: Math.floor(refId / 10) }) as SelectShopItemRef;
  const picks = [11, 21, 12, 13].map(row);
  // Tier 1 has two places. When 13 comes, 11 is the oldest choice there and drops out, while 21
  // stays although it is older than 12 and 13. The result is grouped by tier and not by time: 12,
  // 13, 21.
  const slots = picks.reduce<(SelectShopItemRef | null)[]>((chosen, one) => choose(pack, chosen, one), []);
  expect(slots.map((slot) => slot?.refId)).toEqual([12, 13, 21]);
});

it('sells a pack once all its items are chosen, and closes the screen when the activity ends', async () => {
  // Both start at zero, so the amounts at the end are exactly what the pack gave.
  const items = { [eItem.DIAMONDS]: 0, [eItem.ZhaoMuQuan]: 0 };
  const { player } = await game({ player: { level: 12, items }, open: 'MainCityView' });
  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
  const order = (productId: number) =>
    SocketClient.it.send(CmdCode.GetGameOrderId, { payType: CmdPayType.SelectShop, productId });
  // Closes whatever has opened on top, such as a reward popup. The wanted screen must be open
  // underneath, or the loop finds no end.
  const back = async (screen: string) => {
    await player.wait(500);
    while (player.screen !== screen) await player.close();
  };
  GetWayMgr.it.pushMediatorOfId(eGetWay.SelectShop);
  await player.wait(500);
  // Sends the order directly, without the button's check for empty slots. The server must refuse
  // it as long as nothing has been chosen.
  await expect(order(7601)).rejects.toBeTruthy();
  await player.wait(1000);
  // The slots are still empty, so this tap opens the dialog and doesn't pay. The same button
  // places the order further below.
  await player.tap('btnBuy');
  expect(player.screen).toBe('SelectShopDialog');
  await player.tap('btnOk');
  expect(player.tip()).toBe('请选择全部奖励');
  await player.choose('list', 0);
  // Raises the event that a tap on an item would cause, which fills the remaining slots by id
  // without searching for their cells.
  for (const refId of [1200, 1201]) EventCenter.event(NotifyName.SELECT_SHOP_CHANGE, refId);
  await player.tap('btnOk');
  await back('SelectShopView');
  await player.tap('btnBuy');
  await back('SelectShopView');
  expect([player.owns(eItem.ZhaoMuQuan), player.owns(eItem.DIAMONDS)]).toEqual([8, 120]);
  // One of two purchases is left, so the pack is still on sale and its entry has been redrawn
  // after the payment.
  expect(player.text('lbName')).toBe('小礼匣(1/2)');
  await player.wait(7 * Day);
  await player.wait(500);
  expect(player.screen).not.toBe('SelectShopView');
});

it('keeps the height of the frame around the packs when the phone is turned', async () => {
  const { player } = await game({ player: { level: 12 }, open: 'MainCityView' });
  GetWayMgr.it.pushMediatorOfId(eGetWay.SelectShop);
  await player.wait(1500);
  // The height once the packs are drawn. Turning the phone changes the page, but the margin below
  // the frame should absorb the difference.
  const { height } = player.find('imgPanel');
  ScreenAdapter.init(390, 844);
  stage.hooks.event('resize');
  const turned = player.find('imgPanel').height;
  // Goes back to the default size, which also shows that the frame survives the way back.
  ScreenAdapter.init();
  stage.hooks.event('resize');
  expect([turned, player.find('imgPanel').height]).toEqual([height, height]);
});

it('opens with a high frame on phones with a notch, although the packs are still missing', async () => {
  const { player } = await game({ player: { level: 12 }, open: 'MainCityView' });
  screenSettings.topHeight = 40;
  GetWayMgr.it.pushMediatorOfId(eGetWay.SelectShop);
  // The setting is shared, so it is reset right after opening. There is no wait before the check,
  // because the frame has to be high before the server's reply brings the packs.
  screenSettings.topHeight = 0;
  expect(player.find('imgPanel').height).toBeGreaterThan(500);
});
