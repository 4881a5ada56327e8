/** The rounds of the fashion competition. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface FashionCompetitionRoundRef {
  refId: number;
  title: string;
  /** Above 0 for a round that takes place. */
  open: number;
  /** The contest whose styles and labels please those who vote. */
  clothingStageRefId: number;
}

export class FashionCompetitionRoundRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<FashionCompetitionRoundRef>('FashionCompetitionRoundRef');

  getFashionCompetitionRoundRefRefById(round: number) {
    return this.rows.get(round);
  }
}
