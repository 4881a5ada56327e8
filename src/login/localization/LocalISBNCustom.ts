/** Shows the game's licence numbers on the login screen. Hides their box if the platform has configured none. */
import type { Label, Node } from '../../engine';
import { GameConfig } from '../../runtime/boot/GameConfig';
import { LocalizationBase } from './LocalizationBase';

export class LocalISBNCustom extends LocalizationBase {
  override handleAudit(box: Node) {
    this.handleNormal(box);
  }

  override handleNormal(box: Node) {
    const text = GameConfig.isbnDict[GameConfig.channelPackage] ?? '';
    const label = box.getChildByName<Label>('lbISBN');
    if (label) label.text = text;
    box.visible = !!text;
  }
}
