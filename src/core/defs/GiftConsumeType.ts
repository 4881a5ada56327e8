/** The two gifts for what is left over. */
export enum GiftConsumeType {
  /** Of the clothing activity. */
  RestConsumeType1 = 1,
  /** Of the furniture lottery. */
  RestConsumeType2 = 2,
}
