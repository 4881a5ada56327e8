/** Types of slots in the suit show, where players show whole suits to earn items. */
export enum eSuitShowSeat {
  /** Slot for any suit. */
  free = 1,
  /** Slot for a suit that matches the theme of the suit show. */
  theme = 2,
}
