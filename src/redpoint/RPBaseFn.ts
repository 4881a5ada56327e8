/** One check of a badge controller: computes the badges of a function, once for many requests in a row. */
import { Global } from '../core/defs/Global';
import { timer } from '../engine';
import type { BadgeExtra } from '../framework/RPMgr';
import type { RPBaseCtrl } from './RPBaseCtrl';
import { RPPathMgr } from './RPPathMgr';

const DELAY = 16;
const SCREEN_DELAY = 4;

export abstract class RPBaseFn<Ctrl extends RPBaseCtrl = RPBaseCtrl> {
  private static readonly throttled = new Set<RPBaseFn<any>>();

  /** Drops the checks that still wait: the player they were for has left. */
  static dropWaiting() {
    for (const fn of RPBaseFn.throttled) timer.clear(fn, fn.check);
    RPBaseFn.throttled.clear();
  }

  /** Every badge is computed, not only up to the first that is on: so while the function's screen is open. */
  checkAll = false;
  /** The last check covered every badge. */
  isCheckAll = false;
  /** In frames. */
  delayFrame = DELAY;
  delayUIFrame = SCREEN_DELAY;
  private _delayFrame = DELAY;
  private _mustCheckAll = false;

  constructor(
    readonly owner: Ctrl,
    readonly fnId: number,
  ) {}

  /** Computes the badges; answers whether it covered all of them. */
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

  /** Sets a badge; false tells a check that only wants to know whether any is on that it can stop. */
  toggle(show: boolean, path: string, extra?: BadgeExtra) {
    if (!Global.rpMediatorEnable) return false;
    this.owner.toggle(show, path, extra);
    return !show || this.checkAll;
  }

  check(argument?: unknown) {
    if (Global.rpMediatorEnable && this.isUse()) this.isCheckAll = this.onCheck(argument);
  }

  /** Checks some frames after the last request. */
  throttle() {
    if (!Global.rpMediatorEnable) return;
    RPBaseFn.throttled.add(this);
    timer.frameOnce(this.delayFrame, this, this.check);
  }

  // ---- the function's screen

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
