/** The trading areas of the own server; the first is the town itself. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface StallAreaRef {
  stallAreaRefId: number;
  name: string;
  /** What its stalls earn. */
  itemRefId: number;
  /** From the least to the most that a stall earns a minute, as "4~40". */
  rewardLimit: string;
  /** One of them opens it; 0 asks for nothing. */
  level: number;
  vip: number;
}

export class StallAreaRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<StallAreaRef>('StallAreaRef', '${stallAreaRefId}');

  getStallAreaRefById(stallAreaRefId: number) {
    return this.rows.get(stallAreaRefId);
  }

  getAllRefs() {
    return this.rows.values();
  }
}
