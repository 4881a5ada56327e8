/** Piece of furniture that hangs on a wall, or a part of the wall itself. It is mirrored on the left wall. */
import { EWallType, ManorFurnitureDirection } from '../../../../model/manor/ManorEnum';
import { ManorFurnitureCoordinate } from '../../../../model/manor/ManorFurnitureCoordinate';
import { ManorFurniture } from './ManorFurniture';
import { ManorFurnitureUtil } from './ManorFurnitureUtil';

const { Positive, Negative } = ManorFurnitureDirection;
/** Doors that are drawn one cell to the right of their own position. */
const shifted = [EWallType.LowDoor2, EWallType.HighDoor2];

export class ManorWallFurniture extends ManorFurniture {
  override isOnTheFloor() {
    return false;
  }

  override setDefaultCoordinate() {
    const isRight = this.direction === Positive;
    this.setCoordinate(new ManorFurnitureCoordinate(isRight ? 1 : 0, isRight ? 0 : 1, 1));
  }

  /** Moves the piece to the same place on the other wall. */
  override reverse() {
    const before = this.direction;
    super.reverse();
    if (this.direction === before) return;
    const { x, y, z } = this.coordinate;
    this.setCoordinate(new ManorFurnitureCoordinate(y, x, z));
  }

  protected override turnTowards(target: { x: number; y: number }) {
    this.direction = ManorFurnitureUtil.isOnLeftWall(target) ? Negative : Positive;
  }

  getFarPosition() {
    return { x: this.x, y: this.y };
  }

  /** Shows one of the wall's parts, such as a door. Returns false if the type is `none`. */
  setWallType(wallType: EWallType) {
    if (wallType === EWallType.none) return false;
    if (shifted.includes(wallType))
      this.pos(this.x + ManorFurnitureUtil.gridWidth, this.y + ManorFurnitureUtil.gridHeight);
    const key = this.ref.iconWall.split('#')[wallType - 1];
    this.view.skin = ManorFurnitureUtil.getFurnitureSkin(key);
    return true;
  }
}
