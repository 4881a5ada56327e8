/** Whether the data of the first-payment packs has loaded, so that players can open them. */
export enum eActivityStatus {
  noData = 0,
  open = 1,
}
