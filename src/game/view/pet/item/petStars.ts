/** Shows a pet's stars. Their colour changes with every five stars. */
import { type HBox, Image } from '../../../../engine';
import { drawStars } from '../../common/item/drawStars';
import { starSkins, starTier } from '../../common/item/starSkins';

/** Shows only stars that the pet has, not the missing ones. */
export function showPetStars(box: HBox, stars: number, size?: number) {
  const { tier, lit } = starTier(stars);
  drawStars(box, stars ? lit : 0, tier, size);
}

/** Shows the pet's stars, or five grey ones if it has none. */
export function showPetStarRow(box: HBox, stars: number) {
  if (stars) return showPetStars(box, stars);
  box.destroyChildren();
  for (const skin of starSkins(0)) box.addChild(new Image(skin)).size(36, 36);
}
