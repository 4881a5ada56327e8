/** Tests the rooms in the player's shops: furniture can be bought, and customers come, look, pay and leave. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../../sandbox/game/GameServer';
import type { Player } from '../../../../../sandbox/game/Player';
import { table } from '../../../../../sandbox/tables';
import { EBehaviorType } from '../../../../core/defs/EBehaviorType';
import { eItem } from '../../../../core/defs/eItem';
import { NotifyName } from '../../../../core/defs/NotifyName';
import type { Image, Node, Panel } from '../../../../engine';
import { EventCenter } from '../../../../framework/EventCenter';
import { ViewMgr } from '../../../../mg/view/common/ViewMgr';
import { BuildingProfit } from '../../../../model/building/BuildingProfit';
import type { FurnitureRef } from '../../../../model/building/config/IndustryRefMgr';
import { IndustryProxy } from '../../../../model/building/IndustryProxy';
import { FriendProxy } from '../../../../model/friend/FriendProxy';
import { MapFacade } from '../../../../model/map/MapFacade';
import { game } from '../../../../testing/game';
import type { TestPlayer } from '../../../../testing/TestPlayer';
import type { Actor } from './Actor';
import { ActorIndustry } from './ActorIndustry';
import { ActorLead } from './ActorLead';
import type { IndustryScene } from './IndustryScene';

/**
 * A slot of shop 1 and two versions of the furniture that fits in it. The furniture's id is the
 * slot's id with the version added as the last digit.
 */
const [TABLE, PLAIN, BETTER] = [31106, 311061, 311062];

let player: TestPlayer;
let server: GameServer;
let merchant: Player;

// Each test gets a new game, with enough dollars to buy furniture. `merchant` is the server's
// record of the same player, so tests can compare what the client shows with what the server
// stores.
beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView', player: { level: 5, items: { [eItem.DOLLAR]: 50_000 } } }));
  merchant = player.record;
});

async function enter(shop = 1) {
  await player.open('IndustryMain', [shop]);
  await player.wait(500);
}

/**
 * Looks the room up again on each call, because a screen that is opened later has another room. It
 * works only while a screen with `boxClick` is open.
 */
const scene = () => (player.find('boxClick') as Node).parent as IndustryScene;
const people = () => scene().children.filter((child) => child instanceof ActorIndustry) as Actor[];
const skinOf = (name: string) => (scene().getChildByName(name) as Image).skin;

it('places furniture after the purchase, and increases the income on client and server', async () => {
  await enter();
  // Taken before the purchase, so that the test depends only on the increase of 4 and not on the
  // income of a new player.
  const income = BuildingProfit.total();
  expect(skinOf(`${TABLE}_1`)).toContain('tablel_1_1');
  await player.tap('btnDecorate');
  await player.wait(300);
  await player.tap('btnBuy', { row: 1 });
  await player.wait(500);
  expect(IndustryProxy.re.getSlotFurnitureId(TABLE)).toBe(BETTER);
  expect(skinOf(`${TABLE}_1`)).toContain('tablel_1_2');
  expect(BuildingProfit.total()).toBe(income + 4);
  // The client and the server each give their own total, so both have to count the new furniture.
  expect(server.income(merchant)).toBe(income + 4);
});

it('removes all pictures of previewed furniture when the panel closes', async () => {
  // Leaves the placed furniture 311111 with only its first picture. The previewed 311112 then
  // fills a part that was empty before, and this part has to be emptied again when the panel
  // closes.
  const rows = table<FurnitureRef>('IndustryFurnitureRef').map((row) =>
    row.refId === 311111 ? { ...row, resUrl: row.resUrl.split(',')[0] } : row,
  );
  ({ player } = await game({ open: 'MainCityView', player: { level: 5 }, tables: { IndustryFurnitureRef: rows } }));
  await enter();
  // Tells for parts 1 and 3 whether they show a picture. An empty part must still be a child of
  // the room, since `skinOf` reads its skin without a check for null.
  const parts = () => [1, 3].map((part) => !!skinOf(`31111_${part}`));
  const seen = [parts()];
  await player.tap('btnDecorate');
  // Sends the preview event directly instead of tapping a row, so nothing is bought.
  EventCenter.eventAll(NotifyName.IndustryFurniturePreview, 311112);
  await player.wait(300);
  seen.push(parts());
  EventCenter.eventAll(NotifyName.IndustryDecorateClose);
  await player.wait(300);
  expect([...seen, parts()]).toEqual([
    [true, false],
    [true, true],
    [true, false],
  ]);
});

// The ids differ in the rule that they break. For example, 311063 is refused because the player
// has version 1 of that table but not version 2.
it.each([
  ['unknown furniture', 1],
  ['furniture that the player owns already', PLAIN],
  ['furniture without the version before it', 311063],
  ['furniture for a locked area', 311151],
  ['furniture of another shop', 312061],
])('refuses to sell %s, and takes no coins', async (_, refId) => {
  const before = merchant.items[eItem.DOLLAR];
  // Has to be awaited, or the balance would be compared before the server has answered.
  await expect(IndustryProxy.re.sendBuildingFurnitureUnlock(refId)).rejects.toThrow();
  expect(merchant.items[eItem.DOLLAR]).toBe(before);
});

it('lets customers walk only over free tiles, pay at the counter and leave', async () => {
  await enter();
  const seen = new Set<number | null>();
  let astray = 0;
  // Looks at the room once per second for a minute, which gives customers time to go through
  // several steps of their visit.
  for (let second = 0; second < 60; second++) {
    await player.wait(1000);
    for (const actor of people()) {
      seen.add(actor.behaviorMgr.curType);
      // Checks only customers who are walking. `astray` counts sightings, so one customer on a
      // blocked tile for three seconds adds 3.
      if (actor.behaviorMgr.curType === EBehaviorType.Move && !MapFacade.it.isMoveableByMapPos(actor.x, actor.y))
        astray++;
    }
  }
  expect(seen).toContain(EBehaviorType.Move);
  expect(seen).toContain(EBehaviorType.CheckOut);
  expect(astray).toBe(0);
  // Customers who never left would pile up in the room during the minute and exceed this limit.
  expect(people().length).toBeLessThan(16);
  expect(scene().children.filter((child) => child instanceof ActorLead)).toHaveLength(1);
});

it("shows the middle of another player's shop as soon as it opens", async () => {
  await enter();
  // Pushes the view directly and waits only 20 ms, to read the scroll position right after
  // opening.
  ViewMgr.it.pushByName('IndustryViewOthers', [await FriendProxy.re.sendOtherBuildInfo(101, 1), 1]);
  await player.wait(20);
  const { hScrollBar } = player.find<Panel>('panel');
  const first = hScrollBar.value;
  await player.wait(1_000);
  // Compares both readings, so the test also fails if the room first appears at its edge and jumps
  // to the middle later.
  expect([first, hScrollBar.value]).toEqual([hScrollBar.max / 2, hScrollBar.max / 2]);
});

it("loads the map of the player's shop again after a visit to another player's shop", async () => {
  await enter();
  await player.open('IndustryViewOthers', [await FriendProxy.re.sendOtherBuildInfo(101, 1), 1]);
  await player.wait(1000);
  await player.close();
  await player.wait(1000);
  // Both screens use the one map in `MapFacade.it`, so closing the visit has to bring back the map
  // of the screen below it.
  expect([player.screen, MapFacade.it.mapData?.name]).toEqual(['IndustryMain', 'shop1']);
});

it('removes the customers and the map when the screen closes', async () => {
  await enter();
  // Gives at least one customer time to come in. With an empty room, `one` would be undefined and
  // the test would fail.
  await player.wait(20_000);
  // Has to be read before the screen closes, because `people` needs the open room.
  const [one] = people();
  await player.close();
  // Waits long enough to notice a map that is loaded again after the screen has closed.
  await player.wait(10_000);
  expect(one.destroyed).toBe(true);
  expect(MapFacade.it.mapData).toBeNull();
});
