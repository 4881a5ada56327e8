/** The events of the story. */
export enum MainlineEventType {
  BOX = 1,
  DISPATCH = 2,
  DECISION = 3,
  CLOTHES = 4,
  BOSS = 5,
}
