/** The manor's enumerations. */
import { Lang } from '../../core/text/Lang';

export enum ManorFurnitureState {
  Place = 0,
  /** In hand: it follows the finger. */
  PickUp = 1,
}

/** A negative one is mirrored, and its width and depth change places. */
export enum ManorFurnitureDirection {
  Positive = 1,
  Negative = -1,
}

export enum ManorFilterType {
  Quality = 0,
  Area = 1,
}

/** In the order of `ManorFilterType`. */
export const ManorFilterName = [Lang.p600, Lang.p601];

/** By the companion's id, less one. */
export const ManorNpcIconPath = [
  'ui/manor/zy_ly_06.png',
  'ui/manor/zy_ly_07.png',
  'ui/manor/zy_ly_08.png',
  'ui/manor/zy_ly_09.png',
];

/** Rows of the furniture types of which a room, or the whole manor, has one each. */
export enum ManorFurnitureType {
  Floor = 11,
  Wall = 12,
  Stairs = 13,
  Background = 21,
  CityGate = 31,
  CityWall = 32,
  BulletinBoard = 33,
}

/** Of pieces that are picked up and moved: plants and lamps, what stands on the floor, what hangs on walls. */
export enum ManorParentType {
  ParentType4 = 4,
  ParentType5 = 5,
  ParentType6 = 6,
}

/** In the order of a wall's pictures. */
export enum EWallType {
  none = 0,
  LowWall = 1,
  HighWall = 2,
  LowDoor1 = 3,
  LowDoor2 = 4,
  HighDoor1 = 5,
  HighDoor2 = 6,
}

/** Whether somebody can go to a place of a room. */
export enum EMoveStateType {
  Move = 0,
  FurnitureStop = 1,
  /** It lies outside the room. */
  Transboundary = 2,
}

/** Where a piece stands or hangs. */
export enum ManorFurniturePosition {
  Floor = 0,
  RightWall = 1,
  LeftWall = 2,
}

/** What a room is drawn of, from back to front. */
export enum ManorFurnitureLayer {
  View = 0,
  Floor = 1,
  Wall = 2,
  Hanging = 3,
  Flat = 4,
  Standing = 5,
}
