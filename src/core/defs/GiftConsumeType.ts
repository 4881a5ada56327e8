/** Kinds of gifts for items that are left over after an activity. */
export enum GiftConsumeType {
  /** Left over from the clothing activity. */
  RestConsumeType1 = 1,
  /** Left over from the furniture draw. */
  RestConsumeType2 = 2,
}
