/** Furniture of one room of the manor: draws it, lets the player move it, and knows where characters can walk. */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Lang } from '../../../../core/text/Lang';
import {
  type Callback,
  type Image,
  type Node,
  NodeEvent,
  type PointerEvent,
  Rectangle,
  runCallback,
  Tween,
  timer,
} from '../../../../engine';
import { AppFacade } from '../../../../framework/AppFacade';
import { callByName } from '../../../../framework/callByName';
import { UIHelper } from '../../../../mg/view/tips/UIHelper';
import type { FurnitureRef } from '../../../../model/manor/config/ManorRefMgr';
import { ManorDecoration } from '../../../../model/manor/ManorDecoration';
import { EMoveStateType, ManorFurnitureDirection, ManorFurnitureType } from '../../../../model/manor/ManorEnum';
import { ManorFurnitureCoordinate } from '../../../../model/manor/ManorFurnitureCoordinate';
import { ManorProxy } from '../../../../model/manor/ManorProxy';
import { ROOM_SCALE, roomOf, sceneOf } from '../../../../model/manor/manorPlan';
import { fixedKeys, fixedList } from '../../../../model/manor/roomContent';
import { canStand, freeCell, moveState } from '../../../../model/manor/roomRules';
import type { ManorFurniture } from './ManorFurniture';
import { ManorFurnitureUtil } from './ManorFurnitureUtil';
import { ManorOperation } from './ManorOperation';
import { ManorRoom } from './ManorRoom';

interface Point {
  x: number;
  y: number;
}

const CLEAN = 1;
/** Frames between two checks whether a character has walked in front of or behind a piece of furniture. */
const SORT_FRAMES = 4;
/**
 * Area of a room and of everything that rises above its floor, in layout pixels of the room. Taps outside this area
 * don't reach the room's furniture.
 */
const REACH = { left: -620, top: -460, width: 1240, height: 1160 };
/** Opacity of a picked-up piece where it doesn't fit. */
const HIDDEN = 0.55;
/** Milliseconds in which garbage disappears. */
const SWEPT = 300;
/** If this is 3, garbage lies only in the front third of the room's free cells. */
const FRONT = 3;
/** How many pictures of garbage there are. */
const LITTER = 3;

/** Parts of the manor that are drawn on its map instead of in a room, with the notifications that update them. */
const onMap = {
  cityGateId: NotifyName.ManorUpdateCityGate,
  cityWallId: NotifyName.ManorUpdateCityWall,
  bulletinBoardId: NotifyName.ManorUpdateBulletinBoard,
} as const;

export class ManorFurnitureManager {
  private static readonly rooms = new Map<number, ManorFurnitureManager>();

  /** Returns the furniture of a room. Without `areaId`, it is the room that the player furnishes or looks at. */
  static ins(areaId = ManorProxy.re.curManageArea || ManorProxy.re.getCurAreaId()) {
    const known = ManorFurnitureManager.rooms.get(areaId) ?? new ManorFurnitureManager(areaId);
    ManorFurnitureManager.rooms.set(areaId, known);
    return known;
  }

  /** Forgets all rooms when the player logs out. */
  static clear() {
    for (const room of ManorFurnitureManager.rooms.values()) room.dispose();
    ManorFurnitureManager.rooms.clear();
  }

  /** When the server refuses to save a room's soulmates, shows those who lived there before. */
  static redraw(areaId: number) {
    ManorFurnitureManager.rooms.get(areaId)?.setNpc();
  }

  private room: ManorRoom | null = null;
  private view: Node | null = null;
  private hitArea: Rectangle | null = null;
  private picked: ManorFurniture | null = null;
  private operation: ManorOperation | null = null;
  private litter: Image[] = [];

  private constructor(readonly areaId: number) {}

  // ---- setup and cleanup of the room

  setContainerHitArea() {
    this.hitArea = new Rectangle(REACH.left, REACH.top, REACH.width, REACH.height);
  }

  init(view: Node) {
    this.dispose();
    this.view = view;
    view.hitArea = this.hitArea;
    this.room = new ManorRoom(this.areaId, view);
    timer.frameLoop(SORT_FRAMES, this, this.sortPeople);
  }

  dispose() {
    timer.clearAll(this);
    this.operation?.destroy();
    this.room?.clear();
    this.room = this.view = this.picked = this.operation = null;
    this.litter = [];
    const manor = ManorProxy.re;
    if (manor.editing?.areaId !== this.areaId) return;
    manor.editing = null;
    manor.inHand = 0;
  }

  private sortPeople() {
    this.room?.sortPeople();
  }

  // ---- drawing furniture and characters

  private get decoration() {
    const { editing } = ManorProxy.re;
    return editing?.areaId === this.areaId ? editing : ManorProxy.re.getDecoration(this.areaId);
  }

  /** Draws the room's furniture and garbage. While the player furnishes the room, this includes unsaved changes. */
  setDecoration() {
    const { decoration, room } = this;
    if (!room || !decoration) return;
    this.letGo();
    room.draw(decoration);
    for (const piece of room.pieces) this.hear(piece);
    this.drawLitter();
    for (const [field, news] of Object.entries(onMap)) {
      const refId = decoration[field as keyof typeof onMap];
      if (refId) AppFacade.it.sendNotification(news, refId);
    }
  }

  setNpc() {
    if (!this.room) return;
    callByName('MaleConfidantManager', 'ins', this.areaId)?.setCompanions(this.decoration?.getShowNpc() ?? []);
  }

  /** Adds a character who walks between the furniture. */
  addPerson(person: Node) {
    this.room?.addPerson(person);
  }

  removePerson(person: Node) {
    this.room?.removePerson(person);
  }

  // ---- positions in the room and on the map

  private get placement() {
    const place = roomOf(this.areaId);
    return place ? sceneOf(place.u, place.v) : { x: 0, y: 0 };
  }

  areaToScenePos({ x, y }: Point): Point {
    const { placement } = this;
    return { x: placement.x + x * ROOM_SCALE, y: placement.y + y * ROOM_SCALE };
  }

  sceneToAreaPos({ x, y }: Point): Point {
    const { placement } = this;
    return { x: (x - placement.x) / ROOM_SCALE, y: (y - placement.y) / ROOM_SCALE };
  }

  isMoveByPos(position: Point): EMoveStateType {
    const { x, y } = ManorFurnitureUtil.floorAt(position);
    return moveState(x, y, this.room?.others() ?? [], ManorFurnitureUtil.getRoom(this.areaId));
  }

  getMousePosition(): Point {
    return { x: this.view?.mouseX ?? 0, y: this.view?.mouseY ?? 0 };
  }

  // ---- furnishing: changes a copy of the room until the player saves it

  isInManageMode() {
    return ManorProxy.re.editing?.areaId === this.areaId;
  }

  enterManageMode() {
    const decoration = ManorProxy.re.getMyDecoration(this.areaId);
    if (!decoration) return;
    ManorProxy.re.editing = decoration.clone();
    this.setTouchable(true);
    timer.frameLoop(1, this, this.followHand);
  }

  /**
   * Ends furnishing. If the changes have to be saved first, the player goes on furnishing until the server has
   * confirmed them. Rejects if the server refuses.
   */
  async exitManageMode(save: boolean) {
    const { editing } = ManorProxy.re;
    if (editing?.areaId !== this.areaId) return;
    if (save && this.isChanged()) {
      await ManorProxy.re.requestHomeSave(editing.clone());
      // Stops here if the manor has closed in the meantime, or if the player has changed the room again.
      if (ManorProxy.re.editing !== editing || this.isChanged()) return;
    }
    const isDropped = this.isChanged();
    timer.clear(this, this.followHand);
    this.letGo();
    this.setTouchable(false);
    ManorProxy.re.editing = null;
    if (isDropped) this.setDecoration();
    // Moves the garbage to free places, because new furniture may cover it.
    else this.drawLitter();
  }

  /** Ends furnishing when the manor closes. Unsaved changes are kept for the next time that it opens. */
  interrupt() {
    if (!this.isInManageMode()) return;
    this.handlePlaceFurniture();
    if (this.isChanged()) ManorProxy.re.unfinished = ManorProxy.re.editing;
    void this.exitManageMode(false);
  }

  private isChanged() {
    const { editing, inHand } = ManorProxy.re;
    const saved = ManorProxy.re.getMyDecoration(this.areaId);
    return !!editing && !!saved && (inHand > 0 || saved.isFurnitureDifference(editing));
  }

  /** Asks the player whether to save their changes, if there are any. `handler` gets true if they want to. */
  checkFurnitureDifference(handler: Callback) {
    if (!this.isInManageMode() || !this.isChanged()) {
      runCallback(handler, false);
      return;
    }
    UIHelper.showConfirmView(
      Lang.p575,
      () => runCallback(handler, true),
      () => runCallback(handler, false),
    );
  }

  isHasPickUpFurniture() {
    return !!this.picked;
  }

  getOperationView() {
    return this.operation;
  }

  checkCanPlace(piece: ManorFurniture) {
    return canStand(piece.getStanding(), this.room?.others(piece) ?? [], ManorFurnitureUtil.getRoom(this.areaId));
  }

  setPickUpFurniture(piece: ManorFurniture, isNew = false) {
    const { editing } = ManorProxy.re;
    if (!editing || !this.view) return;
    if (!isNew) editing.deleteFurniture(piece);
    this.picked = piece;
    ManorProxy.re.inHand = piece.getId();
    this.operation = new ManorOperation(piece, {
      confirm: () => this.confirm(),
      reverse: () => this.reverse(),
      remove: () => this.removePicked(),
    });
    this.view.parent?.addChild(this.operation);
    this.moved();
  }

  /** Places the picked-up piece. Returns false if it doesn't fit at its position. */
  handlePlaceFurniture() {
    const { picked } = this;
    if (!picked) return true;
    if (!this.checkCanPlace(picked)) return false;
    picked.place();
    ManorProxy.re.editing?.addFurniture(picked);
    this.letGo();
    this.refreshed();
    return true;
  }

  private confirm() {
    if (!this.handlePlaceFurniture()) UIHelper.showTips(Lang.p574);
  }

  private reverse() {
    const { picked } = this;
    if (!picked) return;
    picked.reverse();
    this.moved();
  }

  private removePicked() {
    const { picked } = this;
    if (!picked) return;
    this.letGo();
    this.room?.remove(picked);
    this.refreshed();
  }

  private letGo() {
    this.picked?.setAlpha();
    this.picked = null;
    ManorProxy.re.inHand = 0;
    this.operation?.destroy();
    this.operation = null;
    this.room?.sort();
  }

  /** Has to be called after each move of the picked-up piece. Makes the piece half transparent where it doesn't fit. */
  moved() {
    const { picked, operation, room } = this;
    if (!picked) return;
    const fits = this.checkCanPlace(picked);
    picked.setAlpha(fits ? 1 : HIDDEN);
    operation?.setFits(fits);
    room?.sort();
  }

  private followHand() {
    this.picked?.onFrameLoop();
    this.operation?.follow();
  }

  private refreshed() {
    AppFacade.it.sendNotification(NotifyName.MANOR_REFRESH_MANAGE_VIEW);
  }

  private hear(piece: ManorFurniture) {
    piece.on(NodeEvent.Tap, this, this.onTapPiece);
    piece.mouseEnabled = this.isInManageMode();
  }

  /** Sets whether the furniture reacts to taps. While it doesn't, the player can drag the map from any point. */
  private setTouchable(touchable: boolean) {
    for (const piece of this.room?.pieces ?? []) piece.mouseEnabled = touchable;
  }

  /** Picks a piece up. This also runs when the player chooses the piece in the list of the room's furniture. */
  private onTapPiece({ currentTarget }: Pick<PointerEvent, 'currentTarget'>) {
    const piece = currentTarget as unknown as ManorFurniture;
    if (!this.isInManageMode() || piece === this.picked || !piece.canPickUp()) return;
    if (this.handlePlaceFurniture()) piece.pickUp();
    else UIHelper.showTips(Lang.p574);
  }

  /** Adds a new piece to the free place that is closest to the middle of the room, and picks it up. */
  addFurniture(refId: number) {
    const { room } = this;
    if (!room || !this.isInManageMode()) return;
    if (!this.handlePlaceFurniture()) {
      UIHelper.showTips(Lang.p574);
      return;
    }
    const size = ManorFurnitureUtil.getRoom(this.areaId);
    const ways = [ManorFurnitureDirection.Positive, ManorFurnitureDirection.Negative];
    for (const direction of ways) {
      const piece = room.create(refId, direction);
      if (!piece) return;
      const cell = freeCell(piece.getStanding(), room.others(piece), size);
      if (cell) {
        piece.setCoordinate(ManorFurnitureCoordinate.of(cell));
        this.hear(piece);
        piece.pickUp(true);
        this.refreshed();
        return;
      }
      room.remove(piece);
    }
    UIHelper.showTips(Lang.p590);
  }

  /** Returns one of several equal pieces in the room: `nth` counts from 0, and the picked-up piece is the last. */
  getFurniture(refId: number, nth: number) {
    const alike = this.room?.pieces.filter((piece) => piece.getId() === refId) ?? [];
    const isHeld = (piece: ManorFurniture) => Number(piece === this.picked);
    return alike.sort((a, b) => isHeld(a) - isHeld(b))[nth] ?? null;
  }

  getFurnitureUsedCount(refId: number) {
    return ManorProxy.re.getAreaFurnitureNum(this.areaId, refId);
  }

  /** Furnishes the room with a saved layout. Leaves out pieces that the player doesn't have, or uses in other rooms. */
  setCustomDecoration(content: string) {
    const { editing } = ManorProxy.re;
    if (!editing || !this.isInManageMode()) return;
    this.letGo();
    const wanted = ManorDecoration.parse('', [], [], content, this.areaId);
    editing.infoList = [];
    // If another room uses the floor of the saved layout, this room keeps its present floor. The same is true for walls
    // and stairs.
    for (const [key, refId] of wanted.getFixed()) if (!refId || this.isFree(refId)) editing.setFixed(key, refId);
    for (const info of wanted.infoList) if (this.isFree(info.refId)) editing.infoList.push(info);
    this.setDecoration();
    this.refreshed();
  }

  private isFree(refId: number) {
    return ManorProxy.re.getLackFurnitureNum(refId) > 0;
  }

  // ---- fixed pieces, such as the floor

  setBackground = (row: FurnitureRef) => this.setFixed(ManorFurnitureType.Background, row);
  setFloor = (row: FurnitureRef) => this.setFixed(ManorFurnitureType.Floor, row);
  setWall = (row: FurnitureRef) => this.setFixed(ManorFurnitureType.Wall, row);
  setStairs = (row: FurnitureRef) => this.setFixed(ManorFurnitureType.Stairs, row);
  setCityGate = (row: FurnitureRef) => this.setFixed(ManorFurnitureType.CityGate, row);
  setCityWall = (row: FurnitureRef) => this.setFixed(ManorFurnitureType.CityWall, row);
  setBulletinBoard = (row: FurnitureRef) => this.setFixed(ManorFurnitureType.BulletinBoard, row);

  private setFixed(type: ManorFurnitureType, { refId }: FurnitureRef) {
    const { editing } = ManorProxy.re;
    const key = fixedList.find((one) => fixedKeys[one] === type);
    if (!editing || !key || !this.isInManageMode()) return;
    editing.setFixed(key, refId);
    const news = { cg: onMap.cityGateId, cw: onMap.cityWallId, bb: onMap.bulletinBoardId }[key as 'cg'];
    if (news) AppFacade.it.sendNotification(news, refId);
    else this.room?.setFixed(type, refId);
    this.refreshed();
  }

  // ---- garbage

  private drawLitter() {
    for (const one of this.litter.splice(0)) one.destroy();
    const { decoration } = this;
    for (let position = 0; position < (decoration?.getPrankNum() ?? 0); position++) this.handleAddOnePrank(position);
  }

  handleAddOnePrank(position: number) {
    const id = this.decoration?.getPrankId(position);
    if (!id || !this.room) return;
    const { width, height } = ManorFurnitureUtil.getRoom(this.areaId);
    const standing = this.room.others();
    const free = Array.from({ length: width * height }, (_, index) => ({
      x: (index % width) + 0.5,
      y: Math.floor(index / width) + 0.5,
    })).filter(({ x, y }) => moveState(x, y, standing, { width, height }) === EMoveStateType.Move);
    // Prefers cells near the front of the room, where furniture rarely hides the garbage.
    const front = free.sort((a, b) => b.x + b.y - a.x - a.y).slice(0, Math.ceil(free.length / FRONT));
    // A piece of garbage always gets the same place, unless something else is there.
    const first = (id * 7) % Math.max(1, front.length);
    const places = [...front.slice(first), ...front.slice(0, first)];
    const place = places.find((one) => !this.isLittered(one)) ?? { x: width / 2, y: height / 2 };
    const litter = this.room.addLitter(`single/manor/litter_${(id % LITTER) + 1}.png`, place.x, place.y);
    litter.on(NodeEvent.Tap, this, () => ManorProxy.re.isInMyHome() && this.handleCleanPrank());
    this.litter.splice(position, 0, litter);
  }

  /** Returns true if there is already garbage at this place. Two pieces of garbage in one place would look like one. */
  private isLittered(place: { x: number; y: number }) {
    const { x, y } = ManorFurnitureUtil.coordinateToScreen(place);
    return this.litter.some((one) => one.x === x && one.y === y);
  }

  /** Cleans up the last piece of garbage in the list. */
  handleCleanPrank() {
    const last = (this.decoration?.getPrankNum() ?? 0) - 1;
    if (last < 0) return;
    void ManorProxy.re.requestHomeOperate(this.areaId, CLEAN, this.decoration?.getPrankId(last));
  }

  handleRemoveLastPrank() {
    const last = (this.decoration?.getPrankNum() ?? 0) - 1;
    if (last < 0) return;
    this.decoration?.deletePrank(last);
    // Also removes the garbage from the saved room, because the player furnishes a copy of that room.
    if (this.isInManageMode()) ManorProxy.re.getMyDecoration(this.areaId)?.deletePrank(last);
    const litter = this.litter.pop();
    if (litter) Tween.to(litter, { alpha: 0, scaleX: 0.2, scaleY: 0.2 }, SWEPT, { complete: () => litter.destroy() });
  }
}
