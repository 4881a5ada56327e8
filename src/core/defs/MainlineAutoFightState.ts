/** States of the story's automatic play: running, or the reason why it has stopped. */
export enum MainlineAutoFightState {
  OnGoing = 0,
  /** The player has lost a battle or an outfit contest. */
  Fail = 1,
  /** The player doesn't have enough coins for the next step. */
  MoneyNotEnough = 2,
  /** Automatic play is paused until the player taps what the new-player guide asks for. */
  Guide = 3,
  AllFinished = 4,
  /** The chapter is locked because the player's level is too low. */
  Level = 5,
  /** The player has just logged in and must continue the story by hand. */
  Login = 6,
  /** The server has refused several steps, or hasn't answered for a long time. */
  Interrupted = 7,
}
