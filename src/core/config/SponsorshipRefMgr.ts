/** Data table of animated borders, which highlight certain servers on the login screen and in the server list. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface SponsorshipRef {
  refId: number;
  /** Where the animated border is shown: 1 around the tab of a group of servers, 2 around a single server. */
  type: number;
  /** File of the animated border in the server list. */
  path: string;
  /** File of the animated border around the chosen server on the login screen. */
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
