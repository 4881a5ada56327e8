/** Data table with the types of red packets (红包). */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface RedPacketRef {
  refId: number;
  /** 1 if everybody on the server can take a share, 2 if only members of the guild can. */
  type: number;
  name: string;
  /** Greeting on the red packet. */
  desc: string;
  /** Number of diamonds in the whole red packet. */
  diamondCount: number;
  /** How many players can take a share. */
  count: number;
  /** Link to the screen where players can get this red packet, or 0 for none. */
  obtain: number;
  /** Explains how players get this red packet. */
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
