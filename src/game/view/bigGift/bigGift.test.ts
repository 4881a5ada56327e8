/**
 * Tests the screen that sells big packs (锦绣大礼, 驰骋大礼). Some packs are unlocked when the player buys another one, or on a
 * certain day.
 */
import { expect, it } from 'vitest';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { BigGiftProxy } from '../../../model/bigGift/BigGiftProxy';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';

// Plays through two activities with one player, and compares the tabs, the button and the items
// with what each purchase should change. The helpers open a screen by its `eGetWay`, buy with the
// button, or send an order directly to see whether it is rejected. The order of the steps matters,
// because each relies on the purchases and the waiting time before it.
it('offers a second pack after the player has bought the first, and ends the activity after the last one', async () => {
  const { player } = await game({ player: { level: 13, items: { [eItem.ZhaoMuQuan]: 0 } }, open: 'MainCityView' });
  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
  const open = async (way: eGetWay) => {
    GetWayMgr.it.pushMediatorOfId(way);
    await player.wait(500);
  };
  const back = async (screen: string) => {
    // Closes whatever a purchase has opened on top. The wanted screen must already be open
    // underneath, or the loop doesn't reach it.
    while (player.screen !== screen) await player.close();
  };
  const buy = async () => {
    await player.tap('btnBuy');
    await player.wait(500);
    await back('BigGiftView');
  };
  const tabs = () =>
    BigGiftProxy.re
      .getRefMgrByfnId(eFnId.BigGift)
      ?.getTabs()
      .map(({ type }) => type.name);
  const order = (productId: number) =>
    SocketClient.it.send(CmdCode.GetGameOrderId, { payType: CmdPayType.bigGift, productId });

  await open(eGetWay.BigGift);
  expect([player.text('lbTitle'), player.text('btnBuy'), tabs()]).toEqual(['锦绣大礼', '￥6', ['初绽']]);
  // An order for this product is rejected while the first pack, the only one in `tabs()`, hasn't
  // been bought.
  await expect(order(7502)).rejects.toBeTruthy();
  await player.wait(1000);
  await buy();
  // The second tab has appeared, but the screen still shows the pack that was just bought, because
  // the selection is kept by ID.
  expect([player.text('btnBuy'), player.text('lbName'), tabs()]).toEqual(['已购买', '初绽之礼', ['初绽', '盛放']]);
  expect(player.owns(eItem.ZhaoMuQuan)).toBe(3);
  // The pack is sold out now, so another order is rejected even when it is sent without the
  // button.
  await expect(order(7501)).rejects.toBeTruthy();
  // The third tab needs no purchase: it appears after two days.
  await player.wait(2 * Day);
  expect(tabs()).toEqual(['初绽', '盛放', '晚香']);
  await back('MainCityView');

  await open(eGetWay.BigGift1);
  expect([player.text('lbTitle'), BigGiftProxy.re.isOpen(eFnId.BigGift1)]).toEqual(['驰骋大礼', true]);
  await buy();
  await buy();
  // Orders product 7512 twice without the button. Together with the two purchases above, this
  // closes the second activity, while the first one stays open.
  for (const _ of [1, 2]) {
    RechargeProxy.re.requestGetGameOrderId(RechargeProxy.re.getRechargeVOByProductId(7512));
    await player.wait(500);
    await back('BigGiftView');
  }
  expect([BigGiftProxy.re.isOpen(eFnId.BigGift1), BigGiftProxy.re.isOpen(eFnId.BigGift)]).toEqual([false, true]);
});
