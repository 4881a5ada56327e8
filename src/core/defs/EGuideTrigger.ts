/** Events that start a group of steps in the new-player guide. `GuideFactory` has a class for each supported event. */
export enum EGuideTrigger {
  /** The main task that `GuideNewRef.triggerId` names has reached the state `GuideNewRef.triggerState`. */
  MainTask = 1,
  FnUseTime = 2,
  /** No event: the group of steps starts when the server makes it the current group. */
  Custom = 3,
  NewFnOpen = 4,
  EnterGame = 5,
  FightLose = 6,
  Obtain = 7,
  /** The player has tapped the button of a main task. The guide then shows where to do the task. */
  MainTaskEvent = 8,
  /** The player has passed the stage of the story that `GuideNewRef.triggerId` names. */
  StroyWin = 9,
  /** No event: the group contains the first steps of the guide, and starts by itself. */
  GameInit = 10,
  /** The player has completed the guide step that `GuideNewRef.triggerId` names. */
  CompleteGuideId = 11,
  /** The player enters a stage from the story's list of stages. */
  FirstGotoGuide = 12,
  /**
   * The player passes the stage of the story that `GuideNewRef.triggerId` names. This event ends a guide step; it can't
   * start a group of steps.
   */
  PassStage = 13,
}
