/** Which limits of a player's level are asked for. */
export enum eIdenTityType {
  talent = 1,
  playerLevel = 2,
}
