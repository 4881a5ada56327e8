/** How far a session has come. */
export enum eGameState {
  Initialize = 0,
  Login = 1,
  Request = 2,
  Loading = 3,
  Running = 4,
  /** The connection is lost for good; a dialog says so. */
  Idle = 5,
}
