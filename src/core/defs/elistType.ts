/**
 * Group of players who see the offer to sell a finished product together. One of these players can become the partner.
 */
export enum elistType {
  Friend = 1,
  server = 2,
  guild = 3,
}
