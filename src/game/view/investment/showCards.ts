/** Shows how many refresh cards (刷新券) the player has. One card replaces the products that the player can develop. */
import { eItem } from '../../../core/defs/eItem';
import type { Image, Label } from '../../../engine';
import { ItemVO } from '../../../model/item/ItemVO';

export function showCards({ imgItem, lbCount }: { imgItem: Image; lbCount: Label }) {
  const card = new ItemVO(eItem.PROJECT_CARD, 1);
  imgItem.skin = card.getItemIcon();
  lbCount.text = `${card.getBagCount()}/1`;
}
