/** Shows how many refresh cards (刷新券) the player has. Players use a card to get a new choice of products to develop. */
import { eItem } from '../../../core/defs/eItem';
import type { Image, Label } from '../../../engine';
import { ItemVO } from '../../../model/item/ItemVO';

export function showCards({ imgItem, lbCount }: { imgItem: Image; lbCount: Label }) {
  const card = new ItemVO(eItem.PROJECT_CARD, 1);
  imgItem.skin = card.getItemIcon();
  lbCount.text = `${card.getBagCount()}/1`;
}
