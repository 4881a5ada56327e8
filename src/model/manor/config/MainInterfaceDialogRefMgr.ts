/**
 * Data table of lines that soulmates say while they walk around in the manor (家园). Soulmates are characters whose
 * affection the player wins.
 */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface MainInterfaceDialogRef {
  refId: number;
  desc: string;
}

export class MainInterfaceDialogRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<MainInterfaceDialogRef>('MainInterfaceDialogRef');

  getRefs() {
    return this.rows.values();
  }
}
