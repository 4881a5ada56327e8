/** Tests of flower baskets (店铺鲜花), which players send to each other's shops to increase the income. */
import { expect, test } from 'vitest';
import { eItem } from '../../../core/defs/eItem';
import { BuildingProfit } from '../../../model/building/BuildingProfit';
import { IndustryProxy } from '../../../model/building/IndustryProxy';
import { game } from '../../../testing/game';

/**
 * Plays both directions against the test server: neighbours send baskets to the player, then the
 * player sends baskets to others. The first test compares the income on the client with the
 * server's, and the second follows the price and the limit for each receiver.
 */
const FLOWER = 200127;
/**
 * Builds the screen's first argument by hand, with a single shop whose `refId` is 1.
 */
const others = (playerId: number) => ({
  playerId,
  serverId: 1,
  playerName: '盛一篮',
  playerLevel: 4,
  industry: [{ baseInfo: { refId: 1, level: 1 }, makeMoneySpeed: 60n, workerNum: 20 }],
  effectInfo: [],
  slotInfo: [],
  cats: [],
  activeFurnitureIds: [],
});

test('a flower basket increases the income on the client and the server until it withers', async () => {
  const { player, server } = await game({ open: 'MainCityView', player: { level: 4 } });
  server.give(player.record, [[eItem.DOLLAR, 10_000]]);
  const income = BuildingProfit.total();
  // The second basket from the same neighbour is refused, so with the one from 102 there are two
  // baskets, which show as +2% below.
  expect([server.neighbours.act(101, 'shopFlowers'), server.neighbours.act(101, 'shopFlowers')]).toEqual([true, false]);
  expect(server.neighbours.act(102, 'shopFlowers')).toBe(true);
  await player.wait(100);
  expect([player.tip(), BuildingProfit.total(), server.income(player.record)]).toEqual([
    '收到来自温小炉赠送的鲜花篮',
    income + 1,
    income + 1,
  ]);
  await player.open('IndustryGiveFlower', 1);
  expect([player.text('lblEffect'), player.text('lblName', { list: 'list', row: 0 })]).toEqual(['+2%', '温小炉']);
  await player.wait(25 * 3_600_000);
  expect([BuildingProfit.total(), server.income(player.record)]).toEqual([income, income]);
});

test('the player can send each other player one flower basket a day, and the first baskets are free', async () => {
  const { player } = await game({ open: 'MainCityView', player: { level: 4 } });
  // Uses up the free baskets, so that the next one has a price.
  for (const id of [102, 103, 104]) await IndustryProxy.re.sendBuildingFlowerSend(id, 1, FLOWER);
  const diamonds = player.owns(eItem.DIAMONDS);
  // No shop has the id 8, so the screen falls back to the first one.
  await player.open('IndustryViewOthers', [others(101), 8]);
  expect([player.text('lblName'), player.text('lblCost')]).toEqual(['香粉铺', '20']);
  const income = player.text('lbMoneySpeed');
  await player.tap('btnGive');
  await player.tap('btnConfirm');
  // Leaves time for the answer and for the second request, which loads the income again.
  await player.wait(3000);
  expect([player.text('lblEffect'), player.owns(eItem.DIAMONDS)]).toEqual(['+1%', diamonds - 20]);
  expect(player.text('lbMoneySpeed')).not.toBe(income);
  // Stops at the check of the receiver's state, before any dialog opens.
  await player.tap('btnGive');
  expect(player.tip()).toBe('今日已赠送过鲜花');
});
