/** Data table of rewards (专属礼包) for actions such as adding the game to the desktop or linking a phone number. */
import { RefLoader } from '../../core/config/RefLoader';
import type { WxRewardType } from '../../core/defs/WxRewardType';
import { single } from '../../framework/single';

export interface WxRewardRef {
  refId: WxRewardType;
  /** Item string, such as "1_100002_50" for 50 diamonds. */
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
