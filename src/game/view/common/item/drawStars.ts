/** Fills a row with as many stars as something has, all of one tier. */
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
