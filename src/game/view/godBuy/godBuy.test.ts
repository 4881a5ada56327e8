/**
 * Tests god packs (恭请财神), with which players buy gods for their temple. The gods are sold one after another, and are
 * unlocked only after a successful payment.
 */
import { expect, it } from 'vitest';
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { EventCenter } from '../../../framework/EventCenter';
import { RPMgr } from '../../../framework/RPMgr';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { TempleProxy } from '../../../model/temple/TempleProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import { MainCityIconCustomChecker } from '../mainCity/MainCityIconCustomChecker';

// Plays the sale of gods from the main city, with a new game for each test and waits that let days
// pass. `curRefId` tells which offer is on sale, and 0 means none. The tests cover a failed and a
// successful payment, an offer that nobody buys, and a god obtained without the pack.
it('unlocks the god that the player has paid for, and offers the next god on the following day', async () => {
  const { player } = await game({ player: { level: 15 }, open: 'MainCityView' });
  const badge = (fnId: eFnId) => RPMgr.isShow(RPPathMgr.prePath(fnId));
  const open = async (way: eGetWay) => {
    GetWayMgr.it.pushMediatorOfId(way);
    await player.wait(500);
  };
  expect([badge(eFnId.GodBuy1), badge(eFnId.GodBuy2)]).toEqual([true, false]);
  await open(eGetWay.GodBuy1);
  // The badge was on before the screen opened. Opening it saves the visit, which turns the badge
  // off.
  expect([player.text('lbName'), player.text('btnBuy'), badge(eFnId.GodBuy1)]).toEqual(['招财神', '￥30购买', false]);
  // Without a payment SDK, the payment fails, so the god stays locked.
  await player.tap('btnBuy');
  // `GodBuyMain` leaves when an `ItemRewardDialog` closes. A failed payment brings up no such
  // dialog, so the test sends the event itself, and the screen must close without presenting the
  // god.
  EventCenter.eventAll(NotifyName.DIALOG_CLOSE, 'ItemRewardDialog');
  await player.wait(500);
  // 3 is the id of the god, not of the offer.
  expect([player.screen, TempleProxy.re.getInfo(3)?.unlock]).toEqual(['MainCityView', false]);

  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
  await open(eGetWay.GodBuy1);
  await player.tap('btnBuy');
  await player.wait(500);
  expect(player.screen).toBe('ItemRewardDialog');
  // Closing the real reward dialog makes `GodBuyMain` leave. The purchase is now recorded, so
  // `GodBuyTip` follows.
  await player.close();
  await player.wait(500);
  expect([player.screen, player.text('lbName'), TempleProxy.re.getInfo(3)?.unlock]).toEqual([
    'GodBuyTip',
    '招财神已请进五路财神庙',
    true,
  ]);
  await player.tap('btnGo');
  await player.wait(500);
  expect([player.screen, player.text('titleName')]).toEqual(['TempleMain', '招财神']);
  // Nothing is on sale for the rest of the day after the purchase. Offer 2 appears once a day has
  // passed.
  expect(TempleProxy.re.getBuyInfo()?.curRefId).toBe(0);
  await player.wait(Day);
  expect(TempleProxy.re.getBuyInfo()?.curRefId).toBe(2);
});

it("sells only one god at a time, even if the player's level is high enough for the next one", async () => {
  const { player } = await game({ player: { level: 22 }, open: 'MainCityView' });
  // Neither the level nor three days of waiting bring the next offer while the first one is
  // unsold.
  await player.wait(3 * Day);
  const gods = [eFnId.GodBuy1, eFnId.GodBuy2, eFnId.GodBuy3];
  const rows = gods.map((id) => FunctionOpenRefMgr.it.getFunctionOpenRefById(id) ?? undefined);
  const icons = rows.map((row) => MainCityIconCustomChecker.isShowIcon(row));
  // The first row holds the icons in the main city and the second one the badges, which must
  // agree.
  expect([icons, gods.map((id) => RPMgr.isShow(RPPathMgr.prePath(id)))]).toEqual([
    [true, false, false],
    [true, false, false],
  ]);
});

it('takes no payment for a god that the player already has', async () => {
  const { player } = await game({ player: { level: 15, items: { [eItem.TempleCoin]: 200 } }, open: 'MainCityView' });
  const order = { payType: CmdPayType.fiveGodsDirectBuy, productId: 7801 };
  // The player gets god 3 through the temple here, without buying the pack. The offer must end
  // just as it does after a payment.
  await TempleProxy.re.send961(3);
  await player.wait(500);
  expect([TempleProxy.re.getBuyInfo()?.curRefId, RPMgr.isShow(RPPathMgr.prePath(eFnId.GodBuy1))]).toEqual([0, false]);
  // Sends the order directly, because the screen closes itself when there is no offer. The server
  // has to reject it on its own.
  await expect(SocketClient.it.send(CmdCode.GetGameOrderId, order)).rejects.toBeTruthy();
  await player.wait(Day);
  // A god obtained this way doesn't hold up the sequence, so the next offer still comes after a
  // day.
  expect(TempleProxy.re.getBuyInfo()?.curRefId).toBe(2);
});
