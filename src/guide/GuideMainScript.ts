/**
 * Shows the current step of the new-player guide: points at the control that the player has to tap (the target), and
 * passes the tap on to it. Finds the target again in every frame, because it may move or disappear.
 */
import { EGuideTips } from '../core/defs/EGuideTips';
import { EGuideTrigger } from '../core/defs/EGuideTrigger';
import { Global } from '../core/defs/Global';
import { NotifyName } from '../core/defs/NotifyName';
import { Component, Node, NodeEvent, nodeAt, tapNode, timer } from '../engine';
import { AppFacade } from '../framework/AppFacade';
import type { GuideMainUI } from '../gen/ui/ui/guide/GuideMainUI';
import { LayerMgr } from '../mg/view/common/LayerMgr';
import { SysLog } from '../runtime/log/loggers';
import { GuideMgr } from './GuideMgr';
import type { GuideVO } from './GuideVO';
import { GuideArrowStyle } from './styles/GuideArrowStyle';
import { GuideFingerStyle } from './styles/GuideFingerStyle';
import { GuideNormalStyle } from './styles/GuideNormalStyle';
import type { GuideStyle } from './styles/GuideStyle';

const styles: Partial<Record<EGuideTips, new () => GuideStyle>> = {
  [EGuideTips.Arrow]: GuideArrowStyle,
  [EGuideTips.Finger]: GuideFingerStyle,
};

/**
 * A hint ends when its control has been missing for this many frames. Screens rebuild their content faster than that.
 */
const GONE = 60;

export class GuideMainScript extends Component {
  private step: GuideVO | null = null;
  /** Control at which the guide pointed in the last frame. */
  private target: Node | null = null;
  private style: GuideStyle | null = null;
  /** For how many frames the target has been missing. Negative infinity until the guide has first pointed at it. */
  private gone = Number.NEGATIVE_INFINITY;
  /** Invisible node that covers the target and receives its taps. */
  private readonly spRect = new Node();

  get view() {
    return this.owner as GuideMainUI;
  }

  getSpRect() {
    return this.spRect;
  }

  isStyleScript() {
    return !!this.style;
  }

  isGuided(node: Node) {
    return node === this.spRect || node === this.target;
  }

  override onAwake() {
    const { boxBg, boxRect, btnSkip } = this.view;
    // Lets the player finish a tap on a button if the press began before the guide appeared.
    this.view.stopsPressesOnly = true;
    boxRect.addChild(this.spRect);
    this.spRect.on(NodeEvent.Tap, this, this.onBtnRect);
    boxBg.on(NodeEvent.Tap, this, this.tapBeside);
    btnSkip.on(NodeEvent.Tap, this, this.onBtnSkip);
  }

  override onDestroy() {
    this.play(null);
    const { boxBg, btnSkip } = this.view;
    for (const node of [boxBg, btnSkip]) node.offAllCaller(this);
    this.spRect.destroy();
  }

  // ---- current step

  play(step: GuideVO | null) {
    this.step = step;
    this.target = null;
    this.gone = Number.NEGATIVE_INFINITY;
    this.endStyle();
    if (step) timer.frameLoop(1, this, this.flush);
    else timer.clear(this, this.flush);
  }

  private endStyle() {
    if (this.style) this.view.removeComponents(this.style.constructor as new () => GuideStyle);
    this.style = null;
  }

  flush() {
    const trigger = this.step?.getTrigger();
    const isReachable = !!trigger?.checkNodeEnable();
    GuideMgr.it.setRunnig(isReachable);
    this.target = isReachable ? (trigger?.getUI() ?? null) : null;
    this.show(this.target);
    // Runs the step's script, which can open the target's screen or end the step.
    trigger?.exeStartScript();
    if (!isReachable && GuideMgr.it.isActive()) GuideMgr.it.fillStage();
    this.endWithScreen();
  }

  /** Ends a hint when the player leaves the target's screen, so that it doesn't appear at the next visit. */
  private endWithScreen() {
    const { step, target } = this;
    if (step?.getTriggerType() !== EGuideTrigger.MainTaskEvent) return;
    if (target) this.gone = 0;
    else if (step.getTrigger()?.getUI()?.onStage) this.gone = Math.min(this.gone, 0);
    else if (++this.gone > GONE) GuideMgr.it.endHint(step);
  }

  private show(target: Node | null) {
    const { step, view } = this;
    const isShown = !!step && !!target && step.getTipType() !== EGuideTips.None;
    view.visible = isShown;
    if (!isShown) return;
    if (!view.parent) LayerMgr.it.guideLayer.addChild(view);
    this.style ??= view.addComponent(new (styles[step.getTipType()] ?? GuideNormalStyle)());
    this.style.flush(step, target, this.spRect);
    view.btnSkip.visible = Global.enableGuideDebug;
    view.lblGuideId.text = Global.enableGuideDebug ? `group:${step.getGroupId()}  guideId:${step.refId}` : '';
  }

  // ---- taps

  private onBtnRect() {
    const { step } = this;
    const trigger = step?.getTrigger();
    const target = trigger?.getUI();
    if (!step || !trigger || !target || target !== this.target) {
      SysLog.debug('The guide ignores a tap, because the control below it is gone');
      return;
    }
    step.isFollowed = true;
    const isHeard = this.sendBubbleEvent(target);
    if (step.isBusinessClick) return;
    if (isHeard) void trigger.guideNext();
    else GuideMgr.it.next(step);
  }

  /** Taps the target for the player. Returns false if nothing there reacts to taps. */
  private sendBubbleEvent(target: Node): boolean {
    AppFacade.dsp.event(NotifyName.Guide_GlobalClick_Log, [target, String(Global.logGuideId)]);
    if (isHeard(target, NodeEvent.Tap)) tapNode(this.touched(target));
    else if (isHeard(target, NodeEvent.Up))
      target.event(NodeEvent.Up, { type: NodeEvent.Up, target, currentTarget: target });
    else return false;
    return true;
  }

  /** Returns the topmost node at the target's centre, or the target itself if that node isn't part of the target. */
  private touched(target: Node): Node {
    const hit = nodeAt(target.toGlobal({ x: target.width / 2, y: target.height / 2 }), this.view);
    return hit && isWithin(hit, target) ? hit : target;
  }

  /**
   * Handles a tap outside the target: skips the step if that is allowed, otherwise highlights the target again. Returns
   * true if the step can be skipped.
   */
  tapBeside(): boolean {
    const { step, style, view } = this;
    if (!step || !view.visible) return false;
    style?.onBtnSkip();
    return step.needSkip;
  }

  private onBtnSkip() {
    AppFacade.it.sendNotification(NotifyName.GuideEnd, this.step);
  }
}

function isWithin(node: Node, target: Node) {
  for (let at: Node | null = node; at; at = at.parent) if (at === target) return true;
  return false;
}

/**
 * Returns true if the node or one of its parents listens to the event. For example, a button handles taps on its icon.
 */
function isHeard(node: Node, event: string) {
  for (let at: Node | null = node; at; at = at.parent) if (at.listensFor(event)) return true;
  return false;
}
