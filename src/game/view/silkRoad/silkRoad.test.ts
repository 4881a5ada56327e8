/**
 * Tests of the silk road, where the player's caravan trades between cities: trade, events, automatic trade, and rewards
 * for the best traders.
 */
import { expect, it, vi } from 'vitest';
import { addProfit } from '../../../../sandbox/game/features/silkRoadRank';
import { error } from '../../../../sandbox/game/GameError';
import { SilkRoadItemRef } from '../../../../sandbox/tables/silkRoad';
import { Day, Hour, Minute } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import { Lang } from '../../../core/text/Lang';
import { type Button, clock, type List } from '../../../engine';
import { numbersIn } from '../../../model/silkRoad/bands';
import { eventReward } from '../../../model/silkRoad/eventReward';
import { SilkRoadProxy } from '../../../model/silkRoad/SilkRoadProxy';
import { SilkRoadRefMgr } from '../../../model/silkRoad/SilkRoadRefMgr';
import { SilkRoadUtil } from '../../../model/silkRoad/SilkRoadUtil';
import { salePrice } from '../../../model/silkRoad/tradePrices';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { SocketClient } from '../../../runtime/net/SocketClient';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import { routeOf } from './route';

/**
 * Plays the silk road against a sandbox server, with taps on the screen, calls of SilkRoadProxy
 * and raw requests. Apart from the check of `routeOf`, each test starts its own game, so no
 * progress carries over. `player.record` is the server's side of the player: tests edit it to set
 * a scene, and the client learns of that with its next request. Waits run on simulated time, as
 * one of them lasts more than three days. Refused requests reject with a bare number, the error
 * code.
 */
const { SILK_ROAD_COIN1: MONEY, SILK_ROAD_COIN: COIN, SILK_ROAD_COIN2: STAMINA } = eItem;
/**
 * High enough for the silk road to be open. At level 5, a trip is refused with code 103.
 */
const trader = { level: 12 };
/**
 * Passed to `salePrice` for each estimate, so that `stockUp` compares the cities on equal terms.
 */
const NOON = 12;

/** Buys the goods with the best profit, and returns the city where to sell them. Returns 0 if no trip is possible. */
async function stockUp(player: TestPlayer) {
  const { re } = SilkRoadProxy;
  const here = SilkRoadRefMgr.it.getCityRef(re.getCurCity());
  const goods = numbersIn(here?.itemRefId ?? '');
  // Has to finish before the estimates, because `gain` takes it for granted that `getPrice` has an
  // entry for each of these goods.
  for (const itemRefId of goods) await re.send7013(itemRefId);
  // Estimated profit on one piece: what the given city pays, less what the piece costs here.
  const gain = (itemRefId: number, city: number) =>
    salePrice(re.getPrice(itemRefId)!, city, NOON) - SilkRoadUtil.getPrice(itemRefId);
  const trips = SilkRoadRefMgr.it
    .getCityRefs()
    .filter((city) => city !== here)
    .flatMap(({ cityId }) => {
      const cost = SilkRoadRefMgr.it.getMoveCost(here!.cityId, cityId)!.count;
      return goods.map((itemRefId) => {
        const price = SilkRoadUtil.getPrice(itemRefId);
        // Space or money sets the limit: with room for 12, 1,000 coins and a price of 150, this is
        // min(12, 6) = 6.
        const units = Math.min(SilkRoadUtil.getTotal(), Math.floor(player.owns(MONEY) / price));
        // Profit per unit of stamina, so a long trip has to earn more: 600 for a cost of 3 is
        // worth 200 and loses to 500 for a cost of 2, worth 250.
        return { cityId, cost, worth: (units * gain(itemRefId, cityId)) / cost };
      });
    })
    .filter(({ cost }) => cost <= player.owns(STAMINA))
    .sort((a, b) => b.worth - a.worth);
  // The list is empty if the stamina covers no trip. City 0 then keeps the loop below from buying,
  // and tells the caller to stop.
  const [{ cityId } = { cityId: 0 }] = trips;
  for (const itemRefId of goods.sort((a, b) => gain(b, cityId) - gain(a, cityId))) {
    // Buys one piece per request and reads the price and the money anew each time. Ends when the
    // goods bring no gain, the money is short, the caravan is full or the server refuses.
    for (;;) {
      const price = SilkRoadUtil.getPrice(itemRefId);
      if (!cityId || gain(itemRefId, cityId) <= 0 || price > player.owns(MONEY)) break;
      if (re.getItemCount() >= SilkRoadUtil.getTotal()) break;
      // Turns a refusal into `false`, so that it ends the purchase of these goods without failing
      // the test. The next goods still get their turn.
      if (
        !(await re.send7003({ itemRefId, price, count: 1 }).then(
          () => true,
          () => false,
        ))
      )
        break;
    }
  }
  return cityId;
}

// Makes the first trip through the dialogs, and the later ones by direct requests, which go
// through the same proxy.
it('lets a good trader double their money within ten minutes', async () => {
  const { player } = await game({ open: 'SilkRoadMainView', player: trader });
  const [stake, begun] = [player.owns(MONEY), clock.now()];
  await player.tap('item1');
  expect([player.screen, player.text('lblTitle')]).toEqual(['ExchangeDialog', '临江']);
  // Read before the purchase, since the money has to fall by exactly this amount.
  const price = Number(player.text('lbPrice', { list: 'listItem', row: 0 }));
  await player.tap('btnBuy', { list: 'listItem', row: 0 });
  expect([player.owns(MONEY), player.text('lblCurNum'), player.tip()]).toEqual([stake - price, '1', Lang.p305]);

  // Adds to the piece that was just bought by hand, so the caravan may already be partly full.
  let cityId = await stockUp(player);
  await player.tap('btnStart');
  expect([player.screen, player.sees('btnExit'), player.sees('lblRankTime')]).toEqual([
    'SilkRoadMainView',
    true,
    false,
  ]);
  await player.tap(`item${cityId}`);
  // With room left in the caravan, there is one more question to confirm before the trip's own.
  if (SilkRoadProxy.re.getItemCount() < SilkRoadUtil.getTotal()) {
    await player.tap('btnConfirm');
    await player.wait(500);
  }
  await player.tap('btnConfirm');
  await player.wait(10_000);
  // After the journey, the market of the new city opens.
  expect([player.screen, SilkRoadProxy.re.getCurCity()]).toEqual(['ExchangeDialog', cityId]);
  await player.tap('btnSale');
  // The proceeds that the dialog promises. They have to be read before the sale, which empties the
  // caravan.
  const shown = player.text('lblCost');
  const before = player.owns(MONEY);
  await player.tap('btn');
  expect([player.owns(MONEY) - before, SilkRoadProxy.re.getItemCount()]).toEqual([Number(shown), 0]);

  // Each trip uses up stamina, so the loop ends once `stockUp` finds no city within reach and
  // returns 0.
  while (true) {
    cityId = await stockUp(player);
    if (!cityId) break;
    await SilkRoadProxy.re.send7001(cityId);
    // Goods without a profit stay aboard and take up space on the next trip. The request is left
    // out if nothing is worth selling.
    const gainful = SilkRoadProxy.re.getItems(true).filter((parcel) => SilkRoadUtil.getProfit(parcel) > 0);
    if (gainful.length) await SilkRoadProxy.re.send7019(gainful);
  }
  expect(player.owns(MONEY)).toBeGreaterThan(2 * stake);
  // Players can't spend their last 100,000 coins. A good trader has more than that within ten minutes.
  expect(player.owns(COIN)).toBeGreaterThan(100_000);
  expect(clock.now() - begun).toBeLessThan(10 * Minute);
});

it('returns every point of the road between two cities, in both directions', () => {
  // City 1 has a single point, and the others have two, so a wrong order within a city shows up.
  const points = (cityId: number) => (cityId === 1 ? ['1.0'] : [`${cityId}.0`, `${cityId}.1`]);
  // The road begins at the last point of city 2, so 2.0 is missing, and then takes in cities 3 and
  // 4 completely.
  expect(routeOf(2, 4, points)).toEqual(['2.1', '3.0', '3.1', '4.0', '4.1']);
  // On the way back, the points of cities 4, 3 and 2 come in reverse, and the last point of city 1
  // ends the road.
  expect(routeOf(4, 1, points)).toEqual(['4.1', '4.0', '3.1', '3.0', '2.1', '2.0', '1.0']);
});

it('refuses impossible requests, and changes nothing', async () => {
  const { player } = await game({ player: { ...trader, items: { [MONEY]: 200_000 } } });
  const her = player.record;
  const [TEA, VASE, SILK, WINE] = [207101, 207102, 207103, 207201];
  await SilkRoadProxy.re.send7000();
  for (const goods of [TEA, VASE, SILK]) await SilkRoadProxy.re.send7013(goods);
  const price = SilkRoadUtil.getPrice(TEA);
  // Bypasses the proxy, so that the server gets the wrong prices, counts and goods just as they
  // are given here.
  const buy = (itemRefId: number, count: number, offered: number) =>
    SocketClient.it.send(CmdCode.SilkRoadBuy, { buyItem: { itemRefId, count, price: offered, index: 1 } });
  const sell = (index: number, count: number, itemRefId = TEA) =>
    SocketClient.it.send(CmdCode.SilkRoadSale, { saleItems: [{ itemRefId, count, index }] });
  // Gives the sales below something to fail on: slot 1 holds two pieces, so three are too many,
  // and slot 2 is empty.
  await buy(TEA, 2, price);
  // Kept as text, because the record itself is a live object that would change along with a faulty
  // request.
  const before = JSON.stringify([her.items, her.features.silkRoad]);
  // Functions, so that a request goes out only when its turn comes. Nine pieces of silk and two of
  // tea make 11 of 12 places, so that case meets the limit of the stock and not that of the space.
  const refusals: [what: string, code: number, ask: () => Promise<unknown>][] = [
    ['a wrong price', 6915, () => buy(TEA, 1, price - 100)],
    ['goods of another city', 6912, () => buy(WINE, 1, price)],
    ['an item that no city sells', 6912, () => buy(1, 1, 0)],
    ['more than the stock', 6913, () => buy(SILK, 9, SilkRoadUtil.getPrice(SILK))],
    ['more than the player has', 6916, () => sell(1, 3)],
    ['goods from an empty slot', 6916, () => sell(2, 1)],
    ['a sale at a loss', 6917, () => sell(1, 1)],
    ['a trip to the current city', 6911, () => SocketClient.it.send(CmdCode.SilkRoadStart, { cityRefId: 1 })],
    ['an unknown city', 6911, () => SocketClient.it.send(CmdCode.SilkRoadStart, { cityRefId: 9 })],
    ['an unknown event', 6918, () => SocketClient.it.send(CmdCode.SilkRoadDealEvent, { eventUniqueId: 99 })],
  ];
  for (const [what, code, ask] of refusals) {
    await expect(ask(), what).rejects.toBe(code);
    // Compared after each refusal, so that a failure names the request that changed something.
    expect(JSON.stringify([her.items, her.features.silkRoad]), what).toBe(before);
  }
  // The caravan can carry twelve pieces. It already carries two pieces of tea, so ten vases fill it.
  await buy(VASE, 10, SilkRoadUtil.getPrice(VASE));
  // The price is right and the caravan is full, which leaves the lack of space as the reason.
  await expect(buy(TEA, 1, price)).rejects.toBe(6914);
});

it('answers the requests that every client sends, even before the silk road opens', async () => {
  await game({ player: { level: 5 } });
  await expect(SilkRoadProxy.re.send7006()).resolves.toBeUndefined();
  await expect(SilkRoadProxy.re.send7000()).resolves.toBeUndefined();
  await expect(SilkRoadProxy.re.send7001(2)).rejects.toBe(103);
});

it('gives the reward of an event, and then removes the event', async () => {
  const { server, player } = await game({
    open: 'SilkRoadMainView',
    player: { ...trader, items: { [eItem.GOLD]: 9_000 } },
  });
  const her = player.record;
  // The events as the client knows them, not as the server's record has them.
  const waiting = () => SilkRoadProxy.re.getEvents().map(({ eventRefId }) => eventRefId);
  /** Replaces all events by the given one, and opens its dialog. */
  const meet = async (eventRefId: number) => {
    // Dialogs from the previous event have to close first, because the event is tapped on the main
    // view.
    while (player.screen !== 'SilkRoadMainView') await player.close();
    her.features.silkEvents = { lastId: 40, events: [{ eventUniqueId: 40, eventRefId, playerLevel: 12 }] };
    // The line above changes the server's record directly. This request brings the new event to
    // the client.
    await SilkRoadProxy.re.send7000();
    await player.wait(100);
    await player.tap('EventItem');
  };
  // Returns the change in each item, in the order of `refIds`. What the player pays comes out
  // negative.
  const gained = async (refIds: readonly number[], act: () => Promise<unknown>) => {
    const before = refIds.map(player.owns);
    await act();
    return refIds.map((refId, index) => player.owns(refId) - before[index]);
  };

  await meet(1);
  const ids = [eItem.GOLD, eItem.SILK_ROAD_COIN2_ICON, COIN];
  const found = await gained(ids, () => player.tap('boxWay1'));
  await player.wait(500);
  await player.close();
  // The reward is one of three, picked by chance. Just one count may change, and by the amount at
  // its own place: [0, 1, 0] passes, [1, 0, 0] doesn't.
  expect([found.filter(Boolean).length, [400, 1, 20_000].some((count, index) => count === found[index])]).toEqual([
    1,
    true,
  ]);
  expect([player.screen, waiting()]).toEqual(['SilkRoadMainView', []]);

  await meet(6);
  const { reward, cost } = eventReward(SilkRoadRefMgr.it.getRewardRefs(), { eventRefId: 6, playerLevel: 12 })!;
  expect([reward, cost]).toEqual(['1_200152_2', '1_100005_500']);
  // The last numbers of the two texts above, 2 and 500, come back here as gain and payment.
  expect(await gained([eItem.SILK_ROAD_COIN2_ICON, eItem.GOLD], () => player.tap('btnBuy'))).toEqual([2, -500]);

  // This pedlar wants silk road coins, but the player must keep 100,000 of them.
  server.give(her, [[COIN, 110_000 - player.owns(COIN)]]);
  await meet(8);
  // With 110,000 coins, only 10,000 are free to spend, which is too little here. Nothing is paid,
  // and the event waits until the player gives it up.
  expect(await gained([COIN], () => player.tap('btnBuy'))).toEqual([0]);
  expect([player.tip(), waiting()]).toEqual([Lang.w56, [8]]);
  await player.tap('btnGiveUp');
  expect([player.screen, waiting()]).toEqual(['SilkRoadMainView', []]);

  await meet(9);
  // Without a bet on the board, the dice only bring up a tip.
  await player.tap('btnDice');
  expect(player.tip()).toBe(Lang.y70);
  await player.tap('boxBig');
  // Both dice show six.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0.99);
  // The bet costs 500 and pays 1,500, so 1,000 remain.
  expect(await gained([MONEY], () => player.tap('btnDice'))).toEqual([1_500 - 500]);
  // Chance has to work again for the next event, and for the tests that follow.
  luck.mockRestore();

  await meet(2);
  await player.tap('btnSend');
  expect(player.tip()).toBe(Lang.y71);
  await player.tap('uiTalent');
  await player.choose('listTalent', 0);
  expect(player.text('lbRate')).toMatch(/^\d+%$/);
  const [silver] = await gained([eItem.GOLD], () => player.tap('btnSend'));
  // Success is left to chance, so either amount will do.
  expect([player.screen, [200, 600].includes(silver)]).toEqual(['ResultDialog', true]);
});

it('trades automatically until the camels are tired, and pauses after an error reply', async () => {
  const { server, player } = await game({ open: 'SilkRoadAutoDialog', player: trader });
  const money = player.owns(MONEY);
  await player.tap('btnStart');
  await player.wait(15_000);
  // A line without `end` is a step of the trade, and one with `end` gives the reason for the stop.
  const lines = (player.find<List>('panel').array as { end?: number }[]).map(({ end }) => end);
  // Eleven steps, and then a last line with 0 for tired camels.
  expect([player.owns(STAMINA) < 6, lines.at(-1), lines.filter((end) => end === undefined).length]).toEqual([
    true,
    0,
    11,
  ]);
  // Counts goods that are still aboard at their purchase price, since the trade may end before
  // they are sold.
  expect(
    player.owns(MONEY) + SilkRoadProxy.re.getItems().reduce((sum, one) => sum + one.price * one.count, 0),
  ).toBeGreaterThan(money);
  expect(player.text('lbGet1')).toBe(player.text('lbGet2'));

  server.give(player.record, [[STAMINA, 60]]);
  // The fresh stamina rules out tired camels, so the stop below comes from this reply. It stays in
  // force until `null` lifts it.
  server.answer(CmdCode.SilkRoadOneKeyDeal, error(6911));
  await player.wait(100);
  await player.tap('btn');
  await player.wait(3_000);
  expect(player.find<Button>('btn').label).toBe(Lang.c129);
  server.answer(CmdCode.SilkRoadOneKeyDeal, null);
  await player.tap('btn');
  expect(player.find<Button>('btn').label).toBe(Lang.c33);
});

it('stops automatic trade, and uses no more stamina, once all cities are sold out', async () => {
  const { player } = await game({ open: 'SilkRoadAutoDialog', player: trader });
  const caravan = player.record.features.silkRoad;
  await player.tap('btnStart');
  await player.wait(1_500);
  // Uses up the stock of all goods while the trade is running. With the parcels gone too, there is
  // nothing left to buy or sell.
  for (const { itemRefId } of SilkRoadItemRef) caravan.bought.counts[itemRefId] = 1_000;
  caravan.parcels = [];
  // Read after the first steps, which may have cost stamina. From here on, the amount must not
  // change.
  const before = player.owns(STAMINA);
  await player.wait(5_000);
  expect([player.find<Button>('btn').label, player.owns(STAMINA)]).toEqual([Lang.c129, before]);
});

it('sends the rewards for weekly ranks on Monday, and shows the ranks only once', async () => {
  const { server, player } = await game({ open: 'SilkRoadMainView', player: trader });
  const her = player.record;
  await SilkRoadProxy.re.send7012(false, true);
  // A player without a rank gets -1, next to 20 rivals.
  expect([SilkRoadProxy.re.getRankInfos(false).length, SilkRoadProxy.re.getMyRank(false)?.myRank]).toEqual([20, -1]);
  const rivals = SilkRoadProxy.re.getRankInfos(false).map(({ playerScore }) => Number(playerScore));
  // Sorts a copy, because `sort` works in place and would otherwise compare the list with itself.
  expect(rivals).toEqual([...rivals].sort((a, b) => b - a));
  // Makes the player the best trader of the week.
  addProfit(server, her, 9_000_000);
  // Long enough to pass into the new week, when the ranks are settled.
  await player.wait(3.5 * Day + Hour);
  expect(player.screen).toBe('SilkRoadPunchDialog');
  expect(player.text('lbMine')).toContain('第1名');
  const [letter] = her.features.email.emails.slice(-1);
  expect(letter.attachment).toBe(SilkRoadRefMgr.it.getRankRewardRefs()[0].reward);
  await player.close();
  // Asks for the same state again: the dialog must not open a second time.
  await SilkRoadProxy.re.send7000();
  expect(player.screen).not.toBe('SilkRoadPunchDialog');
});

it('refuses to sell items for coins that the player has to keep as a reserve', async () => {
  const { server, player } = await game({ player: { ...trader, items: { [COIN]: 110_000 } } });
  const [{ shopItemRefId }] = (await SocketClient.it.send(CmdCode.ShopInfo, { shopId: eShopId.SilkRoadShop })).vos[0]
    .item;
  const purchase = { shopId: eShopId.SilkRoadShop, shopItemRefId, count: 1 };
  // The item costs 15,000: 110,000 coins would leave 95,000, less than the reserve. With 5,000
  // more, exactly 100,000 remain, which is allowed.
  await expect(SocketClient.it.send(CmdCode.ShopPurchaseItem, purchase)).rejects.toBe(6919);
  server.give(player.record, [[COIN, 5_000]]);
  await SocketClient.it.send(CmdCode.ShopPurchaseItem, purchase);
  expect(player.owns(COIN)).toBe(100_000);
});
