/**
 * Piece of furniture in a room of the manor. The node's position is the upper corner of the cells that the piece
 * covers.
 */
import { NotifyName } from '../../../../core/defs/NotifyName';
import { Box, Circle, Image, Node, NodeEvent, type PointerEvent, Rectangle, stage, timer } from '../../../../engine';
import { callByName } from '../../../../framework/callByName';
import { EventCenter } from '../../../../framework/EventCenter';
import { type FurnitureRef, ManorRefMgr } from '../../../../model/manor/config/ManorRefMgr';
import { ManorFurnitureDirection, ManorFurnitureState, ManorParentType } from '../../../../model/manor/ManorEnum';
import { ManorFurnitureCoordinate } from '../../../../model/manor/ManorFurnitureCoordinate';
import { ManorFurnitureSize } from '../../../../model/manor/ManorFurnitureSize';
import { ManorProxy } from '../../../../model/manor/ManorProxy';
import { isMovable } from '../../../../model/manor/roomContent';
import { cellsOf, type Standing, standingOf } from '../../../../model/manor/roomRules';
import { ManorFurnitureUtil } from './ManorFurnitureUtil';

interface Point {
  x: number;
  y: number;
}

const { Positive, Negative } = ManorFurnitureDirection;
/** Picture that marks a cell on the floor. */
const WIRE = 'single/manor/wire-b.png';
/**
 * Distance from the left edge of the picture `WIRE` to the upper corner of the cell in this picture, in layout pixels.
 */
const WIRE_LEFT = 40;
const CELL = { width: 80, height: 40 };
const WIRE_FRAMES = 3;
const TAP_FRAMES = 60;
/** Distance from the middle of a plant or lamp up to the middle of its tap area, as a share of its height. */
const CROWN = 0.3;
/** Size in layout pixels. Larger pieces of furniture get the same tap area as a piece of this size. */
const LARGEST_TAP = 500;

export class ManorFurniture extends Box {
  override $varName = 'ManorFurniture';
  readonly ref: FurnitureRef;
  state = ManorFurnitureState.Place;
  readonly viewWidth: number;
  readonly viewHeight: number;
  readonly view = new Image();
  readonly upView: Image | null = null;
  isMouseDownThis = false;
  protected coordinate = new ManorFurnitureCoordinate();
  private oldCoordinate = new ManorFurnitureCoordinate();
  private oldDirection: ManorFurnitureDirection;
  private gridLayer: Node | null = null;
  private downThisPosition: Point | null = null;
  private downMousePosition: Point | null = null;

  constructor(
    readonly areaId: number,
    refId: number,
    protected direction = Positive,
    readonly noPointer = false,
  ) {
    super();
    this.ref = ManorRefMgr.it.getFurnitureRefById(refId) as FurnitureRef;
    this.oldDirection = direction;
    this.viewWidth = ManorFurnitureUtil.getFurnitureWidth(refId);
    this.viewHeight = ManorFurnitureUtil.getFurnitureHeight(refId);
    this.size(this.viewWidth, this.viewHeight);
    this.anchorX = ManorFurnitureUtil.getFurnitureAnchorX(refId);
    this.anchorY = ManorFurnitureUtil.getFurnitureAnchorY(refId);
    this.view.once(NodeEvent.Loaded, this, () => EventCenter.event(NotifyName.MANOR_FURNITURE_VIEW_LOADED, refId));
    this.addPicture(this.view, ManorFurnitureUtil.getFurnitureURL(refId));
    if (this.ref.iconUP) {
      this.upView = new Image();
      this.addPicture(this.upView, ManorFurnitureUtil.getUpFurnitureURL(refId));
    }
    timer.frameOnce(TAP_FRAMES, this, this.setHitArea);
    if (!noPointer) this.on(NodeEvent.Down, this, this.onPress);
    this.setDefaultCoordinate();
    this.update();
  }

  private addPicture(picture: Image, skin: string) {
    picture.skin = skin;
    picture.mouseThrough = true;
    this.addChild(picture.size(this.viewWidth, this.viewHeight));
  }

  // ---- type, size and position

  getId() {
    return this.ref.refId;
  }

  get parentType() {
    return ManorRefMgr.it.getFurnitureTypeRefById(this.ref.type)?.type ?? 0;
  }

  getLayer() {
    return ManorFurnitureUtil.getFurnitureLayer(this.ref.refId);
  }

  getDirection() {
    return this.direction;
  }

  isOnTheFloor() {
    return true;
  }

  override getSize() {
    const { gridWidth, gridHeight } = this.ref;
    const isTurned = this.isOnTheFloor() && this.direction === Negative;
    return isTurned ? new ManorFurnitureSize(gridHeight, gridWidth) : new ManorFurnitureSize(gridWidth, gridHeight);
  }

  getCoordinate() {
    return this.coordinate.clone();
  }

  setCoordinate(cell: ManorFurnitureCoordinate) {
    this.coordinate = ManorFurnitureCoordinate.of(cell);
    const { x, y } = ManorFurnitureUtil.coordinateToScreen(cell);
    this.pos(x, y);
  }

  /** Remembers the cell and the direction to which the piece returns if it doesn't fit elsewhere. */
  setOldCoordinate(cell: ManorFurnitureCoordinate) {
    this.oldCoordinate = ManorFurnitureCoordinate.of(cell);
    this.oldDirection = this.direction;
  }

  setDefaultCoordinate() {
    this.setCoordinate(new ManorFurnitureCoordinate(1, 1, 0));
  }

  getStanding(): Standing {
    const size = { width: this.ref.gridWidth, height: this.ref.gridHeight };
    const standing = standingOf(this.coordinate, size, !this.isOnTheFloor(), this.direction);
    return { ...standing, isFlat: !this.ref.tall && this.isOnTheFloor() };
  }

  getOwnedCoordinates() {
    return cellsOf(this.getStanding()).map(ManorFurnitureCoordinate.of);
  }

  getBottomPosition() {
    const { width, height } = this.getSize();
    return this.cornerAt(width, height);
  }

  getLeftPosition() {
    return this.cornerAt(0, this.getSize().height);
  }

  getRightPosition() {
    return this.cornerAt(this.getSize().width, 0);
  }

  private cornerAt(right: number, left: number) {
    const { x, y, z } = this.coordinate;
    return ManorFurnitureUtil.coordinateToScreen({ x: x + right, y: y + left, z });
  }

  getCenterPosition(): Point {
    const [x, y] = [0.5 - (this.anchorX ?? 0), 0.5 - (this.anchorY ?? 0) - this.crown];
    return { x: this.x + this.direction * x * this.viewWidth, y: this.y + y * this.viewHeight };
  }

  private get crown() {
    return this.parentType === ManorParentType.ParentType4 ? CROWN : 0;
  }

  getMaxViewLength() {
    return Math.max(this.viewWidth, this.viewHeight);
  }

  // ---- appearance

  update() {
    this.scaleX = this.direction;
  }

  setAlpha(alpha = 1) {
    this.alpha = alpha;
  }

  setState(state: ManorFurnitureState) {
    this.state = state;
  }

  /**
   * Lets only the middle of the piece react to taps, so that the player can tap other pieces close by. Parts of the
   * house, such as floors, react as a whole. Picked-up pieces keep the area that `pickUp` has set.
   */
  setHitArea() {
    if (this.state === ManorFurnitureState.PickUp) return;
    this.hitArea = null;
    if (this.parentType < ManorParentType.ParentType4) return;
    const radius = (Math.min(this.getMaxViewLength(), LARGEST_TAP) / 2) * 0.8;
    this.hitArea = new Circle(this.viewWidth / 2, this.viewHeight * (0.5 - this.crown), radius);
  }

  // ---- picking up and moving

  canPickUp() {
    return isMovable(this.parentType);
  }

  pickUp(flag = false) {
    if (!this.canPickUp() || this.state === ManorFurnitureState.PickUp) return;
    this.setOldCoordinate(this.coordinate);
    this.state = ManorFurnitureState.PickUp;
    this.hitArea = new Rectangle(0, 0, this.viewWidth, this.viewHeight);
    this.manager?.setPickUpFurniture(this, flag);
    timer.frameOnce(WIRE_FRAMES, this, this.drawWires);
  }

  place() {
    if (this.state === ManorFurnitureState.Place) return;
    this.state = ManorFurnitureState.Place;
    this.setHitArea();
    this.clearWires();
  }

  reverse() {
    if (this.state !== ManorFurnitureState.PickUp) return;
    this.direction = this.direction === Positive ? Negative : Positive;
    this.update();
    this.drawWires();
  }

  /** Marks the cells that the piece covers while it is picked up. */
  private drawWires() {
    this.gridLayer?.destroyChildren();
    if (!this.isOnTheFloor() || this.state !== ManorFurnitureState.PickUp || this.destroyed) return;
    this.gridLayer ??= this.addChild(new Node());
    this.gridLayer.mouseThrough = true;
    for (const cell of this.getOwnedCoordinates()) {
      const wire = new Image(WIRE);
      wire.name = String(cell);
      const { x, y } = ManorFurnitureUtil.coordinateToScreen(cell);
      // Turned pieces are mirrored, and so are all positions inside them.
      const right = (x - this.x) * this.direction + this.pivotX;
      this.gridLayer.addChild(wire.pos(right - WIRE_LEFT, y - this.y + this.pivotY));
      if (this.hitArea instanceof Rectangle)
        this.hitArea.enlarge(new Rectangle(wire.x, wire.y, CELL.width, CELL.height));
    }
  }

  private clearWires() {
    this.gridLayer?.destroy();
    this.gridLayer = null;
  }

  private get manager() {
    return callByName('ManorFurnitureManager', 'ins', ManorProxy.re.curManageArea ?? this.areaId);
  }

  private onPress(event: PointerEvent) {
    if (this.state !== ManorFurnitureState.PickUp || this.isMouseDownThis) return;
    event.stopPropagation();
    this.isMouseDownThis = true;
    this.downThisPosition = { x: this.x, y: this.y };
    this.downMousePosition = this.manager?.getMousePosition() ?? null;
    for (const lifted of [NodeEvent.Up, NodeEvent.UpOutside]) stage.hooks.on(lifted, this, this.onRelease);
  }

  /** Moves the piece with the finger, from cell to cell. It stays where it is while the finger is outside the room. */
  onFrameLoop() {
    const { downThisPosition: from, downMousePosition: pressed, manager } = this;
    if (!this.isMouseDownThis || !from || !pressed || !manager) return;
    const now = manager.getMousePosition();
    const target = { x: from.x + now.x - pressed.x, y: from.y + now.y - pressed.y };
    const cell = ManorFurnitureUtil.screenToCoordinate(this.areaId, target, this.getSize(), this.isOnTheFloor());
    if (!cell || String(cell) === String(this.coordinate)) return;
    this.turnTowards(target);
    this.setCoordinate(cell);
    this.update();
    manager.moved();
  }

  /**
   * Does nothing here. `ManorWallFurniture` overrides this method, so that a piece on a wall turns to fit the wall
   * under the finger.
   */
  protected turnTowards(_target: Point) {}

  private onRelease() {
    stage.hooks.offAllCaller(this);
    if (!this.isMouseDownThis) return;
    this.isMouseDownThis = false;
    if (this.manager?.checkCanPlace(this)) this.setOldCoordinate(this.coordinate);
    else this.goBack();
    this.manager?.moved();
  }

  /** Moves the piece back to the last place where it fitted. */
  goBack() {
    this.direction = this.oldDirection;
    this.setCoordinate(this.oldCoordinate);
    this.update();
    this.drawWires();
  }

  dispose() {
    stage.hooks.offAllCaller(this);
    timer.clearAll(this);
    this.offAllCaller(this);
    this.clearWires();
  }

  protected override onDestroy() {
    this.dispose();
    super.onDestroy();
  }
}
