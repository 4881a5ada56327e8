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
  /** How the guide points at the control that the player has to tap (`uiId`): one of `EGuideTips`. */
  tipType: number;
  /** Position of the guide's arrow or text, beside the control or on the screen: one of `EGuideTipLayout`. */
  tipLayout: number;
  /** Control that the player has to tap, one of `CGuideUid`; 0 for none. */
  uiId: number;
  /** Event that starts this group of guide steps, one of `EGuideTrigger`. */
  triggerType: number;
  /** Id of the task, feature, stage or guide step that must cause the event in `triggerType`. */
  triggerId: number;
  triggerState: number;
  /** Kind of guide group, one of `EnumGuideType`. */
  guideType: number;
  /**
   * How the guide goes on if the player left it at this step and logs in again. "12" shows the steps of group 12 before
   * this step, "-1" skips this step, and "12,-1" shows group 12 in place of this step.
   */
  resetRefId: string;
  /**
   * Further settings, such as the screen that contains the control (`name`) and the text that the player reads
   * (`text`).
   */
  exeInfo: Record<string, string | number>;
}
