/** What a badge controller wants to hear of functions: that one opened, and that its screen comes or goes. */
import { Dictionary } from '../framework/Dictionary';

export type OnFnOpen = () => unknown;
export type OnUISwitch = (open: boolean) => unknown;

export class RPCtrlCollectVO {
  /** By function id. */
  uiFnOpen: Dictionary<OnFnOpen> | null;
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
