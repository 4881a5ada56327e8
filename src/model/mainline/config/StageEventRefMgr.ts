/** What happens at the steps of the story: choices, and errands for talents. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

/** An item, how many of it the option brings, and how many its preview shows. */
export type Outcome = [itemRefId: number, count: number, shown: number];

export interface StageEventRef {
  refId: number;
  title: string;
  /** Whom the errand suits: kind (1 country, 2 growing type, 3 sex), its value, and by how many per cent. */
  buff: [kind: number, value: number, percent: number][];
  optAText: string;
  optBText: string;
  optAResult: Outcome[];
  optBResult: Outcome[];
  /** Joined by ";": a heading, a spare part, then a line for each outcome. */
  optAResultText: string;
  optBResultText: string;
}

export class StageEventRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<StageEventRef>('StageEventRef');

  getStageEventRefById(refId: number) {
    return this.rows.get(refId);
  }
}
