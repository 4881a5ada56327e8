/** Keys of the player attributes that the code uses. */
export enum PlayerAttrType {
  /** How many times the player has changed their name. */
  CHANGE_NAME_COUNT = '10000000',
}
