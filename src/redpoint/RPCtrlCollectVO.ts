/**
 * Callbacks of a badge controller. They run when a feature is unlocked, and when the feature's screen opens or closes.
 */
import { Dictionary } from '../framework/Dictionary';

export type OnFnOpen = () => unknown;
export type OnUISwitch = (open: boolean) => unknown;

export class RPCtrlCollectVO {
  /** Callbacks that run when a feature is unlocked, by feature id. */
  uiFnOpen: Dictionary<OnFnOpen> | null;
  /** Callbacks that run when a feature's screen opens or closes, by feature id. */
  uiSwitch: Dictionary<OnUISwitch> | null;

  constructor(withMaps = false) {
    this.uiFnOpen = withMaps ? Dictionary.create() : null;
    this.uiSwitch = withMaps ? Dictionary.create() : null;
  }

  dealUIFnOpen(all: Dictionary<OnFnOpen>) {
    this.uiFnOpen?.each((callback, fnId) => all.set(fnId, callback));
  }

  dealUISwitch(all: Dictionary<OnUISwitch>) {
    this.uiSwitch?.each((callback, fnId) => all.set(fnId, callback));
  }
}
