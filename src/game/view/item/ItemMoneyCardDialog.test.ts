/** Tests of the dialog with money cards, which opens when the player has too few coins. */
import { expect, it } from 'vitest';
import { error } from '../../../../sandbox/game/GameError';
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ShopItemRefMgr } from '../../../model/shop/ShopItemRefMgr';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';

/**
 * The coins are 1,000 short of the price of 21,000 used below. With two cards, one is left after
 * the exchange.
 */
const withCards = { items: { [eItem.DOLLAR]: 20_000, [eItem.GOLD_SURFACE]: 2 } };

it('opens the dialog when the player has too few coins, and exchanges a money card for an hour of income', async () => {
  const { player } = await game({ player: withCards });
  // The check has a side effect: besides returning false, it opens the dialog, which the test then
  // waits for.
  expect(ItemUtils.checkAndShowConsumeEnough('1_100001_21000')).toBe(false);
  await player.wait(400);
  const opened = [player.screen, player.text('lbWorth')];
  // Taps the button of the gold card, the first entry in the list, so the count of that card drops
  // from 2 to 1.
  await player.tap('btnUse');
  const { re: items } = ItemProxy;
  expect([opened, items.getCount(eItem.GOLD_SURFACE), player.screen]).toEqual([
    ['ItemMoneyCardDialog', '+3600'],
    1,
    'ItemRewardDialog',
  ]);
  // 20,000 + 3,600 = 23,600 coins, which now covers the price of 21,000.
  expect(ItemUtils.checkAndShowConsumeEnough('1_100001_21000')).toBe(true);
});

it('keeps the money card when the server refuses the request', async () => {
  const { player, server } = await game({ open: 'ItemMoneyCardDialog', player: withCards });
  // The text given with the error is what the player sees as the tip.
  server.answer(CmdCode.ItemUse, error(102, '道具不足'));
  await player.tap('btnUse');
  expect([player.screen, player.owns(eItem.GOLD_SURFACE), player.tip()]).toEqual([
    'ItemMoneyCardDialog',
    2,
    '道具不足',
  ]);
});

it('leads a player without coins to a shop that sells money cards', async () => {
  const { player } = await game({ open: 'MainCityView', player: { level: 3 } });
  ItemUtils.moneyNotEnough();
  await player.wait(400);
  await player.tap('btnGO');
  // Matches entries that sell exactly one gold card, because the string holds both the item id and
  // the amount.
  const cards = ShopItemRefMgr.it.shopItemRefDict.values().filter(({ item }) => item === `1_${eItem.GOLD_SURFACE}_1`);
  // Several shops may list the card, but the test expects just one unlocked entry, so the shop
  // that opens is the one that can sell it.
  const sold = cards.filter((row) => ShopProxy.re.isItemUnlock(row));
  expect([player.screen, sold.map(({ shopId }) => shopId)]).toEqual([
    'ShopConfirmBuySingleView',
    [eShopId.HundredGoodsShop],
  ]);
});
