/** Types of entries in a guild's log. */
export enum eGuildLog {
  Founded = 1,
  Joined = 2,
  Left = 3,
  Expelled = 4,
  Appointed = 5,
  /** The president has made another member president. */
  HandedOver = 6,
  Impeached = 7,
  LevelUp = 8,
  /** A member has donated. This log entry names the donation, and what the guild and the member got for it. */
  Construct = 9,
  BossKilled = 10,
}
