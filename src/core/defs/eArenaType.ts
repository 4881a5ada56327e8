/** Result of an arena battle, as a battle report shows it. */
export enum eArenaType {
  attackVictory = 1,
  attackFail = 2,
  defenseVictory = 3,
  defenseFail = 4,
}
