/** Whether a first-charge activity's data has come and it is open. */
export enum eActivityStatus {
  noData = 0,
  open = 1,
}
