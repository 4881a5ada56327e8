/** State of a game server, with the numbers that the operator's web server sends. */
export enum EServerState {
  WaitOpen = 0,
  Repair = 1,
  Good = 2,
  Full = 3,
  Close = 4,
  Test = 5,
}
