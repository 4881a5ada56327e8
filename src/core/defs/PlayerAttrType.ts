/** The keys of player attributes that code names. */
export enum PlayerAttrType {
  /** How often the player was renamed. */
  CHANGE_NAME_COUNT = '10000000',
}
