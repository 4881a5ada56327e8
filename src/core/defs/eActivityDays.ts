/** Number of days after which a repeating activity starts again. */
export enum eActivityDays {
  seven = 7,
}
