/** Converts positions in a manor's rooms from cells to layout pixels and back, and finds the pictures of furniture. */
import { ManorRefMgr } from '../../../../model/manor/config/ManorRefMgr';
import { ManorFurnitureLayer, ManorFurniturePosition, ManorFurnitureType } from '../../../../model/manor/ManorEnum';
import { ManorFurnitureCoordinate } from '../../../../model/manor/ManorFurnitureCoordinate';
import { CELL } from '../../../../model/manor/manorPlan';
import { pieceBox } from '../../../../model/manor/pieceBox';
import { roomSize } from '../../../../model/manor/roomContent';
import { type Cell, cellOn, isInRoom, type RoomSize, type Size } from '../../../../model/manor/roomRules';
import { isHeldBack } from '../../../../model/manor/roomUnlock';

interface Point {
  x: number;
  y: number;
}

type PieceBox = ReturnType<typeof pieceBox>;

const PICTURES = 'single/manor/';
const noBox: PieceBox = { width: 0, height: 0, anchorX: 0, anchorY: 0 };
const { Background, Floor, Stairs, Wall } = ManorFurnitureType;
const layers: Partial<Record<number, ManorFurnitureLayer>> = {
  [Background]: ManorFurnitureLayer.View,
  [Floor]: ManorFurnitureLayer.Floor,
  [Stairs]: ManorFurnitureLayer.Floor,
  [Wall]: ManorFurnitureLayer.Wall,
};

export class ManorFurnitureUtil {
  /**
   * Distance from a cell to the next one along a room's x axis, in layout pixels: `gridWidth` to the right,
   * `gridHeight` down.
   */
  static readonly gridWidth = CELL.width;
  static readonly gridHeight = CELL.height;
  private static readonly boxes = new Map<number, PieceBox>();
  private static readonly rooms = new Map<number, RoomSize>();

  /**
   * Clears the stored sizes of furniture and rooms, because the data tables may have changed since the manor was last
   * open.
   */
  static init() {
    ManorFurnitureUtil.boxes.clear();
    ManorFurnitureUtil.setGridEndPoint();
  }

  static setGridEndPoint() {
    for (const { area, region } of ManorRefMgr.it.getHomeAreaRefs())
      ManorFurnitureUtil.rooms.set(area, roomSize(area, region));
  }

  static getRoom(areaId: number): RoomSize {
    return ManorFurnitureUtil.rooms.get(areaId) ?? roomSize(areaId, ManorRefMgr.it.getHomeAreaRef(areaId)?.region);
  }

  // ---- converting cells to positions and back

  /** Returns the upper corner of a cell, in layout pixels of the room. */
  static coordinateToScreen({ x, y, z = 0 }: { x: number; y: number; z?: number }): Point {
    return { x: (x - y) * CELL.width, y: (x + y) * CELL.height - z * CELL.lift };
  }

  /** Returns the floor cell at a position in layout pixels. The result has fractions: 2.5 is halfway through cell 2. */
  static floorAt({ x, y }: Point) {
    const [across, down] = [x / CELL.width, y / CELL.height];
    return { x: (down + across) / 2, y: (down - across) / 2 };
  }

  static isOnLeftWall({ x }: Point) {
    return x < 0;
  }

  /**
   * Returns the cell for a piece whose upper corner is at `point`, or null if the piece would reach out of the room.
   */
  static screenToCoordinate(areaId: number, point: Point, size: Size, onFloor: boolean) {
    const position = onFloor
      ? ManorFurniturePosition.Floor
      : ManorFurnitureUtil.isOnLeftWall(point)
        ? ManorFurniturePosition.LeftWall
        : ManorFurniturePosition.RightWall;
    const cell = ManorFurnitureUtil.nearestCell(point, position);
    const isInside = isInRoom({ ...cell, ...size, position }, ManorFurnitureUtil.getRoom(areaId));
    return isInside ? ManorFurnitureCoordinate.of(cell) : null;
  }

  private static nearestCell(point: Point, position: ManorFurniturePosition): Cell {
    if (position === ManorFurniturePosition.Floor) {
      const { x, y } = ManorFurnitureUtil.floorAt(point);
      return cellOn(position, Math.round(x) + 0, Math.round(y) + 0);
    }
    const along = Math.round(Math.abs(point.x) / CELL.width);
    return cellOn(position, along, Math.round((along * CELL.height - point.y) / CELL.lift) + 0);
  }

  // ---- sizes, layers and pictures of furniture

  private static boxOf(refId: number) {
    const known = ManorFurnitureUtil.boxes.get(refId);
    if (known) return known;
    const row = ManorRefMgr.it.getFurnitureRefById(refId);
    const box = row ? pieceBox(row) : noBox;
    ManorFurnitureUtil.boxes.set(refId, box);
    return box;
  }

  static getFurnitureWidth(refId: number) {
    return ManorFurnitureUtil.boxOf(refId).width;
  }

  static getFurnitureHeight(refId: number) {
    return ManorFurnitureUtil.boxOf(refId).height;
  }

  static getFurnitureAnchorX(refId: number) {
    return ManorFurnitureUtil.boxOf(refId).anchorX;
  }

  static getFurnitureAnchorY(refId: number) {
    return ManorFurnitureUtil.boxOf(refId).anchorY;
  }

  static getFurnitureLayer(refId: number): ManorFurnitureLayer {
    const row = ManorRefMgr.it.getFurnitureRefById(refId);
    const fixed = layers[row?.type ?? 0];
    if (fixed !== undefined) return fixed;
    if (row?.isOnWall) return ManorFurnitureLayer.Hanging;
    return row?.tall ? ManorFurnitureLayer.Standing : ManorFurnitureLayer.Flat;
  }

  static getFurnitureURL(refId: number) {
    return ManorFurnitureUtil.getFurnitureSkin(ManorRefMgr.it.getFurnitureRefById(refId)?.icon);
  }

  static getUpFurnitureURL(refId: number) {
    return ManorFurnitureUtil.getFurnitureSkin(ManorRefMgr.it.getFurnitureRefById(refId)?.iconUP);
  }

  /** Returns the path of a picture, or an empty text if `key` is empty. */
  static getFurnitureSkin(key = '') {
    return key && `${PICTURES}piece/${key}.png`;
  }

  static getManorSkin(key = '') {
    return key && `${PICTURES}${key}.png`;
  }

  /** Returns true if a room is announced but can't be unlocked yet. */
  static shieldArea(areaId: number) {
    return isHeldBack(areaId);
  }
}
