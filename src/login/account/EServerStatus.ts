/** Whether a game server is new. */
export enum EServerStatus {
  None = 0,
  New = 3,
}
