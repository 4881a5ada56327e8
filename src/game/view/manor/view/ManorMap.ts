/**
 * Map of the whole manor: the ground, the outer wall with its gate, and a container for each room. `ManorMapScene`
 * controls it.
 */
import { Box, Button, Image, type Node, Panel } from '../../../../engine';
import {
  board,
  GROUND,
  gate,
  ROOM,
  ROOM_SCALE,
  rooms,
  SCENE,
  sceneOf,
  WALL_PIECE,
} from '../../../../model/manor/manorPlan';
import { ManorFurnitureUtil } from './ManorFurnitureUtil';
import { MAP } from './mapPlace';

/** The ground consists of several pictures, because phones can't show very large ones. */
const TILES = { columns: 4, rows: 2 };
/**
 * Size of the picture that covers a locked room. `left` and `up` are the position of the room's upper corner in this
 * picture.
 */
const MASK = { left: 530, up: 360, width: 1060, height: 880 };
/** Width and height of the lock that is drawn on a locked room, in layout pixels. */
const LOCK = 56;
/** When the map scrolls to a room, it is centred this many layout pixels above the middle of the room's floor. */
const ABOVE = 24;

/** Order in which parts of the map are drawn, from back to front. */
export enum Depth {
  Ground,
  /** Outer wall behind the rooms. */
  Behind = 10,
  Rooms = 20,
  /** Outer wall in front of the rooms. */
  Before = 100,
  People = 110,
  Signs = 120,
  /** Buttons of a picked-up piece of furniture. */
  Hand = 130,
}

export class ManorMap extends Box {
  readonly panel = new Panel();
  /** Contains the whole map. Positions on the map are relative to this node. */
  readonly base = new Box();
  /** Contains the walkable map, which tells where the player's character can walk. */
  readonly map = new Box();
  /** Contains the player's character while they are outside the rooms. */
  readonly box = new Box();
  private readonly named = new Map<string, Node>();

  constructor() {
    super();
    const { panel, base } = this;
    panel.direction = 'both';
    Object.assign(panel, { left: 0, right: 0, top: 0, bottom: 0 });
    for (const bar of [panel.hScrollBar, panel.vScrollBar]) bar.elasticDistance = 0;
    this.addChild(panel);
    panel.addChild(base.size(SCENE.width, SCENE.height));
    // The map moves as a whole, so PixiJS doesn't have to update each node in it.
    base.isRenderGroup = true;
    this.addGround();
    this.add('map', this.map.pos(MAP.x, MAP.y), Depth.Ground + 1).mouseEnabled = false;
    this.addWall();
    for (const room of rooms) this.addRoom(room);
    this.add('box', this.box, Depth.People).mouseEnabled = false;
    // Until the manor has loaded, it isn't known which room to show.
    this.visible = false;
  }

  /** Returns a part of the map by its name, such as "container3". */
  node<T extends Node = Node>(name: string) {
    return this.named.get(name) as T | undefined;
  }

  private add<T extends Node>(name: string, node: T, depth: number): T {
    node.name = name;
    node.zOrder = depth;
    this.named.set(name, node);
    return this.base.addChild(node);
  }

  private addGround() {
    const [width, height] = [SCENE.width / TILES.columns, SCENE.height / TILES.rows];
    for (let row = 0; row < TILES.rows; row++) {
      for (let column = 0; column < TILES.columns; column++) {
        const tile = new Image(`single/manor/ground_${column}_${row}.jpg`);
        this.base.addChild(tile.size(width, height).pos(column * width, row * height));
      }
    }
  }

  // ---- outer wall

  private addWall() {
    let count = 0;
    const place = (u: number, v: number, isTurned: boolean, depth: number) => {
      const piece = this.add(`cityWall${count++}`, new Image(), depth);
      piece.tag = isTurned;
      const { x, y } = sceneOf(u, v);
      piece.pos(x, y).mouseEnabled = false;
    };
    for (let cell = 0; cell < GROUND; cell += WALL_PIECE) {
      place(cell, 0, false, Depth.Behind);
      place(0, cell, true, Depth.Behind);
      const isGate = Math.abs(cell + WALL_PIECE / 2 - gate.u) < WALL_PIECE / 2;
      if (!isGate) place(cell, GROUND - 1, false, Depth.Before);
      place(GROUND - 1, cell, true, Depth.Before);
    }
    const corners = [
      [0, 0],
      [GROUND - 1, 0],
      [0, GROUND - 1],
      [GROUND - 1, GROUND - 1],
    ];
    for (const [index, [u, v]] of corners.entries())
      this.addPiece(`cityWallHorn${index}`, u, v, index ? Depth.Before + 1 : Depth.Behind + 1);
    this.addPiece('backDoor0', gate.u - WALL_PIECE / 2, 0, Depth.Behind + 1);
    for (const [part, depth] of [Depth.Before + 1, Depth.People + 1].entries())
      this.addPiece(`cityGate${part}`, gate.u - gate.half, GROUND - 3, depth);
    this.addPiece('bulletinBoard', board.u, board.v, Depth.Before + 1);
  }

  private addPiece(name: string, u: number, v: number, depth: number) {
    const { x, y } = sceneOf(u, v);
    this.add(name, new Image(), depth).pos(x, y).mouseEnabled = false;
  }

  /**
   * Shows a picture of a fixed piece, such as the gate, on the map. Returns false if the map has no node with this
   * name.
   */
  showPiece(name: string, refId: number, skin: string) {
    const image = this.node<Image>(name);
    if (!image) return false;
    image.size(ManorFurnitureUtil.getFurnitureWidth(refId), ManorFurnitureUtil.getFurnitureHeight(refId));
    image.anchorX = ManorFurnitureUtil.getFurnitureAnchorX(refId);
    image.anchorY = ManorFurnitureUtil.getFurnitureAnchorY(refId);
    image.scale.set(image.tag ? -ROOM_SCALE : ROOM_SCALE, ROOM_SCALE);
    image.skin = skin;
    return true;
  }

  // ---- rooms

  private addRoom({ area, u, v }: (typeof rooms)[number]) {
    const { x, y } = sceneOf(u, v);
    // Rooms in front cover those behind them, but never the outer wall in front.
    const depth = Depth.Rooms + (u + v) / 2;
    const container = this.add(`container${area}`, new Box(), depth).pos(x, y);
    container.scale.set(ROOM_SCALE);
    container.mouseThrough = true;
    // When something moves in this room, PixiJS doesn't have to update the other rooms.
    container.isRenderGroup = true;
    const mask = this.add(`imgMask${area}`, new Image(), depth);
    mask.size(MASK.width * ROOM_SCALE, MASK.height * ROOM_SCALE);
    mask.pos(x - MASK.left * ROOM_SCALE, y - MASK.up * ROOM_SCALE).mouseEnabled = false;
    const middle = sceneOf(u + ROOM / 2, v + ROOM / 2);
    this.add(`point${area}`, new Box(), Depth.Ground).pos(middle.x, middle.y - ABOVE);
    const lock = this.add(`lock${area}`, new Box().size(LOCK, LOCK), Depth.Signs);
    lock.pos(middle.x - LOCK / 2, middle.y - ABOVE - LOCK);
    const sign = new Button();
    sign.name = 'lock';
    sign.mouseEnabled = false;
    lock.addChild(sign.size(LOCK, LOCK));
  }
}
