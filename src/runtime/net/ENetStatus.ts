/** How the connection to the game server stands. */
export enum ENetStatus {
  /** There is none. */
  Idle = 0,
  /** Requests are written at once. */
  Connected = 1,
  /** From the first attempt to connect again until the login is resumed or given up; requests wait. */
  Reconnecting = 2,
}
