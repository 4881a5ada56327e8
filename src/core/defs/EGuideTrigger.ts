/** Events that start a group of steps in the new-player guide. `GuideFactory` has a class for each supported event. */
export enum EGuideTrigger {
  /** The main task has reached a certain state. */
  MainTask = 1,
  FnUseTime = 2,
  /** No event: the group starts when its turn comes. */
  Custom = 3,
  NewFnOpen = 4,
  EnterGame = 5,
  FightLose = 6,
  Obtain = 7,
  /** The player asks where to do a task. */
  MainTaskEvent = 8,
  /** The player has passed a certain stage of the story. */
  StroyWin = 9,
  /** Steps at the beginning of the game, which start without an event. */
  GameInit = 10,
  /** Another step of the guide is done. */
  CompleteGuideId = 11,
  /** The player enters a stage from the story's list of stages. */
  FirstGotoGuide = 12,
  /** The player passes a certain stage. This doesn't start a group, but ends a step. */
  PassStage = 13,
}
