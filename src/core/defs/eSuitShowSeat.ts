/** Types of slots in the suit show, where players show whole suits to earn items. */
export enum eSuitShowSeat {
  /** For any suit. */
  free = 1,
  /** For suits that match the theme. */
  theme = 2,
}
