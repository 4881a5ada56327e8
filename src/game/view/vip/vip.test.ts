/** Tests the VIP screens: players buy packs, turn pages, and buy items whose price rises with each purchase. */
import { expect, it, vi } from 'vitest';
import { Day } from '../../../core/defs/Constants';
import { eItem } from '../../../core/defs/eItem';
import { RechargeProxy } from '../../../model/recharge/RechargeProxy';
import { game } from '../../../testing/game';

// Each test starts a game of its own with a simulated player, drives the screens by the names of
// their nodes, and checks texts, tips and owned items. The first two tests cover the packs of VIP
// levels. The other three open the purchase dialog for visiting cards directly, with the item as
// its argument.
it('goes to the next pack after a purchase, and says which VIP level a pack requires', async () => {
  const { player, server } = await game({ player: { level: 8, items: { [eItem.DIAMONDS]: 1000 } } });
  // This experience lifts the player to VIP1. The test can therefore buy the packs of VIP0 and
  // VIP1, and is refused the pack of VIP2.
  server.give(player.record, [[eItem.VIP_EXP, 10]]);
  await player.wait(100);
  await player.open('VipDetailView');
  await player.tap('btnBackPage');
  await player.wait(1000);
  expect([player.text('lbPack'), player.text('lbName', { row: 0 })]).toEqual(['VIP0特权礼包', '招募令']);
  await player.tap('btnBuy');
  await player.close();
  expect(player.text('lbPack')).toBe('VIP1特权礼包');
  await player.tap('btnBuy');
  await player.tap('btnConfirm');
  await player.close();
  // The purchases cost 60 of the 1000 diamonds. The buy button is gone because no pack within the
  // player's level is left to move on to.
  expect([player.owns(eItem.DIAMONDS), player.sees('btnBuy')]).toEqual([940, false]);
  await player.tap('btnNextPage');
  await player.wait(1000);
  await player.tap('btnBuy');
  expect(player.tip()).toBe('达到VIP2即可购买');
});

it('shows a tip if a pack is no longer sold', async () => {
  const { player, server } = await game({ player: { level: 9 } });
  server.give(player.record, [[eItem.VIP_EXP, 10]]);
  // Without a product for the pack, a tap on the button has to end in a tip instead of a payment.
  vi.spyOn(RechargeProxy.re, 'getRechargeVOByProductId').mockReturnValue(null);
  await player.open('VipChargeGift', 1);
  await player.tap('btnBuy');
  expect(player.tip()).toBe('未找到计费点');
});

it('sells visiting cards until the daily limit is reached', async () => {
  const { player } = await game({ open: 'CommonVipBuyCountDialog', args: eItem.POSTCARD });
  for (const _ of [1, 2, 3]) await player.tap('btnConfirm');
  expect([player.owns(eItem.POSTCARD), player.text('lbLeft')]).toEqual([7, '(今日还可购买0次)']);
});

it('buys only one visiting card for a double tap, because the next one has a higher price', async () => {
  const { player } = await game({ open: 'CommonVipBuyCountDialog', args: eItem.POSTCARD });
  // The test compares with the count before the taps, so it doesn't depend on how many cards a new
  // player owns.
  const before = player.owns(eItem.POSTCARD);
  await player.tapTwice('btnConfirm');
  expect(player.owns(eItem.POSTCARD) - before).toBe(1);
});

it('resets the price of visiting cards at midnight', async () => {
  const { player } = await game({ open: 'CommonVipBuyCountDialog', args: eItem.POSTCARD });
  const offer = () => ['lbOffer', 'lbLeft'].map((name) => player.text(name));
  const before = offer();
  await player.tap('btnConfirm');
  // Proves that the purchase changed the offer. Otherwise the last check would pass even if
  // nothing was reset.
  expect(offer()).not.toEqual(before);
  // A wait of a full day passes midnight once, whatever time the test starts at.
  await player.wait(Day);
  expect(offer()).toEqual(before);
});
