/** Kinds of gifts that players get for items left over after a timed activity. */
export enum GiftConsumeType {
  /** Gift that the player gets in exchange for unused items of the clothing activity. */
  RestConsumeType1 = 1,
  /** Gift that the player gets in exchange for unused items of the furniture draw. */
  RestConsumeType2 = 2,
}
