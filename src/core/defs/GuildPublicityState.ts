/** States of the guild promotion (长街宣传): members advertise their guild in a street, alone or in pairs. */
export enum GuildPublicityState {
  /** The player's data hasn't loaded yet. */
  NONE = 0,
  /**
   * The player hasn't started yet. They still have to choose how to advertise the guild (alone or in a pair), or to
   * find a partner.
   */
  NO_START = 1,
  /** The player is advertising the guild. */
  DOING = 2,
  /** Members have advertised the guild as often as today's goal requires. */
  FINISH = 3,
}
