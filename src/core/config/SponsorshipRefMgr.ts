/** Data table of animated borders, which highlight certain servers on the login screen and in the server list. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface SponsorshipRef {
  refId: number;
  /** What the border highlights: 1 for the tab of a group of servers, 2 for a single server. */
  type: number;
  /** File of the animation in the server list. */
  path: string;
  /** File of the animation on the login screen. */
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
