/** The yield of a factory run: a fixed one, or, with any other value, one that grows with the player's level. */
export enum eSuperFactoryType {
  fixed = 1,
}
