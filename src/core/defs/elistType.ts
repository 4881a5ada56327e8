/** Groups of players whom the player can invite to sell a finished product together. */
export enum elistType {
  Friend = 1,
  server = 2,
  guild = 3,
}
