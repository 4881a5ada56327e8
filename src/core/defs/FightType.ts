/** Kinds of battles. The kind decides which result screen opens. */
export enum FightType {
  default = 1,
  /** Arena. */
  land = 2,
  /** Opponent in the story. */
  mainline = 3,
  superFactory = 5,
  stall = 6,
  /** Battle for a stall in the cross-server market. */
  kfStall = 7,
  /** Battle against a rich buyer in the bargaining feature. */
  bargainBoss = 8,
  /** Battle at the welcome feast, a guild activity. */
  feast = 10,
  /** Guard of the climbing tower. */
  climbing = 11,
  /** Replay of an old battle. Opens no result screen after a victory. */
  landBattle = 999,
  /** Boss of the guild trial. */
  guildBattle = 1000,
}
