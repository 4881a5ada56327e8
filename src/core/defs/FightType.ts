/** The kinds of battle: each ends on a result screen of its own. */
export enum FightType {
  default = 1,
  /** In the arena. */
  land = 2,
  /** Against a boss of the story. */
  mainline = 3,
  superFactory = 5,
  stall = 6,
  kfStall = 7,
  bargainBoss = 8,
  /** At a reception. */
  feast = 10,
  climbing = 11,
  /** One that was fought long ago: a win ends without a result screen. */
  landBattle = 999,
  guildBattle = 1000,
}
