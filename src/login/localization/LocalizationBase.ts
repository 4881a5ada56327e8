/** How an edition sets up one control of a screen; what a strategy doesn't handle stays as the layout has it. */
import type { Node } from '../../engine';
import { BaseManager } from '../../framework/BaseManager';

export abstract class LocalizationBase<View extends Node = Node> extends BaseManager {
  /** While a store's reviewers play. */
  handleAudit(_view: View) {}

  handleNormal(_view: View) {}
}
