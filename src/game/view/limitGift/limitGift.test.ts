/** Tests of triggered packs (机缘礼包): offers that appear after events such as a lost battle, and end after some time. */
import { beforeEach, expect, it } from 'vitest';
import { Hour } from '../../../core/defs/Constants';
import { ELimitCustom } from '../../../core/defs/ELimitCustom';
import { eItem } from '../../../core/defs/eItem';
import { NotifyName } from '../../../core/defs/NotifyName';
import type { List } from '../../../engine';
import { AppFacade } from '../../../framework/AppFacade';
import { LimitGiftProxy } from '../../../model/limitGift/LimitGiftProxy';
import { LimitGiftRefMgr } from '../../../model/limitGift/LimitGiftRefMgr';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import type { ItemBox } from '../item/item/ItemBox';

/**
 * Runs the real proxies and dialogs against a test game, and compares the offered packs with the
 * screen that the player sees. Each test makes a pack appear through a missing item,
 * `activationGift()` or `sendLimitGiftCheck()`, waits for replies and queued dialogs, and then
 * reads `gifts()` and `player.screen`. Some tests change rows of `LimitGiftRefMgr` first, which
 * has to happen before the check that offers the pack.
 */
let player: TestPlayer;
const gifts = (showView = 0) => LimitGiftProxy.re.getGifts(showView).map(({ data }) => data.refId);

// 100 diamonds pay for the pack that costs 50 and leave 50. An empty list after the second
// `lack()` therefore can't be explained by a lack of diamonds. The products are loaded before any
// test looks at a real-money price such as '￥6'.
beforeEach(async () => {
  ({ player } = await game({ player: { level: 9, items: { [eItem.DIAMONDS]: 100 } }, open: 'MainCityView' }));
  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
});

it('offers a pack for diamonds once a day when the player lacks an item', async () => {
  const lack = async () => {
    // The notification is sent directly, so it reaches `LimitGiftIconScript` however many
    // postcards the player owns. The wait leaves time for the request and the dialog that follows.
    AppFacade.it.sendNotification(NotifyName.ITEM_NOT_ENOUGH, eItem.POSTCARD);
    await player.wait(500);
  };
  await lack();
  expect([gifts(), player.screen, player.text('btnBuy')]).toEqual([[3], 'LimitGiftDialog', '50钻石']);
  const before = player.owns(eItem.POSTCARD);
  await LimitGiftProxy.re.sendLimitGiftBuy(3);
  await player.wait(500);
  expect([gifts(), player.owns(eItem.POSTCARD) - before]).toEqual([[], 5]);
  await lack();
  expect(gifts()).toEqual([]);
});

it('offers a pack for real money after a lost battle, and removes it after the payment', async () => {
  const order = () => SocketClient.it.send(CmdCode.GetGameOrderId, { payType: CmdPayType.LimitGift, productId: 1401 });
  // The same order is refused as long as no pack is on offer. This shows that the later payment
  // succeeds because of the activated pack.
  await expect(order()).rejects.toBeTruthy();
  LimitGiftProxy.re.activationGift(ELimitCustom.Custom20);
  await player.wait(500);
  expect([player.screen, player.text('btnBuy')]).toEqual(['LimitGiftDialog', '￥6']);
  const before = player.owns(eItem.ZhaoMuQuan);
  await player.tap('btnBuy');
  await player.wait(500);
  expect([gifts(), player.owns(eItem.ZhaoMuQuan) - before]).toEqual([[], 1]);
});

it('opens the dialog only once for the first pack of a series', async () => {
  const row = LimitGiftRefMgr.it.getLimitGiftRefById(4)!;
  // With a `nextRefId`, the icon leaves the second dialog to `LimitGiftProxy`. If both opened it,
  // the second one would appear after `close()`, which is why the test waits again before it reads
  // the screen.
  row.nextRefId = 5;
  await LimitGiftProxy.re.sendLimitGiftCheck([4]);
  await player.wait(500);
  expect(player.screen).toBe('LimitGiftDialog1');
  await player.close();
  await player.wait(500);
  expect([gifts(1), player.screen]).toEqual([[4], 'MainCityView']);
});

it('shows all items of a pack in the second dialog, and no usual price if there is none', async () => {
  // Builds seven entries, from `1_100002_1` to `1_100002_7`. The expected list length of 7 fails
  // if the dialog cuts off the items of a pack.
  const reward = [1, 2, 3, 4, 5, 6, 7].map((count) => `1_100002_${count}`).join(',');
  Object.assign(LimitGiftRefMgr.it.getLimitGiftRefById(4)!, { productId: 1401, price: 0, reward });
  await LimitGiftProxy.re.sendLimitGiftCheck([4]);
  await player.open('LimitGiftDialog1');
  expect([player.find<List>('list').array.length, player.text('lbOld')]).toEqual([7, '']);
});

it('shows the numbers of items equally large in a pack with few items as in one with many', async () => {
  const reward = [1, 2, 3, 4, 5, 6, 7].map((count) => `1_100002_${count}`).join(',');
  Object.assign(LimitGiftRefMgr.it.getLimitGiftRefById(3)!, { showView: 1 });
  Object.assign(LimitGiftRefMgr.it.getLimitGiftRefById(4)!, { reward });
  await LimitGiftProxy.re.sendLimitGiftCheck([3, 4]);
  // The argument 1 selects the second pack, which has seven items, so the tap further down really
  // changes the selection.
  await player.open('LimitGiftDialog1', [1]);
  const list = player.find<List>('list');
  // A number's size on screen is the product of both scales. If the list were shrunk to 0.5, its
  // labels would need a scale of 2 to keep the product at 1.
  const shown = () => [list.length, list.scaleX * list.getCell<ItemBox>(0)!.labNum.scaleX];
  // Has to be read before the tap, because `shown()` measures the list as it is at that moment.
  const many = shown();
  // The first cell on the wheel is the pack with few items.
  await player.tap('LimitGiftItem');
  expect([many, shown()]).toEqual([
    [7, expect.closeTo(1)],
    [2, expect.closeTo(1)],
  ]);
});

it('removes a pack and closes its dialog when the time is over', async () => {
  LimitGiftProxy.re.activationGift(ELimitCustom.Custom22);
  await player.wait(500);
  expect(player.screen).toBe('LimitGiftDialog');
  await player.wait(2 * Hour);
  expect([gifts(), player.screen]).toEqual([[], 'MainCityView']);
});
