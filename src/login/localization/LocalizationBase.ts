/** Sets up one control for an edition of the game. By default, the control stays as it is in the layout. */
import type { Node } from '../../engine';
import { BaseManager } from '../../framework/BaseManager';

export abstract class LocalizationBase<View extends Node = Node> extends BaseManager {
  /** Called instead of `handleNormal` while an app store's staff review the game. */
  handleAudit(_view: View) {}

  handleNormal(_view: View) {}
}
