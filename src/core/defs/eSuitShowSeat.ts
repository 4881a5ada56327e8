/** What may sit on a seat of the suit show. */
export enum eSuitShowSeat {
  /** Any of the player's suits. */
  free = 1,
  /** Suits of the theme. */
  theme = 2,
}
