/** Codes that tell the server what to do with friend requests, friends (好友) and blocked players. */

/** Answers to friend requests. */
export enum FriendApplyDeed {
  Accept = 1,
  Refuse = 2,
  AcceptAll = 3,
  RefuseAll = 4,
}

/** Changes to the list of friends and to the block list. */
export enum FriendDeed {
  Delete = 1,
  /** Adds players to the block list, and ends the friendship with them. */
  Ban = 2,
  /** Takes players off the block list. */
  Unban = 3,
}
