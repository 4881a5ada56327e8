/** Shows a control, also while an app store reviews the game. */
import type { Node } from '../../engine';
import { LocalizationBase } from './LocalizationBase';

export class LocalShown extends LocalizationBase {
  override handleAudit(view: Node) {
    view.visible = true;
  }

  override handleNormal(view: Node) {
    view.visible = true;
  }
}
