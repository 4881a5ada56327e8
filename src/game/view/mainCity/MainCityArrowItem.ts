/** Arrow on the city screen that folds a column of icons away to the side, and opens it again. */
import { RPMgr } from '../../../framework/RPMgr';
import { MainCityArrowItemUI } from '../../../gen/ui/ui/mainCity/MainCityArrowItemUI';

const SKINS = { open: 'ui/main/main_btn_sq01.png', folded: 'ui/main/main_btn_sq02.png' };

export class MainCityArrowItem extends MainCityArrowItemUI {
  private isFolded = false;

  initRightArrow() {
    this.imgArrow.scaleX = -1;
  }

  get fold() {
    return this.isFolded;
  }

  set fold(folded: boolean) {
    this.isFolded = folded;
    this.imgArrow.skin = folded ? SKINS.folded : SKINS.open;
  }

  /** Shows or hides a badge on the arrow. It means that a hidden icon has a badge. */
  set rpShow(shown: boolean) {
    RPMgr.setIcon(shown, this, null, { top: -6, right: -2 });
  }
}
