/** Tests the destiny screen (天命): buying lasting bonuses, packs and suits, and their effects on other features. */
import { beforeEach, expect, it } from 'vitest';
import { Day, Hour } from '../../../core/defs/Constants';
import { eDestinyPrivigeEffect } from '../../../core/defs/eDestinyPrivigeEffect';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { BuildingProfit } from '../../../model/building/BuildingProfit';
import { DestinyProxy } from '../../../model/destiny/DestinyProxy';
import { GlobalData } from '../../../model/player/GlobalData';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Each test starts with 5,000 diamonds, and the expected balances follow from that sum. Some tests
 * tap through the tab pages as a player would. Others send the requests directly, which also
 * reaches the server's own checks without the checks of the pages. After a purchase or claim,
 * `back` clears whatever has opened above the destiny screen, so that the next tap lands on the
 * right page.
 */
const SCREEN = 'DestinyMainView';

let player: TestPlayer;

beforeEach(async () => {
  ({ player } = await game({
    player: { level: 12, items: { [eItem.DIAMONDS]: 5_000, 200012: 3 } },
    open: 'MainCityView',
  }));
});

/**
 * Gives screens that follow a purchase time to open, then closes them. The destiny screen must be
 * open below them, since the loop ends only when it is in front.
 */
const back = async () => {
  await player.wait(500);
  while (player.screen !== SCREEN) await player.close();
};

it("sells a lasting bonus once: it gives a reward each day, and raises the income of the player's shops", async () => {
  // Measured before the purchase, because the test compares the income with and without the bonus.
  const before = BuildingProfit.total();
  await player.open(SCREEN, [eFnId.DestinyPrivige]);
  await player.choose('list', 2);
  await player.tap('btnBuy');
  await back();
  // The balance falls by 1,900, from 5,000 to 3,100.
  expect([player.owns(eItem.DIAMONDS), BuildingProfit.total() > before]).toEqual([3_100, true]);
  // The income stored for the player must have been updated too, and match a fresh calculation.
  expect(GlobalData.player.makeMoneySpeed).toBe(BuildingProfit.total());
  await player.tap('btnBuy');
  // The second tap is answered with a tip, and the balance stays at 3,100.
  expect([player.tip(), player.owns(eItem.DIAMONDS)]).toEqual(['已购买当前天命特权', 3_100]);
  await player.tap('btnGet');
  await back();
  // The claim adds 100 diamonds, and the claim button gives way to the mark for a reward already
  // taken.
  expect([player.owns(eItem.DIAMONDS), player.sees('btnGet'), player.sees('imgTaken')]).toEqual([3_200, false, true]);
  await player.wait(Day);
  await back();
  expect(player.sees('btnGet')).toBe(true);
});

it('sells the packs only in a fixed order, and unlocks an item recipe with the first pack', async () => {
  // Wrapped in a function because the same request is sent twice: it must fail before the first
  // pack is bought and succeed afterwards.
  const compose = () => SocketClient.it.send(CmdCode.ItemCompound, { refId: 101, count: 1 });
  await expect(compose()).rejects.toBeTruthy();
  await player.open(SCREEN, [eFnId.DestinyCome]);
  // Skips the page's own check of the order, so it is the request itself that must fail while the
  // first pack is missing.
  await expect(SocketClient.it.send(CmdCode.DestinyComeBuy, { refId: 2 })).rejects.toBeTruthy();
  await DestinyProxy.re.sendDestinyComeBuyReqMsg(1);
  expect(DestinyProxy.re.getDestinyComeNum(eDestinyPrivigeEffect.Privige1001)).toBe(1);
  await compose();
  await back();
  await DestinyProxy.re.sendDestinyComeBuyReqMsg(2);
  // Starting from 5,000 diamonds, the test has spent 1,200 by this point.
  expect(player.owns(eItem.DIAMONDS)).toBe(3_800);
});

it('sells a whole suit, but only once', async () => {
  await player.open(SCREEN, [eFnId.DestinyStore]);
  expect(player.text('lbName', { list: 'listClothes', row: 0 })).toBe('凌波飞仙髻');
  await player.tap('btnBuy', { row: 0 });
  await back();
  // Two different items are checked, because one purchase must deliver several pieces of the suit.
  expect([player.owns(501122), player.owns(515122)]).toEqual([1, 1]);
  // Waits until the tips about the new suit's bonuses have disappeared.
  await player.wait(3_000);
  await player.tap('btnBuy', { row: 0 });
  // The first purchase took 1,800 diamonds, and the second tap takes nothing more.
  expect([player.tip(), player.owns(eItem.DIAMONDS)]).toEqual(['天命典藏已购买完毕', 3_200]);
});

it('sells items for spirit pearls', async () => {
  await player.open(SCREEN, [eFnId.DestinyShow]);
  const before = player.owns(eItem.GOD_JADE);
  await player.tap('btnExchange', { row: 3 });
  await player.tap('btnConfirm');
  // One exchange at this row lowers the stock by 4, from 8 to 4.
  expect([before, player.owns(eItem.GOD_JADE)]).toEqual([8, 4]);
});

it('lets the stamina for the silk road recover above its old limit after the player buys a lasting bonus', async () => {
  const before = player.owns(eItem.SILK_ROAD_COIN2);
  // Sent without opening the screen, since the test is about the effect of the bonus and not about
  // the page.
  await SocketClient.it.send(CmdCode.DestinyPrivilegeBuy, { refId: 4 });
  await player.wait(Hour);
  expect(player.owns(eItem.SILK_ROAD_COIN2)).toBeGreaterThan(before);
});
