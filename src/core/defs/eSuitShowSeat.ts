/** Types of slots in the suit show, where players exhibit complete sets of clothes to earn items. */
export enum eSuitShowSeat {
  /** Slot for a suit (set of clothes) with any theme. */
  free = 1,
  /** Slot for a suit that matches the theme of the suit show. */
  theme = 2,
}
