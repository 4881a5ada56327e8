/** One step of the new-player guide, as a row of its data table. The steps of a group are listed in their order. */
export interface GuideNewRef {
  refId: number;
  group: number;
  order: number;
  /** 1 if the server records each tap of this step. Otherwise it records only that the step is done. */
  must: number;
  /** Number of taps that complete the step. */
  exeCount: number;
  /** Whether the step darkens the screen and can be skipped: one of `EGuideSkip`. */
  skipType: number;
  /** How the guide points at the control: one of `EGuideTips`. */
  tipType: number;
  /** Position of the tip: one of `EGuideTipLayout`. */
  tipLayout: number;
  /** Control that the player has to tap, one of `CGuideUid`; 0 for none. */
  uiId: number;
  /** Event that starts the group, one of `EGuideTrigger`. */
  triggerType: number;
  /** Id that the event must have, for example of a task, a feature or a stage. */
  triggerId: number;
  triggerState: number;
  /** Kind of guide group, one of `EnumGuideType`. */
  guideType: number;
  /**
   * How a later login resumes at this step, such as "12,-1": group 12 leads back here, and -1 skips the step itself.
   */
  resetRefId: string;
  /** Further settings, such as the screen that contains the control (`name`) and the text of the tip (`text`). */
  exeInfo: Record<string, string | number>;
}
