/** A step of the new-player guide; a group's steps stand in its table in their order. */
export interface GuideNewRef {
  refId: number;
  group: number;
  order: number;
  /** 1 has the server record the step every time. */
  must: number;
  /** How many taps complete it. */
  exeCount: number;
  /** One of `EGuideSkip`. */
  skipType: number;
  /** One of `EGuideTips`. */
  tipType: number;
  /** One of `EGuideTipLayout`. */
  tipLayout: number;
  /** The control to tap, one of `CGuideUid`; 0 for none. */
  uiId: number;
  /** One of `EGuideTrigger`. */
  triggerType: number;
  triggerId: number;
  triggerState: number;
  /** One of `EnumGuideType`. */
  guideType: number;
  /** How to resume here at a later login: empty, or an auxiliary group and a step's mark, joined by a comma. */
  resetRefId: string;
  /** Further settings of the step, such as the screen it belongs to (`name`) and what is said there (`text`). */
  exeInfo: Record<string, string | number>;
}
