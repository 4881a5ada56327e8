/** Tests the clothes shop (服饰店): selecting, buying and searching for garments. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { eShopId } from '../../../core/defs/eShopId';
import type { List, TextInput } from '../../../engine';
import { DressProxy } from '../../../model/dress/DressProxy';
import type { DressShopItemInfo } from '../../../model/dress/DressShopItemInfo';
import { DressUtil } from '../../../model/dress/DressUtil';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { textOf } from '../../../testing/controls';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import type { TitleResInfoItem } from '../common/item/TitleResInfoItem';

/**
 * Plays the shop like a player would, against a game server in the test, and checks both the
 * screens and what the server recorded. Each test starts a new game at level 8 with 5000 coins, so
 * purchases don't carry over. The helpers read the current state on every call: `spent` from the
 * server, `chosen` from the list on the screen. Waits follow the steps that open the shop or buy
 * something, to give replies time to arrive.
 */
const [COINS, SKIRT, HAIR] = [100001, 505101, 501101];

let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  // The outer parentheses are needed, since a statement that starts with a brace would be read as
  // a block.
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 8, items: { [COINS]: 5000 } } }));
});

const spent = () => server.sum(player.record, 'spend', COINS);
const chosen = () => {
  const { array, selectedIndex } = player.find<List>('listContent');
  // The list holds untyped data, so the cast names what the shop puts in.
  return array[selectedIndex] as DressShopItemInfo;
};

it('selects the garment that the player was looking at before the shop opened, and sells it for its price', async () => {
  DressUtil.openDressDetailView(SKIRT);
  await player.wait(500);
  await player.tap('btnGo', { list: 'list', row: 0 });
  // Read before buying, because the purchase can open other screens and change the selection.
  const found = [player.screen, chosen().refId];
  await player.tap('btnBuy');
  await player.tap('btnConfirm');
  await player.wait(500);
  expect(found).toEqual(['DressShopView2', SKIRT]);
  // The skirt costs 700, which must be paid exactly once for one garment.
  expect([spent(), player.owns(SKIRT)]).toEqual([700, 1]);
  expect(DressProxy.re.checkIsNewClothes(SKIRT)).toBe(true);
});

it("first selects a garment that the player doesn't own yet, and shows the player's coins", async () => {
  // Given before the shop opens, so the owned garment is sorted to the top and the shop has to
  // skip it when it selects one.
  server.give(player.record, [[HAIR, 1]]);
  ShopProxy.re.openShopViewById(eShopId.ClothesShop);
  await player.wait(500);
  const { array } = player.find<List>('listContent');
  const isOwned = ({ refId }: DressShopItemInfo) => ItemProxy.re.hasItem(refId);
  expect([isOwned(array[0]), isOwned(chosen()), textOf(player.find<TitleResInfoItem>('viewWishCard').lbCount)]).toEqual(
    [true, false, '5000'],
  );
});

it('asks for confirmation before the player buys the same garment again, and refuses to sell locked garments', async () => {
  ShopProxy.re.openShopViewById(eShopId.ClothesShop);
  await player.wait(500);
  // Garments that need a higher player level are at the end.
  await player.choose('listContent', player.find<List>('listContent').array.length - 1);
  // At level 8 this garment is still locked, so the tap gives a tip that names level 12 instead of
  // a dialog.
  await player.tap('btnBuy');
  const locked = player.tip();
  await player.tap('btnSearch');
  await player.tap('btnName');
  player.find<TextInput>('txtSearchKey').text = '桃夭';
  // This is the search button of the dialog. The one tapped before, with the same name, belongs to
  // the shop.
  await player.tap('btnSearch');
  const found = chosen().name;
  await player.tap('btnBuy');
  await player.tap('btnConfirm');
  await player.wait(500);
  // The purchase can bring up further screens. They are passed through or closed one by one until
  // the shop is on top again; if a tap fails, the screen is closed directly.
  while (player.screen !== 'DressShopView2')
    await player.tap(player.sees('btnNext') ? 'btnNext' : 'imgClose').catch(() => player.close());
  await player.tap('btnBuy');
  const asked = player.screen;
  // Confirming the question about the owned garment leads to the usual question about the price,
  // not straight to a purchase.
  await player.tap('btnConfirm');
  const again = player.screen;
  await player.tap('btnCancel');
  expect([locked, found, asked, again]).toEqual([
    '角色等级12级可购买',
    '桃夭双环髻',
    'DressConfirmBuyClothesView',
    'CommonAlertDialog',
  ]);
  // Only the first purchase was paid, as the second one was cancelled at the last question.
  expect(spent()).toBe(700);
});
