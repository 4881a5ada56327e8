/** What stands in a guild's log. */
export enum eGuildLog {
  Founded = 1,
  Joined = 2,
  Left = 3,
  Expelled = 4,
  Appointed = 5,
  /** A new president, by hand-over. */
  HandedOver = 6,
  Impeached = 7,
  LevelUp = 8,
  /** A donation: what it was, the guild's and the member's gain. */
  Construct = 9,
  BossKilled = 10,
}
