/** What brings somebody into a shop's room. */
export enum IndustryEvent {
  Customer = 1,
  Reception = 2,
  Staff = 3,
}
