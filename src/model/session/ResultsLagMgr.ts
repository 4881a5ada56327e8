/** Delays pop-ups, for example about a new feature, until the player has seen the result of a story stage. */
import { type Callback, runCallback } from '../../engine';
import { single } from '../../framework/single';

export class ResultsLagMgr {
  static get it() {
    return single(this);
  }

  private waiting: Callback[] | null = null;

  /** Delays all actions that are passed to `lag` from now on. */
  launch() {
    this.waiting ??= [];
  }

  /** Runs an action immediately, unless `launch` has been called: then `settle` runs it later. */
  lag(owner: unknown, action: Callback) {
    const run = typeof action === 'function' ? () => action.call(owner) : action;
    if (this.waiting) this.waiting.push(run);
    else runCallback(run);
  }

  /** Runs the delayed actions in the order in which they were added. */
  settle() {
    const actions = this.waiting ?? [];
    this.waiting = null;
    for (const action of actions) runCallback(action);
  }

  clear() {
    this.waiting = null;
  }
}
