/** Hides a control that an edition of the game doesn't need. */
import type { Node } from '../../engine';
import { LocalizationBase } from './LocalizationBase';

export class LocalHidden extends LocalizationBase {
  override handleAudit(view: Node) {
    view.visible = false;
  }

  override handleNormal(view: Node) {
    view.visible = false;
  }
}
