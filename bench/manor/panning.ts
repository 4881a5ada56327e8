/**
 * Measures how fast the map of a furnished manor scrolls, compared with a plain node that contains the same pictures.
 */
import * as tables from '../../sandbox/tables/manor';
import { houseId, pieceId, suits } from '../../sandbox/tables/support/manorPieces';
import { RefLoader } from '../../src/core/config/RefLoader';
import { App, Image, loader, Node, stage } from '../../src/engine';
import { ManorMap } from '../../src/game/view/manor/view/ManorMap';
import { ManorRoom } from '../../src/game/view/manor/view/ManorRoom';
import { ManorFurnitureType } from '../../src/model/manor/ManorEnum';
import { ManorFurnitureCoordinate } from '../../src/model/manor/ManorFurnitureCoordinate';
import { ROOM, rooms } from '../../src/model/manor/manorPlan';
import { quickest } from '../support/inTurns';

const PIECES = 500;
const [FRAMES, TURNS] = [60, 25];
const SIZE = { width: 750, height: 1334 };

async function file(_path: string, kind: string) {
  if (kind !== 'image') return null;
  const canvas = document.createElement('canvas');
  [canvas.width, canvas.height] = [80, 130];
  canvas.getContext('2d')?.fillRect(20, 10, 40, 110);
  return createImageBitmap(canvas);
}

/** Creates a manor whose rooms have a small piece of furniture in every other cell. */
function furnished() {
  const map = new ManorMap();
  map.size(SIZE.width, SIZE.height);
  let left = PIECES;
  for (const [index, { area }] of rooms.entries()) {
    const room = new ManorRoom(area, map.node(`container${area}`) as Node);
    const { id } = suits[index];
    room.setFixed(ManorFurnitureType.Floor, pieceId(id, 'floor'));
    room.setFixed(ManorFurnitureType.Wall, pieceId(id, 'wall'));
    room.setFixed(ManorFurnitureType.Stairs, houseId('stone', 'stairs'));
    for (let cell = 0; cell < ROOM * ROOM && left; cell += 2, left--) {
      const y = Math.floor(cell / ROOM);
      room.create(pieceId(id, 'lamp'))?.setCoordinate(new ManorFurnitureCoordinate((cell % ROOM) + (y % 2), y));
    }
    room.sort();
  }
  if (left) throw new Error(`${left} pieces didn't fit into the manor`);
  return map;
}

/** Copies all pictures below a node into a new node, with their positions and their order. */
function bare(root: Node) {
  const copy = new Node();
  const visit = (node: Node) => {
    if (node instanceof Image && node.texture) {
      const image = copy.addChild(new Image()).size(node.width, node.height);
      image.texture = node.texture;
      const [from, to] = [
        { x: 0, y: 0 },
        { x: node.width, y: node.height },
      ].map((corner) => root.toLocal(corner, node));
      image.pos(from.x, from.y).scale.set((to.x - from.x) / node.width, (to.y - from.y) / node.height);
    }
    for (const child of node.children) visit(child as Node);
  };
  visit(root);
  return copy;
}

async function measure() {
  const { renderer } = await App.start({ stageSize: () => SIZE });
  stage.setRenderer(undefined);
  // Skips the graphics card's work, which is the same for the map and for the plain node. On a machine without a
  // graphics card, this work is so slow that it would hide the difference.
  Object.assign((renderer as unknown as { gl: object }).gl, { drawElements() {}, clear() {} });
  const rows = tables as unknown as Record<string, object[]>;
  Object.assign(RefLoader.it, { gain: (table: string) => rows[table] });
  loader.fetchFile = file as never;
  const map = stage.addChild(furnished());
  await new Promise((done) => setTimeout(done, 1000));
  stage.step();
  const { hScrollBar, vScrollBar } = map.panel;
  const plain = stage.addChild(bare(map.base));
  if (plain.children.length < PIECES) throw new Error(`only ${plain.children.length} pictures were copied`);
  const pan = (shown: Node, hidden: Node, to: (x: number, y: number) => void) => () => {
    [shown.visible, hidden.visible] = [true, false];
    for (let frame = 0; frame < FRAMES; frame++) {
      to(400 + 5 * frame, 30 + frame);
      stage.step();
      renderer.render(stage);
    }
  };
  return quickest(
    TURNS,
    pan(map, plain, (x, y) => {
      hScrollBar.value = x;
      vScrollBar.value = y;
    }),
    pan(plain, map, (x, y) => plain.pos(-x, -y)),
  );
}

Object.assign(globalThis, { measured: measure() });
