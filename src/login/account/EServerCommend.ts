/** Whether the operator recommends a game server. */
export enum EServerCommend {
  None = 0,
  Commend = 1,
}
