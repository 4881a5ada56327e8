/** Kinds of gifts that players get for items left over after a timed activity. */
export enum GiftConsumeType {
  /** For items left over from the clothing activity. */
  RestConsumeType1 = 1,
  /** For items left over from the furniture draw. */
  RestConsumeType2 = 2,
}
