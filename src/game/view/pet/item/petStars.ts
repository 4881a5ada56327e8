/** A pet's stars: each five more are of the next colour. */
import { type HBox, Image } from '../../../../engine';
import { drawStars } from '../../common/item/drawStars';
import { starSkins, starTier } from '../../common/item/starSkins';

/** Only those that it has. */
export function showPetStars(box: HBox, stars: number, size?: number) {
  const { tier, lit } = starTier(stars);
  drawStars(box, stars ? lit : 0, tier, size);
}

/** Without any, five grey ones. */
export function showPetStarRow(box: HBox, stars: number) {
  if (stars) return showPetStars(box, stars);
  box.destroyChildren();
  for (const skin of starSkins(0)) box.addChild(new Image(skin)).size(36, 36);
}
