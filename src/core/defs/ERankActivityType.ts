/** Types of ranking contests that the code treats in a special way. */
export enum ERankActivityType {
  /**
   * Contest for the most stars in the observatory feature. Players open this contest from the observatory, not from the
   * list of contests.
   */
  type24 = 24,
}
