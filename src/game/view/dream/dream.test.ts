/** Tests the dream pavilion (织梦阁) and the cloud pavilion (云想阁), which sell suits piece by piece. */
import { create } from '@bufbuild/protobuf';
import { beforeEach, expect, it, vi } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { use } from '../../../../sandbox/game/limits';
import { DreamTypeEnum } from '../../../core/defs/DreamTypeEnum';
import { eFnId } from '../../../core/defs/eFnId';
import { eGetWay } from '../../../core/defs/eGetWay';
import { eItem } from '../../../core/defs/eItem';
import { eShopId } from '../../../core/defs/eShopId';
import type { List, Panel } from '../../../engine';
import { AppFacade } from '../../../framework/AppFacade';
import { RPMgr } from '../../../framework/RPMgr';
import { CmdShopPurchaseItemRspMsgSchema } from '../../../gen/proto/shop_pb';
import { DreamRefMgr } from '../../../model/dream/DreamRefMgr';
import type { DressShopItemInfo } from '../../../model/dress/DressShopItemInfo';
import { GetWayMgr } from '../../../model/jump/GetWayMgr';
import { ShopProxy } from '../../../model/shop/ShopProxy';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';
import { CmdCode } from '../../../runtime/net/CmdCode';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * Plays through both pavilions with a simulated server. `beforeEach` starts a new game for each
 * test, so purchases and refreshes don't carry over. Most checks read what is on the screen
 * through `pieces` and `suits`; others send requests directly, or give items on the server, to
 * reach cases that the buttons don't offer.
 */
let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  // The 100 diamonds matter for the last test, which checks how many are left after a paid
  // refresh.
  const items = { [eItem.DOLLAR]: 20_000, [eItem.DIAMONDS]: 100 };
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 12, items } }));
  server.figure(player.record, 'stage', 203);
  await player.wait(500);
});

const pieces = () => player.find<List>('listContent').array as DressShopItemInfo[];
/**
 * Reads the names from the drawn cells and not from the data, so a suit that is still on screen is
 * still counted.
 */
const suits = () =>
  player
    .find<Panel>('panelSuit')
    .content.children.map((cell) => (cell as unknown as { lbName: { text: string } }).lbName.text);

/** Closes all dialogs above the given screen, such as those that show new items. */
async function backTo(screen: string) {
  // Stops after 12 tries, so that a screen that never appears fails the expectation below instead
  // of hanging the test.
  for (let count = 0; player.screen !== screen && count < 12; count++) await player.close();
  expect(player.screen).toBe(screen);
}

it('sells a suit piece by piece, and selects the next suit after the last piece', async () => {
  const glaze = RPPathMgr.prePath(eFnId.colouredGlaze);
  // Read before the screen opens, because opening it clears the badge.
  const wasNew = RPMgr.isShow(glaze);
  GetWayMgr.it.pushMediatorOfId(eGetWay.COLOURED_GLAZE);
  await player.wait(1000);
  expect([wasNew, RPMgr.isShow(glaze), suits()]).toEqual([true, false, ['华筵', '蝶梦', '琉璃']]);
  // Kept from before the first purchase, since the list shows another suit once the last piece is
  // bought.
  const bought = pieces();
  for (const { refId } of bought) {
    // The two taps hit different buttons of the same name: the first opens the dialog for the
    // piece, the second buys it there.
    await player.tap('btnBuy');
    await player.tap('btnBuy');
    await player.wait(500);
    expect(player.owns(refId)).toBe(1);
    await backTo('DyRankActivityNewView');
  }
  // Gives the complete suit time to disappear before the list is read. The other suits then move
  // up, and a new one joins at the end.
  await player.wait(1500);
  expect(suits()).toEqual(['蝶梦', '琉璃', '长夜']);
  // Mapping over `bought` also checks that the next suit has as many pieces as the first.
  expect(pieces().map(({ name }) => name.slice(0, 2))).toEqual(bought.map(() => '蝶梦'));
});

it('refuses to sell pieces of a locked suit, or a piece that the player already owns', async () => {
  // Takes the first piece of the first two suits. The second suit stays locked while the first is
  // incomplete.
  const [first, later] = DreamRefMgr.it
    .getTypeAllRefs(DreamTypeEnum.DedeCms)
    .map((row) => DreamRefMgr.it.getPieces(row)[0]);
  // Gives the player enough currency, so that a refusal can't come from a lack of it.
  server.give(player.record, [[eItem.COLOURED_GLAZE, 10]]);
  await player.wait(100);
  const buy = async ({ shopItemId }: DressShopItemInfo) => {
    // Skips the screen and its own checks, so the tip shows how the server answers.
    ShopProxy.re.requestShopPurchaseItem(eShopId.ColouredGlaze, shopItemId);
    await player.wait(300);
    return player.tip();
  };
  expect(await buy(later)).toBe('此货已经下架');
  await buy(first);
  expect(await buy(first)).toBe('已售罄');
  expect([first, later].map(({ refId }) => player.owns(refId))).toEqual([1, 0]);
});

it('selects the next suit even if the list of goods arrives while the complete suit disappears', async () => {
  await player.open('DreamMainNewView');
  await player.wait(500);
  const before = suits();
  // Completes the shown suit without a purchase. The notification for a purchase is sent by hand
  // below, so the test controls when it arrives.
  server.give(
    player.record,
    pieces().map(({ refId }) => [refId, 1]),
  );
  await player.wait(300);
  AppFacade.it.sendNotification(CmdCode.ShopPurchaseItem, create(CmdShopPurchaseItemRspMsgSchema));
  await player.wait(200);
  // Comes only 200 ms after the purchase message, while the complete suit is still disappearing.
  // The reply builds the suits again in the middle of that.
  await ShopProxy.re.requestShopInfo(eShopId.buildingStarShop);
  await player.wait(2_000);
  await backTo('DreamMainNewView');
  // The first suit must have changed, and the first piece must belong to it. A list left on the
  // old suit would fail the second check.
  expect([suits()[0] !== before[0], pieces()[0].name.startsWith(suits()[0])]).toEqual([true, true]);
});

it('keeps a piece selected when the player receives another item', async () => {
  await player.open('DreamMainNewView');
  await player.wait(500);
  // Chooses the third piece, because a reset to the first one would go unnoticed if that were the
  // one selected.
  await player.choose('listContent', 2);
  server.give(player.record, [[eItem.DIAMONDS, 1]]);
  await player.wait(300);
  expect(player.find<List>('listContent').selectedIndex).toBe(2);
});

it('refuses to change the goods if the shop has no other clothes that the player can buy', async () => {
  const { re } = ShopProxy;
  // Makes the shop choose new garments. With 0 as random number, it takes the first ones in its data table, which are
  // all unlocked.
  delete player.record.features.store;
  vi.spyOn(Math, 'random').mockReturnValue(0);
  GetWayMgr.it.pushMediatorOfId(eGetWay.YunXiangGe);
  await player.wait(500);
  const onSale = re
    .getShopExchangeVO(eShopId.buildingStarShop)
    .getItems()
    .map(({ shopItemRefId }) => shopItemRefId);
  // Marks each unlocked garment that isn't on sale as already bought, which leaves the shop
  // nothing to exchange the current ones for.
  for (const row of re.getShopItems(eShopId.buildingStarShop))
    if (!onSale.includes(row.id) && re.isItemUnlock(row)) use(server, player.record, `goods${row.id}`, 1, 'ever', 1);
  await player.tap('btnRefresh');
  // The counter still shows 2/2, so a refused refresh doesn't use up a free one.
  expect([player.text('lbRemain'), player.tip()]).toEqual(['2/2', '没有别的商品可换了']);
});

it("refreshes the cloud pavilion's garments for free at first, and then for diamonds", async () => {
  GetWayMgr.it.pushMediatorOfId(eGetWay.YunXiangGe);
  await player.wait(500);
  const left = [player.text('lbRemain')];
  // The second half of a double tap must not replace the new garments before the player has seen them.
  await player.tapTwice('btnRefresh');
  await player.wait(300);
  left.push(player.text('lbRemain'));
  // Uses the second and last free refresh, after which the label changes to the paid ones, 5/5.
  await player.tap('btnRefresh');
  await player.wait(300);
  left.push(player.text('lbRemain'));
  await player.tap('btnRefresh');
  // Only paid refreshes ask for confirmation, so this is the first one that needs a second button.
  await player.tap('btnConfirm');
  await player.wait(300);
  left.push(player.text('lbRemain'));
  expect(left).toEqual(['2/2', '1/2', '5/5', '4/5']);
  // The player started with 100 diamonds, so the single paid refresh cost 10 and the free ones
  // nothing.
  expect([player.owns(eItem.DIAMONDS), player.text('titleName')]).toEqual([90, '云想阁']);
});
