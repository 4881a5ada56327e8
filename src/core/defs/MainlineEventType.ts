/** Kinds of story events, which happen at the steps of a stage. */
export enum MainlineEventType {
  BOX = 1,
  /** The player sends a talent (staff member) on a mission. */
  DISPATCH = 2,
  DECISION = 3,
  /** Outfit contest. */
  CLOTHES = 4,
  BOSS = 5,
}
