/** Data table with the types of red packets (红包). */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface RedPacketRef {
  refId: number;
  /** Who can take a share of the red packet: 1 for everybody on the server, 2 only for members of the giver's guild. */
  type: number;
  name: string;
  /** Greeting on the red packet. */
  desc: string;
  /** Number of diamonds in the whole red packet. */
  diamondCount: number;
  /** Number of shares in the red packet. Each player can take one. */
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
