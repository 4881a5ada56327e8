/** Phases of a session, from the start of the client until the player is in the game. */
export enum eGameState {
  Initialize = 0,
  Login = 1,
  Request = 2,
  Loading = 3,
  Running = 4,
  /** The connection is lost, and a dialog tells the player so. */
  Idle = 5,
}
