/** Things that the player can reset to their first level to get the spent items back. */
export enum eRetouchType {
  talent = 0,
  building = 1,
}
