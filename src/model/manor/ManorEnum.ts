/** Enums of the manor (家园): states, types and positions of furniture. */
import { Lang } from '../../core/text/Lang';

export enum ManorFurnitureState {
  Place = 0,
  /** The player has picked up the piece, and it follows their finger. */
  PickUp = 1,
}

/** Direction of a piece of furniture. Pieces with a negative direction are mirrored, with width and depth swapped. */
export enum ManorFurnitureDirection {
  Positive = 1,
  Negative = -1,
}

export enum ManorFilterType {
  Quality = 0,
  Area = 1,
}

/** Names of the sort orders in `ManorFilterType`. */
export const ManorFilterName = [Lang.p600, Lang.p601];

/** Icons of the soulmates, in the order of their ids. */
export const ManorNpcIconPath = [
  'ui/manor/zy_ly_06.png',
  'ui/manor/zy_ly_07.png',
  'ui/manor/zy_ly_08.png',
  'ui/manor/zy_ly_09.png',
];

/** Types of fixed furniture, which the player can replace but not move. Values are ids in `FurnitureTypeRef`. */
export enum ManorFurnitureType {
  Floor = 11,
  Wall = 12,
  Stairs = 13,
  Background = 21,
  CityGate = 31,
  CityWall = 32,
  BulletinBoard = 33,
}

/** Groups of movable furniture: plants and lamps, furniture on the floor, and wall decorations. */
export enum ManorParentType {
  ParentType4 = 4,
  ParentType5 = 5,
  ParentType6 = 6,
}

/** Shapes of a room's wall, in the order of the pictures in `FurnitureRef.iconWall`. Terraces have the low ones. */
export enum EWallType {
  none = 0,
  LowWall = 1,
  HighWall = 2,
  LowDoor1 = 3,
  LowDoor2 = 4,
  HighDoor1 = 5,
  HighDoor2 = 6,
}

/** Tells whether characters can walk to a position in a room. */
export enum EMoveStateType {
  Move = 0,
  FurnitureStop = 1,
  /** The position is outside the room. */
  Transboundary = 2,
}

/** Floor or wall on which a piece of furniture is placed. */
export enum ManorFurniturePosition {
  Floor = 0,
  RightWall = 1,
  LeftWall = 2,
}

/** Layers of a room's picture, from back to front. */
export enum ManorFurnitureLayer {
  View = 0,
  Floor = 1,
  Wall = 2,
  Hanging = 3,
  Flat = 4,
  Standing = 5,
}
