/** One step of the new-player guide, such as a button that the player has to tap. */
import type { GuideNewRef } from '../core/config/GuideNewRef';
import { EGuideSkip } from '../core/defs/EGuideSkip';
import { EGuideTips } from '../core/defs/EGuideTips';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import type { GuideTrigger } from './triggers/GuideTrigger';

export class GuideVO {
  /** `GuideFactory` sets this function. This file can't import the triggers, because they import this file. */
  static createTrigger: (step: GuideVO) => GuideTrigger | null = () => null;

  /** Functions that find the step's control can store data here. */
  returnInfo: unknown = null;
  isDone = false;
  /** True if the player has tapped the control that the step points at. */
  isFollowed = false;
  private trigger: GuideTrigger | null = null;

  private constructor(
    private readonly row: GuideNewRef,
    /** True for extra steps, which only lead the player back to an interrupted group. They never start a group. */
    readonly isAuxiliary: boolean,
  ) {}

  static create(row: GuideNewRef) {
    return new GuideVO(row, false);
  }

  static auxiliaryCreate(row: GuideNewRef) {
    return new GuideVO(row, true);
  }

  // ---- starting and finishing the step

  init() {
    this.trigger?.clear();
    this.trigger = GuideVO.createTrigger(this);
    this.trigger?.initCheck();
  }

  done() {
    this.clear();
    this.isDone = true;
  }

  recover() {
    this.isDone = false;
    this.init();
  }

  clear() {
    this.trigger?.clear();
    this.trigger = null;
    this.returnInfo = null;
  }

  /** Called when the player has finished an action with the step's control. Ends the step if it waits for that. */
  businessClickNext() {
    if (this.isBusinessClick) void this.trigger?.guideNext();
  }

  // ---- fields of the data row

  get refId() {
    return this.row.refId;
  }

  getRef() {
    return this.row;
  }

  getGroupId() {
    return this.row.group;
  }

  getUIId() {
    return this.row.uiId;
  }

  getExEInfo(): GuideNewRef['exeInfo'] {
    return this.row.exeInfo ?? {};
  }

  getTrigger() {
    return this.trigger;
  }

  getTriggerType() {
    return this.row.triggerType;
  }

  getTriggerId() {
    return this.row.triggerId;
  }

  getTriggerState() {
    return this.row.triggerState;
  }

  getSkipType(): EGuideSkip {
    return this.row.skipType;
  }

  getTipType(): EGuideTips {
    return this.row.tipType;
  }

  getTipLayout() {
    return this.row.tipLayout;
  }

  get needMask() {
    return [EGuideSkip.MaskAndSkip, EGuideSkip.MaskAndNoSkip].includes(this.getSkipType());
  }

  get needSkip() {
    return [EGuideSkip.MaskAndSkip, EGuideSkip.NoMaskAndSkip].includes(this.getSkipType());
  }

  get needFocus() {
    return this.getSkipType() === EGuideSkip.NoMaskAndNoSkip;
  }

  get needHand() {
    return [EGuideTips.Normal, EGuideTips.Dialog, EGuideTips.Finger].includes(this.getTipType());
  }

  /** True if the screen with the step's control is open. */
  get isCurView() {
    const { name } = this.getExEInfo();
    return !!name && ViewMgr.it.getIndexByMediatorName(String(name)) >= 0;
  }

  /**
   * True if the step ends only when the player has finished an action, not at the tap on the control. The control's
   * screen then calls `businessClickNext`.
   */
  get isBusinessClick() {
    return Number(this.getExEInfo().businessClick) === 1;
  }
}
