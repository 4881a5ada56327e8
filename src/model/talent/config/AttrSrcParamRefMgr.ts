/** What each fight attribute weighs in power. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface AttrSrcParamRef {
  /** One of `eAttributeType`. */
  refId: number;
  /** In ten-thousandths. */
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
