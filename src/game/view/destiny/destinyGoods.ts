/** Shows suits and prices on the tab pages of the destiny screen (天命). */
import { type ClothingSuitRef, ClothingSuitRefMgr } from '../../../core/config/ClothingSuitRefMgr';
import { type Box, Image, type Label } from '../../../engine';
import { DressHelper } from '../../../model/dress/DressHelper';
import { ItemUtils } from '../../../model/item/ItemUtils';

/**
 * Shared by the tab pages and the suit entries, so that suits and prices look alike on them.
 * `showSuit` asks for just the three nodes of `SuitStand`, so a page can pass its whole view. An
 * unknown suit gives an empty name and no stars.
 */
const MOST_STARS = 6;

interface SuitStand {
  lbName: Label;
  boxStars: Box;
  boxModel: Box;
}

export const suitOf = (refId: number): ClothingSuitRef | null | undefined =>
  ClothingSuitRefMgr.it.getClothingSuitRefById(refId);

export function showSuit({ lbName, boxStars, boxModel }: SuitStand, suitRefId: number) {
  const suit = suitOf(suitRefId);
  lbName.text = suit?.name ?? '';
  // The pages reuse the same box for each selection, so stars of the previous suit would pile up
  // without this.
  boxStars.destroyChildren();
  // An `order` of 3 gives 3 stars, and an `order` of 8 is cut to 6.
  const stars = Math.min(suit?.order ?? 0, MOST_STARS);
  for (let star = 0; star < stars; star++) boxStars.addChild(new Image('ui/common/com_icon_stars_01.png'));
  if (suit) DressHelper.putModelWithClothes(boxModel, suit.clothingRefIds);
}

export function priceOf(cost: string) {
  // The label covers the first item of the cost only. An amount of 300 gives "300" followed
  // directly by the item's name.
  const [price] = ItemUtils.design2itemList(cost);
  return price ? `${price.count}${price.itemName}` : '';
}
