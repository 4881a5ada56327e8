/** A dot below the banners. */
import { MainCityRollingCircleItemUI } from '../../../gen/ui/ui/mainCity/MainCityRollingCircleItemUI';

export class MainCityRollingCircleItem extends MainCityRollingCircleItemUI {
  setData() {}

  select(isSelected: boolean) {
    this.img.skin = `ui/friend/information_img_slide_0${isSelected ? 0 : 1}.png`;
  }
}
