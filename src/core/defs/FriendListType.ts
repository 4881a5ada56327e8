/** The lists of players that the friend feature keeps, as requests name them. */
export enum FriendListType {
  Friend = 1,
  Black = 2,
  Delete = 3,
  Recommend = 4,
  /** Who asked to be friends with the player. */
  Invite = 5,
  Search = 6,
}
