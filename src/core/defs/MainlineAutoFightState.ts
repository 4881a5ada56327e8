/** States of the story's automatic play: running, or the reason why it has stopped. */
export enum MainlineAutoFightState {
  OnGoing = 0,
  Fail = 1,
  MoneyNotEnough = 2,
  /** The new-player guide is waiting for the player. */
  Guide = 3,
  AllFinished = 4,
  /** The chapter is locked because the player's level is too low. */
  Level = 5,
  /** The player has just logged in and must continue the story by hand. */
  Login = 6,
}
