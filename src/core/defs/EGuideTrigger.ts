/** What starts a guide group, and how its steps are served. */
export enum EGuideTrigger {
  MainTask = 1,
  FnUseTime = 2,
  Custom = 3,
  NewFnOpen = 4,
  EnterGame = 5,
  FightLose = 6,
  Obtain = 7,
  MainTaskEvent = 8,
  StroyWin = 9,
  GameInit = 10,
  CompleteGuideId = 11,
  FirstGotoGuide = 12,
  PassStage = 13,
}
