/** Data table that tells how much each attribute, such as attack, adds to the power of talents (staff members). */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface AttrSrcParamRef {
  /** Type of the attribute, from `eAttributeType`. */
  refId: number;
  /** Power for each point of the attribute, in ten-thousandths. */
  param: number;
}

export class AttrSrcParamRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<AttrSrcParamRef>('AttrSrcParamRef');

  getAllRefs() {
    return this.rows.values();
  }
}
