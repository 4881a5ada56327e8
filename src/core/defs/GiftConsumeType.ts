/** Kinds of gifts that players get for items left over after a timed activity. */
export enum GiftConsumeType {
  /** Gift for items left over from the clothing activity. */
  RestConsumeType1 = 1,
  /** Gift for items left over from the furniture draw. */
  RestConsumeType2 = 2,
}
