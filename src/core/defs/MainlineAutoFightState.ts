/** The state of the story's automatic run, and what stopped it. */
export enum MainlineAutoFightState {
  OnGoing = 0,
  Fail = 1,
  MoneyNotEnough = 2,
  Guide = 3,
  AllFinished = 4,
  Level = 5,
  Login = 6,
}
