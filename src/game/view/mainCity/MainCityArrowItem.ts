/** The arrow that folds a column of city icons away to the side. */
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

  /** Something waits behind the fold. */
  set rpShow(shown: boolean) {
    RPMgr.setIcon(shown, this, null, { top: -6, right: -2 });
  }
}
