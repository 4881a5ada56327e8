/** A stall of the market, as it stands at the head of its dialogs. */
import { KFStallIconUI } from '../../../../gen/ui/ui/stall/kfItem/KFStallIconUI';
import type { KFStallVO } from '../../../../model/stall/KFStallVO';
import { showPlate } from './marketLook';

export class KFStallIcon extends KFStallIconUI {
  setData(stall: KFStallVO) {
    showPlate(this, stall);
    this.showHp(false);
  }

  /** What its seat has left, from 0 to 1; with a star, whoever holds it stands up again. */
  showHp(isVisible: boolean, value = 0, hasStar = false) {
    this.bar.visible = isVisible;
    this.bar.value = value;
    this.imgStar.visible = hasStar;
  }
}
