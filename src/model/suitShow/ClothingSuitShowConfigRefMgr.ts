/** Data table with the settings of the suit show (服饰展), where players put clothes on show to earn items. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface ClothingSuitShowConfigRef {
  refId: number;
  /** How many days each theme of the suit show lasts. */
  cycleDay: number;
}

export class ClothingSuitShowConfigRefMgr {
  static get it() {
    return single(this);
  }

  private readonly row = RefLoader.it.gainSingle<ClothingSuitShowConfigRef>('ClothingSuitShowConfigRef');

  getConfig() {
    return this.row;
  }
}
