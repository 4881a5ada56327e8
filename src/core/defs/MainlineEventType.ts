/** Kinds of events that the player meets in the stages (levels) of the story. */
export enum MainlineEventType {
  /** The player finds a box with rewards. */
  BOX = 1,
  /** The player sends a talent (staff member) on a mission. */
  DISPATCH = 2,
  /** The player chooses one of two options. */
  DECISION = 3,
  /** Outfit contest, in which the player's clothes are scored. */
  CLOTHES = 4,
  /** The player fights a boss. */
  BOSS = 5,
}
