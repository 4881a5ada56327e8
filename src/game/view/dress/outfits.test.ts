/** Tests of saved outfits: the player's own ones, and those copied from other players. */
import { beforeEach, expect, it } from 'vitest';
import type { GameServer } from '../../../../sandbox/game/GameServer';
import { ClothingRefMgr } from '../../../core/config/ClothingRefMgr';
import type { List, TextInput } from '../../../engine';
import { NodeEvent } from '../../../engine';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { DressProxy } from '../../../model/dress/DressProxy';
import { DressType } from '../../../model/dress/DressType';
import { game } from '../../../testing/game';
import type { TestPlayer } from '../../../testing/TestPlayer';
import type { DressMainView } from './DressMainView';
import type { DressPlanItem } from './item/DressPlanItem';

/**
 * Plays through the outfit screens with a test player and a sandbox server, then compares what the
 * screens show with what the model and the server answer. `beforeEach` starts a game for each test
 * and fills the shared `player` and `server`. The tests read the garments on the figure through
 * `look`, after opening `DressMainView`.
 */
const DIAMONDS = 100002;
/** Two garments that the player owns, and one that they don't own. */
const [DRESS, HAIR, LACKING] = [506004, 501002, 509128];

let player: TestPlayer;
let server: GameServer;

beforeEach(async () => {
  ({ player, server } = await game({ open: 'MainCityView' }));
});

/**
 * Looks the view up at each call, so it follows a reopened screen. The cast hides a missing view,
 * so open `DressMainView` first.
 */
const look = () => (ViewMgr.it.getMediator('DressMainView') as DressMainView).modelClothes;

it('lets the player buy an empty slot for another outfit, and name the outfit', async () => {
  await player.open('DressMainView', [DressType.Normal]);
  const before = player.owns(DIAMONDS);
  await player.choose('list', 1);
  await player.tap('btnConfirm');
  // Selects the slot again after the purchase. Its figure wears nothing yet, hence the 0 expected
  // below.
  await player.choose('list', 1);
  const empty = look().length;
  const name = player.find<TextInput>('inputName');
  name.text = '赴宴';
  // Ends the input as a player would by leaving the field, since the text was set from code.
  name.event(NodeEvent.Blur);
  await player.wait(100);
  const plans = DressProxy.re.getCollocationPlan().map((plan) => plan.name);
  expect([before - player.owns(DIAMONDS), empty, plans]).toEqual([20, 0, ['搭配1', '赴宴']]);
});

it('puts on the owned garments of a copied outfit, and deletes the copy', async () => {
  const { playerId } = server.world.byId(101) ?? {};
  await DressProxy.re.sendOtherPlayerClothingSave(playerId as number, [DRESS, HAIR, LACKING]);
  await player.open('DressMainView', [DressType.Normal]);
  await player.tap('btnSaveList');
  // Rows follow the order of the copied garments, so only row 2, `LACKING`, should have a lock.
  const locked = [0, 1, 2].map((row) => player.sees('imgLock', { list: 'listClothes', row }));
  await player.tap('btnUse');
  expect([locked, [...look()]]).toEqual([
    [false, false, true],
    [DRESS, HAIR],
  ]);
  // Deleting the only copy closes the list. The next tap on the button then gives just a tip,
  // because no copy is left.
  await player.tap('btnSaveList');
  await player.tap('btnDelete');
  const closed = player.screen;
  await player.tap('btnSaveList');
  expect([closed, player.tip()]).toEqual(['DressMainView', '未有保存的搭配方案']);
});

it('takes off top and skirt when a dress is put on, and the server refuses all three together', async () => {
  const { playerId } = server.world.byId(101) ?? {};
  // Takes the first garment of each of three further types. If the config had none of a type, the
  // test would throw here.
  const others = [7, 8, 9].map(
    (type) => ClothingRefMgr.it.getAllRefs().find(({ typeRefId }) => typeRefId === type)!.refId,
  );
  // Copies more than four garments, because the list ignores taps if all garments fit into one row.
  await DressProxy.re.sendOtherPlayerClothingSave(playerId as number, [DRESS, HAIR, ...others]);
  await player.open('DressMainView', [DressType.Normal]);
  // Kept for the last step, which needs the garments worn before the dress went on.
  const before = [...look()];
  await player.tap('btnSaveList');
  // Row 0 is `DRESS`, the first garment in the copied outfit.
  await player.choose('listClothes', 0);
  await player.close();
  const types = look().map((refId) => ClothingRefMgr.it.getClothingRefById(refId)?.typeRefId);
  expect([types.includes(6), types.includes(4), types.includes(5)]).toEqual([true, false, false]);
  // Adding the dress to the earlier garments rebuilds the mix that the screen avoids, and the
  // server must reject it with code 1903.
  await expect(DressProxy.re.requestClothingSaveCustomizeInfo(1, [...before, DRESS])).rejects.toBe(1903);
});

it('puts on a saved outfit in an outfit contest, but refuses a slot without an outfit', async () => {
  await player.open('DressMainView', [DressType.Level, 4]);
  await player.tap('btnPlan');
  // Reads the first slot's figure afresh at each call, so comparing two results with `===` shows
  // whether the node was replaced.
  const figure = () => (player.find<List>('list').cells[0] as DressPlanItem).boxFigure.children[0];
  const dressed = figure();
  await player.choose('list', 3);
  // Each slot shows a character in a saved outfit. Selecting another slot must not create these characters again.
  expect([!!dressed, figure() === dressed]).toEqual([true, true]);
  await player.tap('btnUse');
  // Read before the next taps, because the refusal for the empty slot 3 has to be told apart from
  // the successful use of slot 0.
  const told = player.tip();
  await player.choose('list', 0);
  await player.tap('btnUse');
  expect([told, player.screen, [...look()]]).toEqual([
    '请选择一个预设',
    'DressMainView',
    DressProxy.re.getDressClothes(),
  ]);
});
