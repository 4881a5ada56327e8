/** Data table of events in the story, such as decisions of the player, and missions for talents (staff members). */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

/**
 * Item that the player gets for a decision. The screen with the two options shows the number `shown`, but the player
 * gets `count`.
 */
export type Outcome = [itemRefId: number, count: number, shown: number];

export interface StageEventRef {
  refId: number;
  title: string;
  /**
   * Traits of talents (staff members) that help in the mission: kind of trait (1 country, 2 growth type, 3 sex), its
   * value, and how much power it adds in per cent.
   */
  buff: [kind: number, value: number, percent: number][];
  optAText: string;
  optBText: string;
  optAResult: Outcome[];
  optBResult: Outcome[];
  /** Texts with ";" between them: a heading, an unused text, then one text for each possible result. */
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
