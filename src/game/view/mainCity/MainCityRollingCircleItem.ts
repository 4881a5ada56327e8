/** Dot below the banners on the city screen. It shows whether its banner is the current one. */
import { MainCityRollingCircleItemUI } from '../../../gen/ui/ui/mainCity/MainCityRollingCircleItemUI';

export class MainCityRollingCircleItem extends MainCityRollingCircleItemUI {
  setData() {}

  select(isSelected: boolean) {
    this.img.skin = `ui/friend/information_img_slide_0${isSelected ? 0 : 1}.png`;
  }
}
