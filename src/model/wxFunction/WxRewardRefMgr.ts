/** What using each of the host's functions brings. */
import { RefLoader } from '../../core/config/RefLoader';
import type { WxRewardType } from '../../core/defs/WxRewardType';
import { single } from '../../framework/single';

export interface WxRewardRef {
  refId: WxRewardType;
  /** As an item string. */
  reward: string;
}

export class WxRewardRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<WxRewardRef>('WxRewardRef');

  getWxRewardRefById(type: WxRewardType) {
    return this.rows.get(type);
  }
}
