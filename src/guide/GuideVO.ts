/** A step of the guide on its way to be done. */
import type { GuideNewRef } from '../core/config/GuideNewRef';
import { EGuideSkip } from '../core/defs/EGuideSkip';
import { EGuideTips } from '../core/defs/EGuideTips';
import { ViewMgr } from '../mg/view/common/ViewMgr';
import type { GuideTrigger } from './triggers/GuideTrigger';

export class GuideVO {
  /** The triggers' own file sets it: they know the steps, not the other way round. */
  static createTrigger: (step: GuideVO) => GuideTrigger | null = () => null;

  /** Free for the functions that find a step's target. */
  returnInfo: unknown = null;
  isDone = false;
  /** She has tapped what it points at, not beside it. */
  isFollowed = false;
  private trigger: GuideTrigger | null = null;

  private constructor(
    private readonly row: GuideNewRef,
    /** It leads back into a group and starts none. */
    readonly isAuxiliary: boolean,
  ) {}

  static create(row: GuideNewRef) {
    return new GuideVO(row, false);
  }

  static auxiliaryCreate(row: GuideNewRef) {
    return new GuideVO(row, true);
  }

  // ---- its life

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

  /** The control behind the step did its own work. */
  businessClickNext() {
    if (this.isBusinessClick) void this.trigger?.guideNext();
  }

  // ---- what its row says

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

  /** The screen it belongs to is open. */
  get isCurView() {
    const { name } = this.getExEInfo();
    return !!name && ViewMgr.it.getIndexByMediatorName(String(name)) >= 0;
  }

  /** The control itself tells when the step is done, not the tap on it. */
  get isBusinessClick() {
    return Number(this.getExEInfo().businessClick) === 1;
  }
}
