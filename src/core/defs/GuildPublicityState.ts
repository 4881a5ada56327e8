/** States of the guild promotion (长街宣传), in which members promote their guild in a street. */
export enum GuildPublicityState {
  /** The player's data hasn't loaded yet. */
  NONE = 0,
  /** The player hasn't chosen yet whether to promote alone or in a pair, or is still waiting for a partner. */
  NO_START = 1,
  DOING = 2,
  /** The guild has finished the street. */
  FINISH = 3,
}
