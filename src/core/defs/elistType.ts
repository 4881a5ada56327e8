/** Whom a finished product is offered to. */
export enum elistType {
  Friend = 1,
  server = 2,
  guild = 3,
}
