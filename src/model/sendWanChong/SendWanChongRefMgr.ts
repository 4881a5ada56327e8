/** The ladder of gifts for the player's levels. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';
import { ItemUtils } from '../item/ItemUtils';

export interface SendWanChongRef {
  refId: number;
  /** From this level of the player on. */
  requirementLevel: number;
  /** As an item string; the first item is the gift, its count the portions. */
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

export function portionsOf(rows: readonly SendWanChongRef[]) {
  return rows.reduce((sum, { reward }) => sum + (ItemUtils.design2itemList(reward)[0]?.count ?? 0), 0);
}
