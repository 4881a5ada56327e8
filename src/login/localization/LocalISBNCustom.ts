/** The licence numbers that the channel configures for its package, in the box's label `lbISBN`; without any the box is hidden. */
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
