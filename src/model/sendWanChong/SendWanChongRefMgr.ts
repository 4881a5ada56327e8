/** Data table of the pet egg gifts (万宠相送), which players claim at certain levels. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import { ItemUtils } from '../item/ItemUtils';

export interface SendWanChongRef {
  refId: number;
  /** Level that the player needs for this gift. */
  requirementLevel: number;
  /** Items in the gift, such as "1_100002_50" for 50 diamonds. The first item is the pet egg. */
  reward: string;
}

export class SendWanChongRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SendWanChongRef>('SendWanChongRef');

  getSendWanChongRefs() {
    return this.rows.values();
  }

  getSendWanChongRef(refId: number) {
    return this.rows.get(refId);
  }

  getTotalRewardNum() {
    return portionsOf(this.getSendWanChongRefs());
  }
}

/** Returns how many pet eggs the given gifts contain. */
export function portionsOf(rows: readonly SendWanChongRef[]) {
  return rows.reduce((sum, { reward }) => sum + (ItemUtils.design2itemList(reward)[0]?.count ?? 0), 0);
}
