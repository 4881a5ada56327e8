/** Fills a row with equal stars, for example for the quality of a vehicle. `tier` is the number of the star picture. */
import { type HBox, Image } from '../../../../engine';

const MOST = 6;
const SIZE = 36;

export function drawStars(box: HBox, count: number, tier = 1, size = SIZE) {
  box.destroyChildren();
  for (let index = 0; index < Math.min(count, MOST); index++) {
    const star = box.addChild(new Image());
    star.size(size, size).skin = `ui/common/com_icon_stars_0${tier}.png`;
  }
}
