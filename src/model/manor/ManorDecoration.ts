/**
 * Content of one room of a manor (家园): its furniture, the soulmates who live there, and garbage that other players have
 * left as a prank.
 */
import { longToNumber } from '../../core/util/longToNumber';
import type { CmdHomeGarbageVO } from '../../gen/proto/home_pb';
import { ItemUtils } from '../item/ItemUtils';
import { ItemVO } from '../item/ItemVO';
import { ManorRefMgr } from './config/ManorRefMgr';
import type { ManorFurnitureDirection } from './ManorEnum';
import { ManorFurnitureInfo } from './ManorFurnitureInfo';
import { ManorProxy } from './ManorProxy';
import { type FixedKey, fixedKeys, fixedList, readContent, roomSize, soundPieces, writeContent } from './roomContent';
import type { Cell } from './roomRules';

/** Garbage that a player has left in the room as a prank. */
export interface Prank {
  playerId: number;
  /** When the player dropped the garbage. Requests use this time as the garbage's id. */
  addTime: number;
}

/** Piece of furniture on the screen. */
interface Placed {
  getId(): number;
  getCoordinate(): Cell;
  getDirection(): ManorFurnitureDirection;
}

type Piece = Pick<ManorFurnitureInfo, 'refId' | 'x' | 'y' | 'z' | 'direction'>;

/**
 * Returns true if both pieces have the same id, cell and direction. The cell isn't enough, because a piece on the floor
 * and one that hangs low on the wall can have the same cell.
 */
const isSame = (a: Piece, b: Piece) =>
  a.refId === b.refId && a.direction === b.direction && a.x === b.x && a.y === b.y && a.z === b.z;

const rows = {
  row: (refId: number) => ManorRefMgr.it.getFurnitureRefById(refId),
  parentOf: (type: number) => ManorRefMgr.it.getFurnitureTypeRefById(type)?.type ?? 0,
};

export class ManorDecoration {
  name = '';
  infoList: ManorFurnitureInfo[] = [];
  /** Soulmates who live in the room, as positions in the data table `SoulmateRef`. */
  showNpcIndex: number[] = [];
  pranks: Prank[] = [];
  /**
   * Furniture that came with the room. Its fixed pieces, such as the floor, are used until the player chooses others.
   */
  readonly unlockReward: readonly ItemVO[];
  private readonly fixed = Object.fromEntries(fixedList.map((key) => [key, 0])) as Record<FixedKey, number>;

  constructor(
    public areaId = 0,
    floorId = 0,
    wallId = 0,
    backgroundId = 0,
    stairsId = 0,
    cityGateId = 0,
    cityWallId = 0,
    bulletinBoardId = 0,
    infoList: readonly ManorFurnitureInfo[] = [],
  ) {
    this.unlockReward = ItemUtils.design2itemList(ManorRefMgr.it.getHomeAreaRef(areaId)?.unlockReward);
    const ids = [floorId, wallId, backgroundId, stairsId, cityGateId, cityWallId, bulletinBoardId];
    for (const [index, key] of fixedList.entries()) this.setFixed(key, ids[index]);
    this.infoList = [...infoList];
  }

  static parse(
    name: string,
    soulmates: readonly number[],
    garbage: readonly Pick<CmdHomeGarbageVO, 'playerId' | 'addTime'>[],
    content: string,
    areaId: number,
  ) {
    const decoration = new ManorDecoration(areaId);
    decoration.name = name;
    decoration.showNpcIndex = soulmates.map((place) => place - 1);
    decoration.pranks = garbage.map(prankOf);
    decoration.updateDecoration(areaId, content);
    return decoration;
  }

  // ---- fixed pieces, such as the floor

  get floorId() {
    return this.fixed.f;
  }

  get wallId() {
    return this.fixed.w;
  }

  get backgroundId() {
    return this.fixed.b;
  }

  get stairsId() {
    return this.fixed.s;
  }

  get cityGateId() {
    return this.fixed.cg;
  }

  get cityWallId() {
    return this.fixed.cw;
  }

  get bulletinBoardId() {
    return this.fixed.bb;
  }

  /**
   * Sets the floor, the wall or other fixed furniture. If `refId` is 0 or has the wrong type, sets the piece that came
   * with the room.
   */
  setFixed(key: FixedKey, refId: number) {
    const isKnown = refId && rows.row(refId)?.type === fixedKeys[key];
    this.fixed[key] = isKnown ? refId : this.defaultOf(key);
  }

  getFixed(): [key: FixedKey, refId: number][] {
    return fixedList.map((key) => [key, this.fixed[key]]);
  }

  /**
   * Returns the id of the fixed furniture, such as the floor, that came with the room. 0 for backgrounds, because no
   * room comes with one.
   */
  private defaultOf(key: FixedKey) {
    if (key === 'b') return 0;
    const own = this.unlockReward.find(({ itemRefId }) => rows.row(itemRefId)?.type === fixedKeys[key]);
    return own?.itemRefId ?? 0;
  }

  // ---- saved layout of the room

  /** Reads a saved layout. Leaves out pieces that are unknown or don't fit in the room. */
  updateDecoration(areaId: number, content: string) {
    this.areaId = areaId;
    const { l, ...fixed } = readContent(content);
    for (const key of fixedList) this.setFixed(key, fixed[key]);
    const room = roomSize(areaId, ManorRefMgr.it.getHomeAreaRef(areaId)?.region);
    this.infoList = soundPieces(l, areaId, room, rows);
  }

  toString() {
    return writeContent({ ...this.fixed, l: this.infoList });
  }

  clone() {
    const copy = new ManorDecoration(this.areaId);
    copy.name = this.name;
    for (const key of fixedList) copy.fixed[key] = this.fixed[key];
    copy.infoList = this.infoList.map((info) => ManorFurnitureInfo.parse(String(info)));
    copy.showNpcIndex = [...this.showNpcIndex];
    copy.pranks = this.pranks.map((prank) => ({ ...prank }));
    return copy;
  }

  /** Removes all furniture, and restores the fixed pieces that came with the room. */
  clearDecoration() {
    for (const key of fixedList) this.setFixed(key, 0);
    this.infoList = [];
  }

  /** Returns true if the furniture of two layouts differs. The order of the pieces doesn't matter. */
  isFurnitureDifference(other: ManorDecoration) {
    if (fixedList.some((key) => this.fixed[key] !== other.fixed[key])) return true;
    if (this.infoList.length !== other.infoList.length) return true;
    return this.infoList.some((info) => !other.infoList.some((piece) => isSame(piece, info)));
  }

  // ---- furniture

  getInfoList() {
    return [...this.infoList];
  }

  addFurniture(piece: Placed) {
    this.infoList.push(infoOf(piece));
  }

  deleteFurniture(piece: Placed) {
    const gone = infoOf(piece);
    const index = this.infoList.findLastIndex((info) => isSame(info, gone));
    if (index >= 0) this.infoList.splice(index, 1);
    return index >= 0;
  }

  /** Returns how many pieces of furniture with this id are in the room, including fixed ones such as the floor. */
  countOf(refId: number) {
    const fixed = fixedList.filter((key) => this.fixed[key] === refId).length;
    return fixed + this.infoList.filter((info) => info.refId === refId).length;
  }

  /** Returns the ids of the floor, wall, background and stairs, followed by those of all movable pieces. */
  getAreaFurnitureId() {
    const fixed = [this.floorId, this.wallId, this.backgroundId, this.stairsId].filter(Boolean);
    return [...fixed, ...this.infoList.map(({ refId }) => refId)];
  }

  getModelItems() {
    const items: ItemVO[] = [];
    for (const refId of this.getAreaFurnitureId()) ItemUtils.addItem(items, [new ItemVO(refId, 1)]);
    return items;
  }

  isFavourite() {
    return ManorProxy.re.getLikeArea() === this.areaId;
  }

  // ---- soulmates who live in the room

  getShowNpc() {
    return [...this.showNpcIndex];
  }

  hasShowNpc(index: number) {
    return this.showNpcIndex.includes(index);
  }

  addShowNpc(index: number) {
    if (!this.hasShowNpc(index)) this.showNpcIndex.push(index);
  }

  removeShowNpc(index: number) {
    const place = this.showNpcIndex.lastIndexOf(index);
    if (place >= 0) this.showNpcIndex.splice(place, 1);
  }

  // ---- garbage in the room

  addPrank(prank: Pick<CmdHomeGarbageVO, 'playerId' | 'addTime'>, position: number) {
    this.pranks.splice(position, 0, prankOf(prank));
  }

  hasPrank(addTime: number) {
    return this.pranks.some((prank) => prank.addTime === addTime);
  }

  getPrankNum() {
    return this.pranks.length;
  }

  getPrankId(position: number) {
    return this.pranks[position]?.addTime ?? 0;
  }

  getPrankOwner(position: number) {
    return this.pranks[position]?.playerId ?? 0;
  }

  deletePrank(position: number) {
    this.pranks.splice(position, 1);
  }
}

const infoOf = (piece: Placed) => new ManorFurnitureInfo(piece.getId(), piece.getCoordinate(), piece.getDirection());

const prankOf = ({ playerId, addTime }: Pick<CmdHomeGarbageVO, 'playerId' | 'addTime'>): Prank => ({
  playerId,
  addTime: longToNumber(addTime),
});
