/** The numbers that requests about friends send for what is done. */

/** To who asked to be a friend. */
export enum FriendApplyDeed {
  Accept = 1,
  Refuse = 2,
  AcceptAll = 3,
  RefuseAll = 4,
}

/** To players whom she knows. */
export enum FriendDeed {
  Delete = 1,
  Ban = 2,
  Unban = 3,
}
