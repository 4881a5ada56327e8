/** Data table of the slots in the suit show (服饰展). Players put one suit on show in each. */
import { RefLoader } from '../../core/config/RefLoader';
import type { eSuitShowSeat } from '../../core/defs/eSuitShowSeat';
import { single } from '../../framework/single';

export interface ClothingSuitShowSeatRef {
  refId: number;
  type: eSuitShowSeat;
  name: string;
}

export class ClothingSuitShowSeatRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ClothingSuitShowSeatRef>('ClothingSuitShowSeatRef');

  getRefs() {
    return this.rows.values();
  }

  getRef(seatRefId: number) {
    return this.rows.get(seatRefId);
  }
}
