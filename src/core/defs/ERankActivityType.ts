/** Types of ranking contests that the code treats in a special way. */
export enum ERankActivityType {
  /** Contest of the observatory. Players open it there, not among the other contests. */
  type24 = 24,
}
