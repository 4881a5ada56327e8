/** Data table of outfit contests: which clothes score well, and which scores give stars. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';
import type { ByStyle } from './styleFields';

/**
 * One outfit contest. `styleEffectRatio1` to `styleEffectRatio12` say how much each style counts for the score, in
 * ten-thousandths. Fields such as `suggestStyleRefIds` contain ids joined by commas.
 */
export interface ClothingStageRef extends ByStyle<'styleEffectRatio'> {
  refId: number;
  suggestStyleRefIds: string;
  suggestLabelRefIds: string;
  suggestClothingRefIds: string;
  /** Factor for the score of garments with a label from `suggestLabelRefIds`, in ten-thousandths. */
  matchStageLabelEffect: number;
  /** Lowest scores for one, two and three stars, such as "700_1#1250_2#2000_3". */
  targetScoreRanges: string;
}

export class ClothingStageRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ClothingStageRef>('ClothingStageRef');

  getClothingStageRefById(refId: number) {
    return this.rows.get(refId);
  }

  /**
   * Adds the outfit contests of the star tower, a timed activity. The server sends these contests with the activity,
   * not in the data table.
   */
  setBuildingStarStage(rows: readonly ClothingStageRef[]) {
    for (const row of rows) this.rows.set(row.refId, row);
  }
}
