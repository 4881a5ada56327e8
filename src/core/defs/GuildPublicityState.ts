/** States of the guild promotion (长街宣传): members advertise their guild in a street, alone or in pairs. */
export enum GuildPublicityState {
  /** The player's data hasn't loaded yet. */
  NONE = 0,
  /** The player hasn't chosen yet whether to advertise alone or with a partner, or is waiting for a partner. */
  NO_START = 1,
  DOING = 2,
  /** Members have advertised the guild as often as today's goal requires. */
  FINISH = 3,
}
