/** How a game server stands, as the back office numbers it. */
export enum EServerState {
  WaitOpen = 0,
  Repair = 1,
  Good = 2,
  Full = 3,
  Close = 4,
  Test = 5,
}
