/** The periods, in days, of activities that come again. */
export enum eActivityDays {
  seven = 7,
}
