/** State of the connection to the game server. */
export enum ENetStatus {
  /** There is no connection, and the client isn't trying to reconnect. */
  Idle = 0,
  /** Requests are sent at once. */
  Connected = 1,
  /** The connection was lost, and the client is trying to reconnect. Requests wait meanwhile. */
  Reconnecting = 2,
}
