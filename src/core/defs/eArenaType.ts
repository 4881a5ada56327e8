/** How a fight of an arena report ended. */
export enum eArenaType {
  attackVictory = 1,
  attackFail = 2,
  defenseVictory = 3,
  defenseFail = 4,
}
