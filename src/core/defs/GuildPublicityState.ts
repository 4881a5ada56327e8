/** How far the player is with praising her guild. */
export enum GuildPublicityState {
  NONE = 0,
  NO_START = 1,
  DOING = 2,
  FINISH = 3,
}
