/** Draws one room of a manor into a node: the floor and walls, furniture, garbage and characters. */
import { Image, Node } from '../../../../engine';
import { type FurnitureRef, ManorRefMgr } from '../../../../model/manor/config/ManorRefMgr';
import type { ManorDecoration } from '../../../../model/manor/ManorDecoration';
import {
  EWallType,
  ManorFurnitureDirection,
  ManorFurnitureLayer,
  ManorFurnitureType,
} from '../../../../model/manor/ManorEnum';
import { ManorFurnitureCoordinate } from '../../../../model/manor/ManorFurnitureCoordinate';
import { OPENING, ROOM, roomOf } from '../../../../model/manor/manorPlan';
import { drawingOrder, type Footprint } from '../../../../model/manor/roomRules';
import { ManorFurniture } from './ManorFurniture';
import { ManorFurnitureUtil } from './ManorFurnitureUtil';
import { ManorWallFurniture } from './ManorWallFurniture';

const { Positive, Negative } = ManorFurnitureDirection;
const { View, Floor, Wall, Flat, Standing } = ManorFurnitureLayer;
const LAYERS = Standing + 1;
/** Length of each part of a wall, in cells. The middle part has the door. */
const BAY = 4;

type Cell = readonly [x: number, y: number, direction?: ManorFurnitureDirection];
const stairs: readonly Cell[] = [
  [OPENING.from, ROOM],
  [ROOM, OPENING.from, Negative],
];

interface Thing extends Footprint {
  node: Node;
}

export class ManorRoom {
  readonly pieces: ManorFurniture[] = [];
  private readonly layers: Node[];
  private readonly fixed = new Map<number, Node[]>();
  private readonly people = new Set<Node>();
  /** Cells in which the characters were when the drawing order was last updated. */
  private places = '';

  constructor(
    readonly areaId: number,
    readonly container: Node,
    private readonly noPointer = false,
  ) {
    this.layers = Array.from({ length: LAYERS }, () => {
      const layer = container.addChild(new Node());
      layer.mouseThrough = true;
      return layer;
    });
  }

  draw(decoration: ManorDecoration) {
    this.clearPieces();
    const ids = [decoration.backgroundId, decoration.floorId, decoration.wallId, decoration.stairsId];
    const types = [
      ManorFurnitureType.Background,
      ManorFurnitureType.Floor,
      ManorFurnitureType.Wall,
      ManorFurnitureType.Stairs,
    ];
    for (const [index, type] of types.entries()) this.setFixed(type, ids[index]);
    for (const info of decoration.infoList) {
      const piece = this.create(info.refId, info.direction);
      piece?.setCoordinate(ManorFurnitureCoordinate.of(info));
    }
    this.sort();
  }

  // ---- fixed pieces, such as the floor

  /** Replaces a fixed piece, such as the floor. If `refId` is 0, the old piece is only removed. */
  setFixed(type: ManorFurnitureType, refId: number) {
    for (const node of this.fixed.get(type) ?? []) node.destroy();
    const row = ManorRefMgr.it.getFurnitureRefById(refId);
    this.fixed.set(type, row ? this.buildFixed(type, row) : []);
  }

  private buildFixed(type: ManorFurnitureType, row: FurnitureRef): Node[] {
    if (type === ManorFurnitureType.Wall) return this.buildWalls(row.refId);
    const cells: readonly Cell[] = type === ManorFurnitureType.Stairs ? stairs : [[0, 0]];
    return cells.map(([x, y, direction = Positive]) => {
      const piece = new ManorFurniture(this.areaId, row.refId, direction, true);
      piece.setCoordinate(new ManorFurnitureCoordinate(x, y));
      return this.layers[type === ManorFurnitureType.Background ? View : Floor].addChild(piece);
    });
  }

  /** Builds both walls behind the room, each with a door. Terraces have low walls. */
  private buildWalls(refId: number) {
    const isLow = roomOf(this.areaId)?.isTerrace;
    const plain = isLow ? EWallType.LowWall : EWallType.HighWall;
    const leftDoor = isLow ? EWallType.LowDoor1 : EWallType.HighDoor1;
    const rightDoor = isLow ? EWallType.LowDoor2 : EWallType.HighDoor2;
    const bays: Node[] = [];
    for (let cell = 0; cell < ROOM; cell += BAY) {
      const isDoor = cell === BAY;
      bays.push(
        this.buildBay(refId, Negative, cell, isDoor ? leftDoor : plain),
        // `setWallType` moves the right door one cell further, so the door starts one cell earlier here.
        this.buildBay(refId, Positive, isDoor ? cell - 1 : cell, isDoor ? rightDoor : plain),
      );
    }
    return bays;
  }

  private buildBay(refId: number, direction: ManorFurnitureDirection, cell: number, shape: EWallType) {
    const bay = new ManorWallFurniture(this.areaId, refId, direction, true);
    const [x, y] = direction === Positive ? [cell, 0] : [0, cell];
    bay.setCoordinate(new ManorFurnitureCoordinate(x, y));
    bay.setWallType(shape);
    return this.layers[Wall].addChild(bay);
  }

  // ---- furniture

  /** Adds a piece of furniture to the room. Returns null if the piece isn't in the data table. */
  create(refId: number, direction = Positive): ManorFurniture | null {
    const row = ManorRefMgr.it.getFurnitureRefById(refId);
    if (!row) return null;
    const piece = new (row.isOnWall ? ManorWallFurniture : ManorFurniture)(
      this.areaId,
      refId,
      direction,
      this.noPointer,
    );
    this.pieces.push(piece);
    return this.layers[piece.getLayer()].addChild(piece);
  }

  remove(piece: ManorFurniture) {
    const index = this.pieces.indexOf(piece);
    if (index >= 0) this.pieces.splice(index, 1);
    piece.destroy();
  }

  private clearPieces() {
    for (const piece of this.pieces.splice(0)) piece.destroy();
  }

  // ---- garbage

  /** Puts garbage on the floor, behind all furniture that stands there. */
  addLitter(skin: string, x: number, y: number) {
    const litter = new Image(skin);
    litter.anchorX = litter.anchorY = 0.5;
    const point = ManorFurnitureUtil.coordinateToScreen({ x, y });
    return this.layers[Flat].addChild(litter.pos(point.x, point.y));
  }

  // ---- characters

  addPerson(person: Node) {
    this.people.add(person);
    this.layers[Standing].addChild(person);
    this.sort();
  }

  removePerson(person: Node) {
    this.people.delete(person);
    this.layers[Standing].removeChild(person);
  }

  // ---- drawing order

  /** Updates the drawing order if a character has moved to another cell. */
  sortPeople() {
    if (this.people.size && this.placesNow() !== this.places) this.sort();
  }

  private placesNow() {
    let places = '';
    for (const { x, y } of this.people) {
      const cell = ManorFurnitureUtil.floorAt({ x, y });
      places += `${Math.floor(cell.x)},${Math.floor(cell.y)};`;
    }
    return places;
  }

  sort() {
    this.places = this.placesNow();
    const things: Thing[] = this.pieces
      .filter((piece) => piece.getLayer() === Standing)
      .map((piece) => ({ ...piece.getStanding(), node: piece }));
    for (const node of this.people) things.push({ ...ManorFurnitureUtil.floorAt(node), width: 0, height: 0, node });
    for (const [index, { node }] of drawingOrder(things).entries()) node.zOrder = index + 1;
  }

  /** Returns the positions and sizes of all furniture except this piece. */
  others(piece?: ManorFurniture) {
    return this.pieces.filter((other) => other !== piece).map((other) => other.getStanding());
  }

  clear() {
    this.clearPieces();
    this.people.clear();
    for (const layer of this.layers) layer.destroy();
  }
}
