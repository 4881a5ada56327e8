/** Events that start a group of steps in the new-player guide. `GuideFactory` has a class for each supported event. */
export enum EGuideTrigger {
  /** A certain main task has reached a certain state. */
  MainTask = 1,
  FnUseTime = 2,
  /** No event: the group of steps starts as soon as the guide reaches it. */
  Custom = 3,
  NewFnOpen = 4,
  EnterGame = 5,
  FightLose = 6,
  Obtain = 7,
  /** The player has tapped the button of a main task. The guide then shows where to do the task. */
  MainTaskEvent = 8,
  /** The player has passed a certain stage of the story. */
  StroyWin = 9,
  /** No event: the group contains the first steps of the guide, and starts by itself. */
  GameInit = 10,
  /** The player has completed a certain step of the guide. */
  CompleteGuideId = 11,
  /** The player enters a stage from the story's list of stages. */
  FirstGotoGuide = 12,
  /** The player passes a certain stage of the story. This event ends a guide step; it can't start a group of steps. */
  PassStage = 13,
}
