/** Lists of players that the friends feature (好友) requests from the server. */
export enum FriendListType {
  Friend = 1,
  /** The player's block list. */
  Black = 2,
  Delete = 3,
  Recommend = 4,
  /** Players who have asked the player to be friends. */
  Invite = 5,
  Search = 6,
}
