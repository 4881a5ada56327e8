/** What outfit contests wish for. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';
import type { ByStyle } from './styleFields';

/** Ids are joined by commas. */
export interface ClothingStageRef extends ByStyle<'styleEffectRatio'> {
  refId: number;
  suggestStyleRefIds: string;
  suggestLabelRefIds: string;
  suggestClothingRefIds: string;
  /** What a fitting label multiplies the score by, in ten-thousandths. */
  matchStageLabelEffect: number;
  /** What each grade takes: entries joined by "#", each beginning with its score and "_". */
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

  /** Stages that an activity brings along. */
  setBuildingStarStage(rows: readonly ClothingStageRef[]) {
    for (const row of rows) this.rows.set(row.refId, row);
  }
}
