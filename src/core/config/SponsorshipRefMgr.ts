/** The animated frames of servers and areas that the operator dresses up. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface SponsorshipRef {
  refId: number;
  /** 1 frames an area's tab, 2 a server. */
  type: number;
  /** The frame in the server list. */
  path: string;
  /** The frame on the login screen. */
  outPath: string;
}

export class SponsorshipRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SponsorshipRef>('SponsorshipRef');

  getSponsorshipRefById(refId: number) {
    return this.rows.get(refId);
  }
}
