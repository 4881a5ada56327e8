/** Tests one-yuan gifts (一元好礼), from the payment of one yuan to the reward of the last day. */
import { beforeEach, expect, it } from 'vitest';
import { recordOf, rounds } from '../../../../sandbox/game/activities';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import { EventCenter } from '../../../framework/EventCenter';
import { RPMgr } from '../../../framework/RPMgr';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { OneYuanDisappearProxy } from '../../../model/oneYuan/OneYuanDisappearProxy';
import { OneYuanProxy } from '../../../model/oneYuan/OneYuanProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { ResultsLagMgr } from '../../../model/session/ResultsLagMgr';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Plays through the one-yuan offers against a sandbox server, by tapping buttons and moving the
 * clock, and then compares items, screens, tips and badges. The player and server are shared by
 * the tests but created afresh before each one, so no purchase carries over. Most steps open an
 * offer by its eGetWay id, tap btnBuy and close what appears on top until the expected screen is
 * back.
 */
let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  // Diamonds start at 0, so the totals in the tests are exactly what the gifts have given.
  ({ player, server } = await game({ player: { level: 13, items: { [eItem.DIAMONDS]: 0 } }, open: 'MainCityView' }));
  SdkPlatform.instance = new SdkForTest();
  // The price on the button and the order both look up the product in RechargeProxy, so its
  // products are requested before a test opens an offer.
  await RechargeProxy.re.requestRechargeProducts();
});

const open = async (way: eGetWay) => {
  GetWayMgr.it.pushMediatorOfId(way);
  await player.wait(500);
};
/**
 * Closes whatever lies on top of the named screen. The loop has no limit of its own, so that
 * screen must still be reachable by closing others.
 */
const back = async (screen: string) => {
  await player.wait(500);
  while (player.screen !== screen) await player.close();
};

it("gives the rewards of a gift on three days, and then removes the gift's icon", async () => {
  await open(eGetWay.OneYuan);
  expect(player.text('btnBuy')).toBe('￥1');
  // Reads the badge from RPMgr, so it can be checked without looking at the city screen.
  const isLit = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.OneYuan));
  await player.tap('btnBuy');
  await back('OneYuanMainView');
  expect(isLit()).toBe(true);
  // The same button now claims, because the gift is bought.
  await player.tap('btnBuy');
  await back('OneYuanMainView');
  // The first day gave 60, and the badge goes out because no other day is due yet.
  expect([player.owns(eItem.DIAMONDS), isLit()]).toEqual([60, false]);
  // Another tap doesn't give the same reward again.
  await player.tap('btnBuy');
  expect(player.owns(eItem.DIAMONDS)).toBe(60);
  // Two days later one tap raises the total from 60 to 180. The claim request names only the
  // activity, not a day, so a single one covers what has become due.
  await player.wait(2 * Day);
  await back('OneYuanMainView');
  expect(isLit()).toBe(true);
  await player.tap('btnBuy');
  await back('OneYuanMainView');
  expect([player.owns(eItem.DIAMONDS), OneYuanProxy.re.isOpen(eFnId.OneYuan)]).toEqual([180, false]);
});

it("gives all rewards of a gift at once, and then removes the gift's icon", async () => {
  await open(eGetWay.OneYuanDisappear);
  await player.tap('btnBuy');
  await back('OneYuanDisappearMainView');
  // There is no claim step here: the 60 diamonds come with the purchase itself.
  expect([player.owns(eItem.DIAMONDS), player.text('btnBuy')]).toEqual([60, '已购买']);
  expect(OneYuanDisappearProxy.re.isOpen(eFnId.OneYuanDisappear)).toBe(false);
});

it('sells the one-yuan gift for VIP players only to players with a high enough VIP level', async () => {
  await open(eGetWay.OneYuanNoble);
  await player.tap('btnBuy');
  // The label and the tip match because the screen takes both from the same text.
  expect([player.text('btnBuy'), player.tip()]).toEqual(['VIP2可购买', 'VIP2可购买']);
  const order = { payType: CmdPayType.OneYuanNobleOne, productId: 1502 };
  // Sends the order directly, past the check on the screen, to prove that the server refuses it
  // too.
  await expect(SocketClient.it.send(CmdCode.GetGameOrderId, order)).rejects.toBeTruthy();
});

it('keeps gifts open between the end of their activity and its closing, unless they can no longer be bought', async () => {
  await open(eGetWay.OneYuan);
  for (const round of rounds(server, ['oneYuanGift', 'oneYuanNoble'])) {
    // Moves only the end time to the present; the activity itself isn't removed.
    const dynamicActivityInfo = { ...recordOf(round), endTime: BigInt(server.now()) };
    server.push(player.id, CmdCode.DynamicActivityAddOrUpdate, { dynamicActivityInfo });
  }
  await player.wait(1000);
  // Recorded before the next screen opens, since that would change the current screen.
  const seen = [player.screen, player.tip(), OneYuanProxy.re.isOpen(eFnId.OneYuan)];
  await open(eGetWay.OneYuanNoble);
  // The first gift's countdown closed its screen with a tip, while the VIP gift has no countdown
  // and still opens.
  expect([...seen, player.screen]).toEqual(['MainCityView', '活动已结束', false, 'OneYuanNobleMainView']);
  await player.close();
  // Orders by product id, because the gift's screen no longer opens for a player who hasn't bought
  // it. After the purchase it opens again, and the first reward can be claimed.
  RechargeProxy.re.requestGetGameOrderId(RechargeProxy.re.getRechargeVOByProductId(1501));
  await back('MainCityView');
  await open(eGetWay.OneYuan);
  await player.tap('btnBuy');
  expect(player.owns(eItem.DIAMONDS)).toBe(60);
});

it("opens the screen of a new gift after the result of a story stage, unless the player can't buy the gift yet", async () => {
  ResultsLagMgr.it.launch();
  // Announces both gifts while the stage result is pending, so the city screen must stay in front
  // until settle(). The VIP gift comes first in the list but is skipped, and nothing follows the
  // other gift's screen.
  EventCenter.event(NotifyName.FUC_OPEN_NEW, [[eFnId.OneYuanNoble, eFnId.OneYuan]]);
  await player.wait(500);
  const screens = [player.screen];
  ResultsLagMgr.it.settle();
  await player.wait(500);
  screens.push(player.screen);
  await player.close();
  await player.wait(500);
  expect([...screens, player.screen]).toEqual(['MainCityView', 'OneYuanMainView', 'MainCityView']);
});

it('shows the dialog for a new merchant rank before the screen of the one-yuan gift', async () => {
  // Hides the shared player and server behind a game of its own that starts at level 8 instead of
  // 13.
  const { player, server } = await game({ player: { level: 8 }, open: 'MainCityView' });
  server.give(player.record, [[eItem.RENOWN, 600]]);
  const risen = await player.closeUntil('MainCityView');
  // The gift's screen isn't among those closed after the promotion; it appears only once another
  // screen has been opened and closed.
  await player.open('BagView');
  await player.close();
  const back = await player.closeUntil('MainCityView');
  expect([risen, back]).toEqual([['IdentityPromoteDialog', 'FuncOpenDialog'], ['OneYuanMainView']]);
});
