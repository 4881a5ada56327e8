/** The kinds of red packet. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface RedPacketRef {
  refId: number;
  /** 1 for the whole server, 2 for a guild. */
  type: number;
  name: string;
  /** What is written on it. */
  desc: string;
  /** In all its shares. */
  diamondCount: number;
  /** Shares. */
  count: number;
  /** The jump to where one gets it, and that in words. */
  obtain: number;
  obtainDesc: string;
}

export class RedpacketMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<RedPacketRef>('RedPacketRef');

  getRedPacketRefs() {
    return this.rows.values();
  }

  getRedPacketRefById(refId: number) {
    return this.rows.get(refId);
  }
}
