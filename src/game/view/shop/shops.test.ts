/** Tests of the item shop (商城): links to it, purchases, badges, and the replacement of its items. */
import { expect, it, vi } from 'vitest';
import { table } from '../../../../sandbox/tables';
import { feastDishes } from '../../../../sandbox/tables/support/feastDishes';
import { Hour } from '../../../core/defs/Constants';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import { eShopType } from '../../../core/defs/eShopType';
import type { Label, List } from '../../../engine';
import { tap } from '../../../engine/testing/pointer';
import { RPMgr } from '../../../framework/RPMgr';
import { DressUtil } from '../../../model/dress/DressUtil';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { type ShopItemRef, ShopItemRefMgr } from '../../../model/shop/ShopItemRefMgr';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import type { ShopRef } from '../../../model/shop/ShopRefMgr';
import { game } from '../../../testing/game';
import { shopCtrl } from './shopCtrl';

/** Item (换货令) that pays for new items in the talents' shop. */
const DRAW_TICKET = 200907;
/**
 * Shared starting state. The balance of 1000 diamonds is what the purchase tests compare against.
 */
const start = { level: 8, items: { [eItem.DIAMONDS]: 1000 } };

/**
 * The lists that can hold goods on either shop screen. A test reads those that are visible, since
 * each shop fills a different one.
 */
const goodsLists = ['listRefresh', 'listFixed', 'listGift', 'listContent', 'listSquareItem'];

it('opens each shop with its own items, even if the shop has no tab on the main shop screen', async () => {
  // Setting `exchange` to 0 takes the arena shop off the main screen, so the test also covers a
  // shop that has to open in `ShopView`.
  const rows = table<ShopRef>('ShopRef').map((row) => (row.id === eShopId.ArenaShop ? { ...row, exchange: 0 } : row));
  const { player } = await game({ player: { level: 16 }, tables: { ShopRef: rows } });
  const shops = rows.filter(({ id }) => !DressUtil.isDressShop(id) && ShopProxy.re.shopIsOpen(id));
  const seen: Record<string, string[]> = {};
  for (const { id, name } of shops) {
    ShopProxy.re.openShopViewById(id);
    await player.wait(1000);
    const goods = goodsLists.filter((list) => player.sees(list)).flatMap((list) => player.find<List>(list).array);
    // Maps each displayed item back to the shop that its config row names, which reveals goods
    // left over from another shop.
    const sellers = goods.map(({ shopItemRefId }) => ShopItemRefMgr.it.getShopItemRefById(shopItemRefId)?.shopId);
    // The set folds equal sellers together, so a correct shop gives exactly two entries: the
    // screen and 'its own'. An empty list gives just the screen, and foreign goods add an entry,
    // so both fail the comparison.
    seen[name] = [
      player.screen,
      ...new Set(sellers.map((seller) => (seller === id ? 'its own' : `those of ${seller}`))),
    ];
    await player.close();
  }
  const expected = shops.map(({ name, exchange }) => [name, [exchange ? 'ShopExchangeView' : 'ShopView', 'its own']]);
  expect(seen).toEqual(Object.fromEntries(expected));
});

it("claims a free item, and then hides the tab's badge until midnight", async () => {
  // The farm isn't open at this level. Otherwise the shop would have more free items.
  const { player } = await game({ player: { level: 7, items: { [eItem.DOLLAR]: 1000 } } });
  const badge = () => RPMgr.isShow(shopCtrl.tabPath(eShopId.HundredGoodsShop));
  await player.wait(1000);
  ShopProxy.re.openShopViewById(eShopId.HundredGoodsShop);
  await player.wait(1000);
  // Captured before the first tap, because the free item raises the count of `SILVER_SURFACE` from
  // 5 to 6.
  const before = [player.screen, badge(), player.owns(eItem.SILVER_SURFACE)];
  const left = player.owns(eItem.OLD_CITY_ITEM2);
  // The first tap claims the free item, and a paid item takes its row. The next two taps follow too quickly, so they
  // must not buy the paid item.
  const bought: number[] = [];
  for (let taps = 0; taps < 5; taps++) {
    tap(player.find('btnExchange', { row: 0 }));
    await player.wait(150);
    bought.push(player.owns(eItem.OLD_CITY_ITEM2) - left);
  }
  // Running totals after each tap, 150 ms apart. The fourth and fifth taps each buy 5 of the paid
  // item, which shows that the block on quick taps ends by itself.
  expect(bought).toEqual([0, 0, 0, 5, 10]);
  expect([before, badge(), player.owns(eItem.SILVER_SURFACE)]).toEqual([['ShopExchangeView', true, 5], false, 6]);
  await player.close();
  // Long enough to pass midnight, when the free item can be claimed again.
  await player.wait(13 * Hour);
  expect(badge()).toBe(true);
});

it('scrolls to the item for which a link opened the shop', async () => {
  const { player } = await game({ player: { level: 12 }, open: 'MainCityView' });
  const [{ itemId }] = feastDishes;
  ShopProxy.re.openShopViewById(eShopId.GuildShop, '', null, null, itemId);
  await player.wait(2000);
  const goods = player.find<List>('listContent').array.map(({ shopItemRefId }) => shopItemRefId);
  const row = goods.findIndex((refId) => ShopItemRefMgr.it.getShopItemRefById(refId)?.item.includes(String(itemId)));
  // Requiring a row beyond 8 keeps the test meaningful: an item near the top could be visible
  // without any scrolling. It also rejects the -1 that `findIndex()` returns if the item is
  // missing.
  expect([player.screen, row > 8, player.sees('btnBuy', { list: 'listContent', row })]).toEqual([
    'ShopView',
    true,
    true,
  ]);
});

// The link leads to two outcomes: an item that can be bought opens the confirmation dialog, while
// a locked one leaves the shop on top and shows its condition as a tip.
it.each([
  ['asks before it sells', eItem.THE_KEY_OF_MIND, 'ShopConfirmBuySingleView', undefined],
  ['names the condition of', eItem.GOLD_SURFACE, 'ShopExchangeView', '角色等级14级可购买'],
])('%s the item for which a link opened the shop', async (_, itemId, screen, tip) => {
  // The player is level 8, so a condition of level 14 keeps the item locked.
  const locked = { parameter: '14_999', taskDesc: '角色等级14级可购买' };
  const rows = table<ShopItemRef>('ShopItemRef');
  const ShopItemRef = rows.map((row) => (row.item === `1_${eItem.GOLD_SURFACE}_1` ? { ...row, ...locked } : row));
  const { player } = await game({ player: start, open: 'MainCityView', tables: { ShopItemRef } });
  GetWayMgr.it.pushMediatorOfId(eGetWay.Diamond_Shop, 'ItemInfoDialog', null, itemId);
  await player.wait(1000);
  // The balance must still be 1000 in both cases, because following a link may ask but not pay.
  expect([player.screen, player.tip(), player.owns(eItem.DIAMONDS)]).toEqual([screen, tip, 1000]);
  // In the first case the confirmation dialog lies over the shop, so it has to go before the list
  // can be checked.
  if (player.screen !== 'ShopExchangeView') await player.close();
  const goods = player.find<List>('listFixed').array.map(({ shopItemRefId }) => shopItemRefId);
  const row = goods.findIndex((refId) => ShopItemRefMgr.it.getShopItemRefById(refId)?.item.includes(String(itemId)));
  expect(player.sees('btnExchange', { row })).toBe(true);
});

it('asks for confirmation before it sells an expensive pack', async () => {
  const { player } = await game({ player: start, open: 'ShopView', args: [eShopType.GiftShop] });
  await player.wait(1000);
  const names = player.find<List>('listContent').array.map(({ shopItemRefId }) => shopItemRefId);
  // Looks the pack up by its id, so the test doesn't depend on the pack's position in the list.
  await player.tap('btnBuy', { row: names.indexOf(3003) });
  expect(player.screen).toBe('ShopConfirmBuyPackageView');
  await player.tap('btnConfirm');
  // The pack costs 380 diamonds: 1000 - 380 = 620.
  expect([player.screen, player.owns(eItem.DIAMONDS)]).toEqual(['ItemRewardDialog', 620]);
});

it('updates the colours of the prices when the player gets diamonds and coins', async () => {
  const { player, server } = await game({ player: { level: 8, items: { [eItem.DIAMONDS]: 0 } }, open: 'MainCityView' });
  ShopProxy.re.openShopViewById(eShopId.HundredGoodsShop);
  await player.wait(1000);
  // Counts distinct colours in rows 1 to 4. Row 0 is left out, since that is where the test of the
  // free item finds the free one.
  const colors = () => new Set([1, 2, 3, 4].map((row) => player.find<Label>('txtPrice', { row }).color)).size;
  const before = colors();
  // The shop stays open while the items arrive, so the visible prices have to be redrawn in place.
  server.give(player.record, [
    [eItem.DIAMONDS, 10_000],
    [eItem.DOLLAR, 1e6],
  ]);
  await player.wait(100);
  // Two colours mean that some prices could be paid and others couldn't. One colour means that the
  // four rows now agree.
  expect([before, colors()]).toEqual([2, 1]);
});

it('replaces the items when the player taps the button, the first time for free, and also at midnight', async () => {
  const { player } = await game({
    player: { ...start, items: { ...start.items, [DRAW_TICKET]: 2 } },
    open: 'ShopView',
    args: [eShopType.Talent],
  });
  await player.wait(1000);
  const goods = () => player.find<List>('listSquareItem').array.map(({ shopItemRefId }) => shopItemRefId);
  const before = [goods()[0], player.text('txtRefreshCount')];
  await player.tap('btnRefresh');
  // The free replacement uses up '1/1', and the counter then shows '3/3'. The first item is 1001
  // both times, so that one keeps its place.
  expect([before, goods()[0], player.text('txtRefreshCount')]).toEqual([[1001, '1/1'], 1001, '3/3']);
  await player.wait(500);
  // The second half of a double tap must not replace the new items before the player has seen them.
  await player.tapTwice('btnRefresh');
  // Of the two tickets one is left: the free replacement took none, and the double tap took one,
  // not two.
  expect(player.owns(DRAW_TICKET)).toBe(1);
  // Joined into a string, because `goods()` builds a new array on each call and arrays don't
  // compare by content.
  const seen = goods().join();
  await player.wait(13 * Hour);
  await player.wait(2000);
  expect([goods().join() === seen, player.text('txtRefreshCount')]).toEqual([false, '1/1']);
  // The player pays no diamonds if the items change at noon while they are confirming the price.
  for (let use = 0; use < 3; use++) {
    // The three rounds use up the new free replacement, then the last ticket, and finally open the
    // question about diamonds.
    await player.tap('btnRefresh');
    await player.wait(1000);
  }
  const diamonds = player.owns(eItem.DIAMONDS);
  // Moves from shortly after midnight past noon with the question still open.
  await player.wait(11 * Hour);
  await player.tap('btnConfirm');
  expect([player.screen, player.owns(eItem.DIAMONDS)]).toEqual(['ShopView', diamonds]);
});

it('loads the new items only once when the countdown ends', async () => {
  const { player } = await game({ player: start, open: 'ShopView', args: [eShopType.Talent] });
  await player.wait(12 * Hour - 10_000);
  // The spy starts ten seconds before the countdown ends, so the request made when the shop opened
  // isn't counted.
  const asked = vi.spyOn(ShopProxy.re, 'requestShopInfo');
  // Goes through the last seconds one by one up to the twelve-hour mark. A request repeated on
  // several of them would raise the count above 1.
  for (let second = 0; second < 10; second++) await player.wait(1000);
  expect(asked).toHaveBeenCalledTimes(1);
});
