/** Searches, grades and motions that the wardrobe's screens share, and what suits add. */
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

const SUIT = 111;
const BASE = 'RP_201.RP_4';

let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  RPMgr.clear();
  ({ player, server } = await game());
});

const suit = () => ClothingSuitRefMgr.it.getClothingSuitRefById(SUIT)!;

async function gainSuit() {
  server.give(
    player.record,
    suit().clothingRefIds.map((refId) => [refId, 1]),
  );
  await player.wait(500);
}

it('finds garments by their name, all of their styles and all of their labels', () => {
  const all = ClothingRefMgr.it.getAllRefs();
  const style = (id: number) => ClothingStyleRefMgr.it.getClothingStyleRefById(id)!;
  const label = (id: number) => ClothingLabelRefMgr.it.getClothingLabelRefById(id)!;
  const names = (rows: { name: string }[]) => rows.map(({ name }) => name);
  expect(names(DressUtil.searchClothByKey('凤仪凤', [509128, { refId: 506004 }, { clothingRefId: 506128 }]))).toEqual([
    '凤仪凤冠',
  ]);
  const found = DressUtil.searchClothByStyles([style(2), style(4)], all);
  expect([found.length > 0, found]).toEqual([true, all.filter(({ mainStyleRefId }) => mainStyleRefId === '2,4')]);
  expect(DressUtil.searchClothByLabels([label(7), label(1)], all)).toEqual([]);
  const [best, next] = DressUtil.getSortedStyleRatedList(ClothingRefMgr.it.getClothingRefById(509128)!);
  expect([best.startsWith('2_'), next.startsWith('4_')]).toEqual([true, true]);
});

it('zooms back to where it began, however quick the taps, and leaves a fade alone', async () => {
  const node = stage.addChild(new Box());
  node.scale.set(0.8);
  DressUtil.hideUI(node);
  DressUtil.zoomIn(node);
  await player.wait(100);
  DressUtil.zoomIn(node);
  await player.wait(100);
  DressUtil.zoomOut(node);
  await player.wait(80);
  DressUtil.zoomIn(node);
  await player.wait(80);
  DressUtil.zoomOut(node);
  await player.wait(300);
  expect([node.scaleX, node.alpha, node.mouseEnabled]).toEqual([0.8, 0, false]);
});

it('adds up what clothes and suits give, as the server does', async () => {
  const values = (sum: FightAttributionVO) => Object.fromEntries(sum.attrs.map((one) => [one.attrRefId, one.attrNum]));
  const attack = () => DressSuitUtil.getAllProp().getFightAttrValue(eAttributeType.maxAtk);
  // Plain clothes lend nothing.
  expect([attack(), DressSuitUtil.getAllActiveProp()[0]]).toEqual([0, []]);
  await gainSuit();
  const pieces = DressSuitUtil.getPartsProp(SUIT)[1][0].getFightAttrValue(eAttributeType.maxAtk);
  // A suit of quality 4 adds as much by itself.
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
  expect(values(DressSuitUtil.getAllProp())).toEqual(values(wardrobeAttributes(server, player.record)));
});

it('lights what is new, double, to be claimed or to be raised', async () => {
  const isOn = (...paths: string[]) => paths.map((path) => RPMgr.isShow(`${BASE}.${path}`));
  server.push(player.id, CmdCode.FuncOpenBc, { openTime: [{ refId: eFnId.leaf, openTime: 1n }] });
  await player.wait(500);
  // A newcomer has some garments twice.
  expect(isOn('new', 'box.decompose.0', 'box.decompose.1', 'Upgrade')).toEqual([false, true, true, false]);
  await gainSuit();
  const paths = ['new', 'RP_6.Reward.0', `RP_6.Reward.1.${SUIT}`, `Upgrade.1.${SUIT}.lv`, `Upgrade.1.${SUIT}.stage`];
  expect(isOn(...paths)).toEqual([true, true, true, true, true]);
  await DressProxy.re.requestClothingSuitReward(SUIT);
  DressProxy.re.setSuitChecked(SUIT);
  server.take(player.record, [
    [eItem.CLOTH, 10],
    [eItem.NEEDLEWORK, 10],
  ]);
  await player.wait(500);
  expect(isOn(...paths, 'Upgrade')).toEqual([false, false, false, false, false, false]);
});
