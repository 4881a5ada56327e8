/** Group of players that sees the offer for a finished product. One of them can become the partner for its sale. */
export enum elistType {
  Friend = 1,
  server = 2,
  guild = 3,
}
