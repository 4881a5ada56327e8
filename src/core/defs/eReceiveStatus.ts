/** The state of a reward. */
export enum eReceiveStatus {
  notReceive = 0,
  canReceive = 1,
  isReceive = 2,
}
