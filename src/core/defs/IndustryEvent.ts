/** Roles in which a character can appear in a player's shop. */
export enum IndustryEvent {
  Customer = 1,
  Reception = 2,
  Staff = 3,
}
