/** Data table with the themes for which players dress up in the weekly fashion competition (时装大赛). */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface FashionCompetitionRoundRef {
  refId: number;
  title: string;
  /** Greater than 0 if a competition takes place in the week that this data row describes. */
  open: number;
  /** Outfit contest that asks for the same styles and labels as this theme. */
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
