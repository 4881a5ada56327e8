/**
 * Callbacks of a badge controller: they run when a feature opens for the player, and when its screen opens or closes.
 */
import { Dictionary } from '../framework/Dictionary';

export type OnFnOpen = () => unknown;
export type OnUISwitch = (open: boolean) => unknown;

export class RPCtrlCollectVO {
  /** Callbacks for features that open for the player, by feature id. */
  uiFnOpen: Dictionary<OnFnOpen> | null;
  /** Callbacks for features whose screen opens or closes, by feature id. */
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
