/**
 * Base class of the checks that badge controllers run. If a check is requested many times within a few frames, it runs
 * only once.
 */
import { Global } from '../core/defs/Global';
import { timer } from '../engine';
import type { BadgeExtra } from '../framework/RPMgr';
import type { RPBaseCtrl } from './RPBaseCtrl';
import { RPPathMgr } from './RPPathMgr';

const DELAY = 16;
const SCREEN_DELAY = 4;

export abstract class RPBaseFn<Ctrl extends RPBaseCtrl = RPBaseCtrl> {
  private static readonly throttled = new Set<RPBaseFn<any>>();

  /** Cancels all checks that are still waiting. Called at logout. */
  static dropWaiting() {
    for (const fn of RPBaseFn.throttled) timer.clear(fn, fn.check);
    RPBaseFn.throttled.clear();
  }

  /**
   * True if a check must update all badges, for example while the feature's screen is open. If false, the check stops
   * at the first badge that is on.
   */
  checkAll = false;
  /** True if the last check has updated all badges, and didn't stop early. */
  isCheckAll = false;
  /** Frames to wait before a check. */
  delayFrame = DELAY;
  /** Frames to wait before a check while the feature's screen is open. */
  delayUIFrame = SCREEN_DELAY;
  private _delayFrame = DELAY;
  private _mustCheckAll = false;

  constructor(
    readonly owner: Ctrl,
    readonly fnId: number,
  ) {}

  /** Turns the badges on or off. Returns true if it has updated all of them, and false if it has stopped early. */
  protected abstract onCheck(argument?: unknown): boolean;

  pFnId() {
    return RPPathMgr.fnId(this.fnId);
  }

  prePath() {
    return RPPathMgr.prePath(this.fnId);
  }

  setDelayFrame(normal: number, ui: number) {
    this.delayFrame = this._delayFrame = normal;
    this.delayUIFrame = ui;
  }

  setMustCheckAll(flag: boolean) {
    this._mustCheckAll = this.checkAll = flag;
  }

  isUse() {
    return this.owner.isUse(this.fnId);
  }

  /** Turns a badge on or off. Returns false if `onCheck` can stop, because one badge is on and that's enough. */
  toggle(show: boolean, path: string, extra?: BadgeExtra) {
    if (!Global.rpMediatorEnable) return false;
    this.owner.toggle(show, path, extra);
    return !show || this.checkAll;
  }

  check(argument?: unknown) {
    if (Global.rpMediatorEnable && this.isUse()) this.isCheckAll = this.onCheck(argument);
  }

  /** Requests a check. It runs some frames later, and each further request restarts the wait. */
  throttle() {
    if (!Global.rpMediatorEnable) return;
    RPBaseFn.throttled.add(this);
    timer.frameOnce(this.delayFrame, this, this.check);
  }

  // ---- when the feature's screen opens and closes

  checkByUI(open: boolean) {
    if (open) this.checkByUIOpen();
    else this.checkByUIClose();
  }

  checkByUIOpen() {
    this.checkAll = true;
    this.delayFrame = this.delayUIFrame;
    if (!this.isCheckAll) this.throttle();
  }

  checkByUIClose() {
    this.checkAll = this._mustCheckAll;
    this.delayFrame = this._delayFrame;
  }
}
