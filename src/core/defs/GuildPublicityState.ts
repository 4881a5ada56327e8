/** States of the guild promotion (长街宣传): members advertise their guild in a street, alone or in pairs. */
export enum GuildPublicityState {
  /** The player's data hasn't loaded yet. */
  NONE = 0,
  /** The player must still choose to advertise alone or in a pair, or is waiting for a partner. */
  NO_START = 1,
  DOING = 2,
  /** The guild has reached its promotion goal for today. */
  FINISH = 3,
}
