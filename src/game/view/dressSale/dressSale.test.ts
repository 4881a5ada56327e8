/** Tests of the clothing sale, which sells each garment once, for tickets or real money. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { Day } from '../../../core/defs/Constants';
import { eFnId } from '../../../core/defs/eFnId';
import { eItem } from '../../../core/defs/eItem';
import { RPMgr } from '../../../framework/RPMgr';
import { DressSaleProxy } from '../../../model/dressSale/DressSaleProxy';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdPayType } from '../../../runtime/net/protocol/enums';
import { SdkForTest } from '../../../sdk/SdkForTest';
import { SdkPlatform } from '../../../sdk/SdkPlatform';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { offerOf } from './offerOf';

let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 20 } }));
});

/**
 * A function, so that the proxy is looked up during a test, after the game has started.
 */
const sale = () => DressSaleProxy.re;

it('sells a garment for tickets, but not a second time', async () => {
  const [first] = sale().getShopRefs(1);
  const { garmentId } = offerOf(first);
  await player.wait(1000);
  // Read before the screen opens, because opening it marks the sale as seen.
  const isNew = RPMgr.isShow(RPPathMgr.prePath(eFnId.DressSale));
  await player.open('DressSale');
  const costsMoney = () => player.sees('imWxZh');
  const before = costsMoney();
  // The garment costs 2 tickets, so 5 are enough and the offer must change from real money to
  // tickets.
  server.give(player.record, [[eItem.DressSaleCost, 5]]);
  await player.wait(1000);
  expect([before, costsMoney()]).toEqual([true, false]);
  // Read before the purchase, so 9 is the full number of garments that the player may buy.
  const left = player.text('lbCount');
  await player.tap('btnBuy');
  const paid = 5 - player.owns(eItem.DressSaleCost);
  expect([isNew, left, paid, ItemProxy.re.hasItem(garmentId), sale().isBought(first.refId)]).toEqual([
    true,
    '9',
    2,
    true,
    true,
  ]);
  // Sent directly, because onBuy would stop at the owned garment. A rejection is ignored here:
  // what counts is that 3 tickets remain, which is 5 minus a single price of 2.
  await sale()
    .sendGarmentShopItemBuy(first.refId)
    .catch(() => {});
  expect(player.owns(eItem.DressSaleCost)).toBe(3);
});

it('removes the badge when the player has bought as many garments as the sale allows', async () => {
  server.give(player.record, [[eItem.DressSaleCost, 100]]);
  await player.open('DressSale');
  const isLit = () => RPMgr.isShow(RPPathMgr.prePath(eFnId.DressSale));
  const offers = sale()
    .getTabRefs()
    .flatMap(({ refId }) => sale().getShopRefs(refId));
  const seen: unknown[] = [];
  // Nine purchases use up the limit. The badge is read before each one, and the set reduces the
  // nine values to a single true.
  for (const { refId } of offers.slice(0, 9)) {
    seen.push(isLit());
    await sale().sendGarmentShopItemBuy(refId);
    await player.wait(1000);
  }
  // Tickets must be left at the end, which shows that the limit and not a lack of tickets turned
  // the badge off.
  expect([new Set(seen), sale().left, player.owns(eItem.DressSaleCost) > 0, isLit()]).toEqual([
    new Set([true]),
    0,
    true,
    false,
  ]);
});

it('sells some garments for real money and others only for tickets, and ends after a week', async () => {
  const rows = sale().getShopRefs(1);
  // Set before the products are requested, so that the request and the purchase go through the
  // test SDK.
  SdkPlatform.instance = new SdkForTest();
  await RechargeProxy.re.requestRechargeProducts();
  RechargeProxy.re.requestGetGameOrderId(offerOf(rows[0]).product, CmdPayType.garmentShopType, true);
  await player.wait(1000);
  expect([ItemProxy.re.hasItem(offerOf(rows[0]).garmentId), sale().getCount()]).toEqual([true, 1]);
  // The last garment of the tab has no product, so it can be had for tickets alone.
  expect(offerOf(rows.at(-1) ?? rows[0]).product).toBeFalsy();
  await player.wait(7 * Day);
  expect([sale().info, sale().getCount()]).toEqual([null, 0]);
});
