/** Kinds of gifts that players get for items left over after a timed activity. */
export enum GiftConsumeType {
  /** Gift for tokens that the player hasn't used when the clothing activity (节气华裳) ends. */
  RestConsumeType1 = 1,
  /** Gift for tickets that the player hasn't used when the furniture draw (家具赏) ends. */
  RestConsumeType2 = 2,
}
