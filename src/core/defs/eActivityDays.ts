/** Lengths of activity rounds, in days. */
export enum eActivityDays {
  seven = 7,
}
