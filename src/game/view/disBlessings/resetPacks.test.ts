/**
 * Tests packs that are sold for real money: blessing packs (福泽特惠) and expert packs (行家甄选). Daily packs can be bought
 * again the next day, weekly packs on the next Monday.
 */
import { expect, it } from 'vitest';
import { Day, Hour } from '../../../core/defs/Constants';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Buys packs through a test SDK and moves the clock to check when they are on sale again. `open`
 * starts a new game for each test and stores its player here, where the helpers find it. `back`
 * closes whatever a purchase has opened. The tests look at both sides: what the screen shows, and
 * whether the server accepts an order.
 */
let player: TestPlayer;

const open = async (way: eGetWay) => {
  // The player starts with 0 of the item that the blessing packs contain, so the counts checked
  // later come from the packs alone.
  ({ player } = await game({ player: { level: 14, items: { [eItem.ZhaoMuQuan]: 0 } }, open: 'MainCityView' }));
  // Has to be replaced after the game has started and before the first order, since purchases go
  // through this instance.
  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
  GetWayMgr.it.pushMediatorOfId(way);
  await player.wait(500);
};
/**
 * Waits first, so that dialogs which a purchase opens late are closed too. The loop has no limit
 * of its own and ends only when the given screen is on top.
 */
const back = async (screen: string) => {
  await player.wait(500);
  while (player.screen !== screen) await player.close();
};

it('unlocks a blessing pack when the previous one is bought, and sells both again the next day', async () => {
  await open(eGetWay.DisBlessings);
  const order = { payType: CmdPayType.disBlessings, productId: 7202 };
  // The order skips the dialog, which shows that the server itself refuses a locked pack and
  // doesn't rely on the hidden button.
  await expect(SocketClient.it.send(CmdCode.GetGameOrderId, order)).rejects.toBeTruthy();
  await player.wait(1000);
  expect([player.text('lbLock', { row: 1 }), player.sees('btnTake', { row: 1 })]).toEqual([
    '购买晨露福\n后解锁',
    false,
  ]);
  // The order of the rows matters: row 1 has no visible button until row 0 has been bought.
  for (const row of [0, 1]) {
    await player.tap('btnTake', { row });
    await back('DisBlessingsDialog');
  }
  expect([player.owns(eItem.ZhaoMuQuan), player.text('btnTake', { row: 1 })]).toEqual([3, '已购买']);
  // Tapping a bought pack only shows a tip. The count stays at 3, so no second purchase went
  // through.
  await player.tap('btnTake', { row: 0 });
  expect([player.owns(eItem.ZhaoMuQuan), player.tip()]).toEqual([3, '已购买']);
  // Half a day is enough to pass into the next day. Row 0 then shows its price again, and row 1 is
  // locked again because its predecessor no longer counts as bought.
  await player.wait(12 * Hour);
  await back('DisBlessingsDialog');
  expect([player.text('btnTake', { row: 0 }), player.sees('btnTake', { row: 1 })]).toEqual(['￥1', false]);
  expect(player.text('lbTime')).toMatch(/^活动倒计时:0[01]天/);
});

it('sells a weekly expert pack again on Monday, and a one-time pack never again', async () => {
  await open(eGetWay.ExpertPurchase);
  const [weekly, once] = [7302, 7303];
  const buy = async (productId: number) => {
    // The request isn't awaited here. The wait at the start of `back` gives the purchase time to
    // finish.
    RechargeProxy.re.requestGetGameOrderId(RechargeProxy.re.getRechargeVOByProductId(productId));
    await back('ExpertPurchaseMain');
  };
  // Turns a refused order into false, so that both packs can be compared in one expectation.
  const isSold = (productId: number) =>
    SocketClient.it.send(CmdCode.GetGameOrderId, { payType: CmdPayType.expertPurchase, productId }).then(
      () => true,
      () => false,
    );
  expect([player.text('btnBuy'), player.sees('uiItem3'), player.sees('uiItem4')]).toEqual(['￥6', true, false]);
  await buy(weekly);
  await buy(once);
  // The test starts on a Thursday: three days later it is Sunday, still in the same week, and
  // neither pack can be ordered.
  await player.wait(3 * Day);
  expect([await isSold(weekly), await isSold(once)]).toEqual([false, false]);
  // It is Sunday now. Weekly packs are on sale again on Monday.
  await player.wait(Day);
  expect([await isSold(weekly), await isSold(once)]).toEqual([true, false]);
});
