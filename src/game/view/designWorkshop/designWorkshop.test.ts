/** Tests the design workshop (设计工坊): players make the pieces of a suit in a fixed order, and pay with materials. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { eItem } from '../../../core/defs/eItem';
import { DesignWorkshopProxy } from '../../../model/designWorkshop/DesignWorkshopProxy';
import { DesignWorkshoRefMgr } from '../../../model/designWorkshop/DesignWorkshoRefMgr';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';

/**
 * The tests act through a simulated player, while `server` changes the player's items directly,
 * without any purchase or reward. Suits, pieces, costs and garments come from the reference tables
 * at run time, so the tests name no fixed piece ids. Most steps go through the screens, but the
 * test for refused orders sends its requests through the proxy. Waits follow changes on the
 * server, so that the client has time to take them in before the next check.
 */
let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 14 } }));
});

/**
 * Takes the first suit of the unlock table and returns its pieces. The tests treat the order of
 * this list as the order of making, so `first` and `second` are neighbours in that order.
 */
const pieces = () => {
  const [{ suitRefId }] = DesignWorkshoRefMgr.it.getSuitUnlockRefs();
  return DesignWorkshoRefMgr.it.getMakeClothesRefs(suitRefId);
};
/**
 * Turns a cost string into pairs of item id and amount, the form that `server.give` takes.
 */
const costOf = (cost: string) =>
  ItemUtils.design2itemList(cost).map(({ itemRefId, count }): [number, number] => [itemRefId, Number(count)]);

it('makes the first piece once the player has its materials, and unlocks the next one', async () => {
  const [first, second] = pieces();
  const [garment] = ItemUtils.design2itemList(first.reward);
  // Removes the whole stock of needlework, so that the first tap on the button fails for lack of
  // material whatever the player started with.
  server.take(player.record, [[eItem.NEEDLEWORK, player.owns(eItem.NEEDLEWORK)]]);
  await player.open('DesignWorkshopView');
  await player.choose('list', 0);
  await player.tap('btnMake');
  // The tip is read now, because the button is tapped again before the assertions run.
  const lacking = player.tip();
  // Gives the player the materials one by one. The badge must appear as soon as the player has all of them.
  for (const cost of costOf(first.cost)) {
    server.give(player.record, [cost]);
    await player.wait(500);
  }
  const isReady = player.hasBadge('btnMake');
  await player.tap('btnMake');
  await player.wait(500);
  const info = DesignWorkshopProxy.re.getInfoById(first.suitRefId);
  expect([lacking, isReady, ItemProxy.re.hasItem(garment.itemRefId)]).toEqual(['制作所需材料不足', true, true]);
  expect([info?.makeRefIds, info?.isNext(second.refId)]).toEqual([[first.refId], true]);
});

it('asks for confirmation before it makes a garment that the player already owns', async () => {
  const [first] = pieces();
  const [garment] = ItemUtils.design2itemList(first.reward);
  // The player gets the garment itself as well as its cost, so the next attempt can be paid for
  // and would produce a second copy.
  server.give(player.record, [...costOf(first.cost), [garment.itemRefId, 1]]);
  await player.wait(1000);
  // Closes the screens that lie above the main view, so that the make view opens from a known
  // place.
  while (player.screen !== 'MainCityView') await player.close();
  await player.open('DesignWorkshopMakeView', [first.suitRefId]);
  await player.tap('btnMake');
  // The count is still 1 here, which shows that the first tap only asked and made nothing.
  expect([player.screen, player.owns(garment.itemRefId)]).toEqual(['DressConfirmBuyClothesView', 1]);
  await player.tap('btnConfirm');
  await player.wait(500);
  expect(player.owns(garment.itemRefId)).toBe(2);
});

it('names the piece that must be made before the selected one', async () => {
  const [first, second] = pieces();
  const [garment] = ItemUtils.design2itemList(first.reward);
  await player.open('DesignWorkshopMakeView', [first.suitRefId]);
  // `indexOf` compares object identity, so this works only while separate calls to `pieces` return
  // the same row objects. Otherwise it would give -1.
  await player.choose('list', pieces().indexOf(second));
  expect(player.text('lbLock')).toBe(`制作【${garment.itemName}】后解锁`);
});

it('refuses to make pieces in the wrong order, or pieces of locked suits', async () => {
  const [, second] = pieces();
  // The last suit of the unlock table serves as one that a player of level 14 has not unlocked
  // yet.
  const locked = DesignWorkshoRefMgr.it.getSuitUnlockRefs().at(-1)?.suitRefId ?? 0;
  // With the materials in hand, the refusal below must come from the order of the pieces and not
  // from the cost.
  server.give(player.record, costOf(second.cost));
  await player.wait(100);
  const before = player.owns(costOf(second.cost)[0][0]);
  // The refused request may reject, and that is swallowed here because the test judges the refusal
  // by the tip.
  await DesignWorkshopProxy.re.sendDesignWorkShopMakeClothes(second.refId).catch(() => {});
  await player.wait(100);
  expect(player.tip()).toBe('请先做好前一件');
  await DesignWorkshopProxy.re
    .sendDesignWorkShopMakeClothes(DesignWorkshoRefMgr.it.getMakeClothesRefs(locked)[0].refId)
    .catch(() => {});
  await player.wait(100);
  expect(player.tip()).toBe('套装尚未解锁');
  // Neither refused request may use up materials, so the amount of the first one must be
  // unchanged.
  expect(player.owns(costOf(second.cost)[0][0])).toBe(before);
});
