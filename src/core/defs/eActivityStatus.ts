/**
 * Whether the data of the first-payment packs has loaded. Until then, the city screen has no button for these packs.
 */
export enum eActivityStatus {
  noData = 0,
  open = 1,
}
