/** Measures how long it takes to drag one piece of furniture through a room that is full of furniture. */
import '../../src/engine/testing/headless';
import { pieceId } from '../../sandbox/tables/support/manorPieces';
import { clock, type Node, stage } from '../../src/engine';
import { move, press, release } from '../../src/engine/testing/pointer';
import { ManorFurnitureManager } from '../../src/game/view/manor/view/ManorFurnitureManager';
import { ItemProxy } from '../../src/model/item/ItemProxy';
import { ManorFurnitureInfo } from '../../src/model/manor/ManorFurnitureInfo';
import { ManorProxy } from '../../src/model/manor/ManorProxy';
import { ROOM } from '../../src/model/manor/manorPlan';
import { readContent, writeContent } from '../../src/model/manor/roomContent';
import { game } from '../../src/testing/game';

const [LAMP, PLANT] = [pieceId(1, 'lamp'), pieceId(1, 'plant')];
const PIECES = 100;
/**
 * At 16 ms each, the drag lasts 9.6 seconds on the engine's clock.
 */
const FRAMES = 600;
const FRAME = 16;

/**
 * Returns the milliseconds that scripts take per frame while the player drags a piece of furniture. Drawing isn't
 * included.
 */
export async function dragging() {
  const { player } = await game({ open: 'ManorMain', player: { level: 9 } });
  await player.wait(1000);
  await player.tap('btnManage');
  const room = ManorFurnitureManager.ins();
  ItemProxy.re.setItemNum(LAMP, PIECES);
  // Fills the floor row by row: the lamp with index ROOM is the first one in the second row.
  const lamps = Array.from(
    { length: PIECES },
    (_, index) => new ManorFurnitureInfo(LAMP, { x: index % ROOM, y: Math.floor(index / ROOM), z: 0 }),
  );
  room.setCustomDecoration(writeContent({ ...readContent(''), l: lamps }));
  room.addFurniture(PLANT);
  const piece = room.getFurniture(PLANT, 0);
  const standing = ManorProxy.re.editing?.infoList.length;
  // Requires exactly the 100 lamps in the edited list, although the plant has already been added
  // to the room. If no room is being edited, `standing` is undefined and this throws as well.
  if (!piece || standing !== PIECES)
    throw new Error(`the room has ${standing} pieces, and the piece to drag is ${piece}`);
  await player.wait(2000);
  const from = press(piece.view as Node);
  const cells = new Set<string>();
  let taken = 0;
  for (let frame = 0; frame < FRAMES; frame++) {
    // The pointer swings up to 150 to either side, about once every 126 frames, and up to 150
    // upwards, never below its start. At frame 31 it is about 150 to the right and 105 up.
    const turn = frame / 20;
    const start = performance.now();
    move(from.x + 150 * Math.sin(turn), from.y - 150 * Math.abs(Math.sin(turn / 2)));
    clock.move(FRAME);
    stage.step();
    taken += performance.now() - start;
    // Reading the cell is left out of the measured time.
    cells.add(String(piece.getCoordinate()));
  }
  release(from.x, from.y);
  // The path should lead through many different cells. If the piece stayed near its place, the
  // figure would say little about dragging.
  if (cells.size < 10) throw new Error('the piece was hardly moved');
  return taken / FRAMES;
}
