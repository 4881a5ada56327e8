/** Keeps pop-ups back until the result that they follow has been shown. */
import { type Callback, runCallback } from '../../engine';
import { single } from '../../framework/single';

export class ResultsLagMgr {
  static get it() {
    return single(this);
  }

  private waiting: Callback[] | null = null;

  launch() {
    this.waiting ??= [];
  }

  lag(owner: unknown, action: Callback) {
    const run = typeof action === 'function' ? () => action.call(owner) : action;
    if (this.waiting) this.waiting.push(run);
    else runCallback(run);
  }

  /** In the order in which they came. */
  settle() {
    const actions = this.waiting ?? [];
    this.waiting = null;
    for (const action of actions) runCallback(action);
  }

  clear() {
    this.waiting = null;
  }
}
