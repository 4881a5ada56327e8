/** Part of the picture story that the player watches while they develop a product. */
export enum eComicTag {
  First = 1,
  Second = 2,
  Third = 3,
  Four = 4,
  /** The story is over. */
  Out = 999,
}
