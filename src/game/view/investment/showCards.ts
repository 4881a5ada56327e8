/** Beside what has projects drawn anew: how many cards she has for it. */
import { eItem } from '../../../core/defs/eItem';
import type { Image, Label } from '../../../engine';
import { ItemVO } from '../../../model/item/ItemVO';

export function showCards({ imgItem, lbCount }: { imgItem: Image; lbCount: Label }) {
  const card = new ItemVO(eItem.PROJECT_CARD, 1);
  imgItem.skin = card.getItemIcon();
  lbCount.text = `${card.getBagCount()}/1`;
}
