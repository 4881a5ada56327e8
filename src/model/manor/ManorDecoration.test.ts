/** Tests the layout of a manor's room: how it is read from text and saved, and when it counts as changed. */
import { beforeAll, describe, expect, it } from 'vitest';
import { houseId, pieceId } from '../../../sandbox/tables/support/manorPieces';
import { loadTables } from '../../core/testing/loadTables';
import { ManorRefMgr } from './config/ManorRefMgr';
import { ManorDecoration } from './ManorDecoration';

const [HALL, TERRACE] = [1, 5];
const [PLANT, TABLE, HANG] = (['plant', 'table', 'hang'] as const).map((form) => pieceId(1, form));
const [FLOOR, OTHER_FLOOR] = [pieceId(3, 'floor'), pieceId(1, 'floor')];

// The constructor of `ManorDecoration` looks up the room and its pieces in the data tables, so
// they must be loaded before the first `read()`. Code outside the test callbacks, such as the
// constants above, runs earlier than this hook.
beforeAll(() => loadTables());

const read = (content: string, areaId = HALL) => ManorDecoration.parse('', [], [], content, areaId);
/**
 * Each string is one piece: its id, the three numbers of its cell, and its direction, 1 or -1. The
 * fixed pieces are left out, so the room keeps those it came with.
 */
const layout = (...l: string[]) => JSON.stringify({ l });

it.each(['', '{}', 'no json', 'null', '[1]', '{"f":0,"l":7}', `{"f":${PLANT}}`])(
  'reads %j as a room without changes',
  (text) => {
    const room = read(text);
    // `{"f":PLANT}` is valid JSON, but a plant doesn't have the type of a floor, so `setFixed()`
    // falls back to the floor that came with the hall.
    expect([room.floorId, room.backgroundId, room.cityGateId, room.infoList]).toEqual([
      FLOOR,
      0,
      houseId('wood', 'gate'),
      [],
    ]);
  },
);

it('skips pieces that are unknown, outside the room, or in the place of another piece', () => {
  const sound = [`${PLANT}_0_0_0_1`, `${TABLE}_4_4_0_-1`, `${HANG}_8_0_1_1`];
  // In this order: an unknown id, a cell outside the hall, a collision with the plant at 0_0, a
  // coordinate that isn't a number, and a floor, which is a fixed piece and can't stand in the
  // list.
  const strange = [`999_1_1_0_1`, `${PLANT}_11_11_0_1`, `${PLANT}_1_1_0_1`, `${PLANT}_x_2_0_1`, `${FLOOR}_6_6_0_1`];
  expect(read(layout(...sound, ...strange)).infoList.map(String)).toEqual(sound);
  // Terraces have only low walls, so nothing can hang there.
  expect(read(layout(...sound), TERRACE).infoList.map(String)).toEqual(sound.slice(0, 2));
});

it('keeps all content of a layout when it is saved and read again', () => {
  const room = read(JSON.stringify({ f: OTHER_FLOOR, cg: houseId('red', 'gate'), l: [`${PLANT}_2_3_0_-1`] }));
  const again = read(String(room));
  // Comparing the texts isn't enough: if reading ignored the floor, both texts would contain the
  // default one and still match.
  expect([String(again), again.floorId, again.cityGateId]).toEqual([String(room), OTHER_FLOOR, houseId('red', 'gate')]);
});

describe('changes of a layout', () => {
  const pieces = [`${PLANT}_0_0_0_1`, `${TABLE}_4_4_0_1`];
  it.each([
    ['ignores another order of the same pieces', layout(...[...pieces].reverse()), false],
    ['finds a turned piece', layout(pieces[0], `${TABLE}_4_4_0_-1`), true],
    ['finds a moved piece', layout(pieces[0], `${TABLE}_5_4_0_1`), true],
    ['finds a missing piece', layout(pieces[0]), true],
    ['finds other stairs', JSON.stringify({ s: houseId('jade', 'stairs'), l: pieces }), true],
  ])('%s', (_, other, isChange) => {
    expect(read(layout(...pieces)).isFurnitureDifference(read(other))).toBe(isChange);
  });

  it('changes a copy without changing the original', () => {
    const room = read(layout(...pieces));
    const copy = room.clone();
    copy.clearDecoration();
    // Pushes into the existing list, so the original would get this soulmate too if `clone()`
    // shared the array.
    copy.addShowNpc(1);
    expect([room.infoList.length, room.getShowNpc(), copy.infoList.length]).toEqual([2, [], 0]);
  });
});

it('distinguishes a wall decoration from a plant in the same cell', () => {
  const pieces = [`${HANG}_3_0_0_1`, `${PLANT}_3_0_0_1`];
  const room = read(layout(...pieces));
  const isSame = !room.isFurnitureDifference(room.clone());
  const [hang] = room.infoList;
  // The plant is last in the list and has the same direction. As `deleteFurniture()` searches from
  // the end, it would remove the plant if it compared only cell and direction.
  room.deleteFurniture({ getId: () => HANG, getCoordinate: () => hang, getDirection: () => hang.direction });
  expect([isSame, room.infoList.map(String)]).toEqual([true, pieces.slice(1)]);
});

it('reads every sample layout without leaving out any furniture', () => {
  // The name is in both arrays so that a failure shows which layout lost a piece.
  for (const { area, layout: text, name } of ManorRefMgr.it.getLayoutRefs())
    expect([name, read(text, area).infoList.length]).toEqual([name, JSON.parse(text).l.length]);
});
