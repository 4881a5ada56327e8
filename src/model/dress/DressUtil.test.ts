/** Tests of functions that the wardrobe's screens share: search, animations, attributes and badges. */
import { beforeEach, expect, it } from 'vitest';
import { wardrobeAttributes } from '../../../sandbox/game/features/dress';
import type { GameServer } from '../../../sandbox/game/GameServer';
import { ClothingLabelRefMgr } from '../../core/config/ClothingLabelRefMgr';
import { ClothingRefMgr } from '../../core/config/ClothingRefMgr';
import { ClothingStyleRefMgr } from '../../core/config/ClothingStyleRefMgr';
import { ClothingSuitRefMgr } from '../../core/config/ClothingSuitRefMgr';
import { eAttributeType } from '../../core/defs/eAttributeType';
import { eFnId } from '../../core/defs/eFnId';
import { eItem } from '../../core/defs/eItem';
import { Box, stage } from '../../engine';
import { RPMgr } from '../../framework/RPMgr';
import { CmdCode } from '../../runtime/net/CmdCode';
import { game } from '../../testing/game';
import type { TestPlayer } from '../../testing/TestPlayer';
import type { FightAttributionVO } from '../talent/FightAttributionVO';
import { DressProxy } from './DressProxy';
import { DressSuitUtil } from './DressSuitUtil';
import { DressUtil } from './DressUtil';
import { SuitProxy } from './SuitProxy';

/**
 * Suit that the tests hand out and upgrade. Its ID is also part of the badge paths
 * `RP_6.Reward.1.111` and `Upgrade.1.111.lv`.
 */
const SUIT = 111;
/**
 * Common start of the badge paths. `isOn` adds a dot and the rest of the path.
 */
const BASE = 'RP_201.RP_4';

let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  // The badges are reached through static calls and not through the new game, so they are cleared
  // first. Otherwise a badge from the previous test could still be on.
  RPMgr.clear();
  ({ player, server } = await game());
});

const suit = () => ClothingSuitRefMgr.it.getClothingSuitRefById(SUIT)!;

/**
 * Puts one of each garment of the suit into the player's record on the server. The wait gives the
 * client time to learn of it, because the tests read the client's state afterwards.
 */
async function gainSuit() {
  server.give(
    player.record,
    suit().clothingRefIds.map((refId) => [refId, 1]),
  );
  await player.wait(500);
}

it('finds garments by name, and those that have all of the given styles or labels', () => {
  const all = ClothingRefMgr.it.getAllRefs();
  const style = (id: number) => ClothingStyleRefMgr.it.getClothingStyleRefById(id)!;
  const label = (id: number) => ClothingLabelRefMgr.it.getClothingLabelRefById(id)!;
  const names = (rows: { name: string }[]) => rows.map(({ name }) => name);
  // The list mixes the three forms that a search accepts: a bare ID, a row with `refId` and a row
  // with `clothingRefId`.
  expect(names(DressUtil.searchClothByKey('凤仪凤', [509128, { refId: 506004 }, { clothingRefId: 506128 }]))).toEqual([
    '凤仪凤冠',
  ]);
  const found = DressUtil.searchClothByStyles([style(2), style(4)], all);
  // The length is checked too, because two empty lists would also be equal. The search compares
  // single IDs, while the filter compares the whole text "2,4".
  expect([found.length > 0, found]).toEqual([true, all.filter(({ mainStyleRefId }) => mainStyleRefId === '2,4')]);
  // A garment must have every label, not just one of them. No garment has both 7 and 1, so the
  // result is empty.
  expect(DressUtil.searchClothByLabels([label(7), label(1)], all)).toEqual([]);
  // Each text starts with the style's ID, so the prefixes show that style 2 has the highest value
  // and style 4 the second highest.
  const [best, next] = DressUtil.getSortedStyleRatedList(ClothingRefMgr.it.getClothingRefById(509128)!);
  expect([best.startsWith('2_'), next.startsWith('4_')]).toEqual([true, true]);
});

it('restores the original scale after quick zooms, and lets the node finish fading out', async () => {
  const node = stage.addChild(new Box());
  node.scale.set(0.8);
  DressUtil.hideUI(node);
  DressUtil.zoomIn(node);
  await player.wait(100);
  // This starts halfway through the first zoom of 200 ms. The goal must stay 0.8 × 1.05 = 0.84. If
  // the current scale were taken as the original, the node would grow with each call.
  DressUtil.zoomIn(node);
  await player.wait(100);
  DressUtil.zoomOut(node);
  await player.wait(80);
  // Interrupts `zoomOut` after 80 ms, before its end deletes the stored scale, so 0.8 is still
  // known here.
  DressUtil.zoomIn(node);
  await player.wait(80);
  DressUtil.zoomOut(node);
  // Longer than the 200 ms of the last zoom, so the scale gets back to exactly 0.8. The fade from
  // `hideUI` is tracked separately, so the zooms must not have stopped it.
  await player.wait(300);
  expect([node.scaleX, node.alpha, node.mouseEnabled]).toEqual([0.8, 0, false]);
});

it('calculates the same attributes for clothes and suits as the server', async () => {
  // Keys the numbers by attribute ID, so the order of the attributes doesn't matter when two sums
  // are compared.
  const values = (sum: FightAttributionVO) => Object.fromEntries(sum.attrs.map((one) => [one.attrRefId, one.attrNum]));
  const attack = () => DressSuitUtil.getAllProp().getFightAttrValue(eAttributeType.maxAtk);
  // The clothes of new players add no attributes.
  expect([attack(), DressSuitUtil.getAllActiveProp()[0]]).toEqual([0, []]);
  await gainSuit();
  const pieces = DressSuitUtil.getPartsProp(SUIT)[1][0].getFightAttrValue(eAttributeType.maxAtk);
  // A complete suit of quality 4 adds 4 attack, besides what its garments add.
  expect(attack()).toBe(pieces + 4);
  const next = DressSuitUtil.getPropDesc(DressSuitUtil.getLvProp(SUIT, 1, true));
  expect(next.map(([, now, more]) => [now, more])).toEqual([
    ['+1', '+1'],
    ['+1', '+1'],
    ['+4', '+4'],
  ]);
  await SuitProxy.re.sendSuitStageUp(SUIT);
  await SuitProxy.re.sendSuitLevelUp(SUIT, [{ itemId: eItem.CLOTH, count: 3 }]);
  expect(DressSuitUtil.getSkillProp()).toEqual({ 0: 50 });
  // Compared after both upgrades, so that the sums include more than a newly gained suit.
  expect(values(DressSuitUtil.getAllProp())).toEqual(values(wardrobeAttributes(server, player.record)));
});

it('shows badges for new garments, for duplicates, and for rewards and upgrades of suits', async () => {
  const isOn = (...paths: string[]) => paths.map((path) => RPMgr.isShow(`${BASE}.${path}`));
  server.push(player.id, CmdCode.FuncOpenBc, { openTime: [{ refId: eFnId.leaf, openTime: 1n }] });
  await player.wait(500);
  // New players own some garments twice, so the badges for duplicates (`box.decompose`) are already on.
  expect(isOn('new', 'box.decompose.0', 'box.decompose.1', 'Upgrade')).toEqual([false, true, true, false]);
  await gainSuit();
  // The same paths are checked twice: all on after the suit is gained, and all off at the end.
  const paths = ['new', 'RP_6.Reward.0', `RP_6.Reward.1.${SUIT}`, `Upgrade.1.${SUIT}.lv`, `Upgrade.1.${SUIT}.stage`];
  expect(isOn(...paths)).toEqual([true, true, true, true, true]);
  await DressProxy.re.requestClothingSuitReward(SUIT);
  DressProxy.re.setSuitChecked(SUIT);
  // Without these materials the suit can't be upgraded, so its `lv` and `stage` badges go off, and
  // `Upgrade` above them too.
  server.take(player.record, [
    [eItem.CLOTH, 10],
    [eItem.NEEDLEWORK, 10],
  ]);
  await player.wait(500);
  expect(isOn(...paths, 'Upgrade')).toEqual([false, false, false, false, false, false]);
});
