/** What the rebuild dialog rebuilds. */
export enum eRetouchType {
  talent = 0,
  building = 1,
}
