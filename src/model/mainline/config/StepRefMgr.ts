/**
 * Data table of the steps in the story's stages: their prices, and the story event at the end of each.
 * Ten chapters share a file, which is loaded when the player reaches one of them.
 */
import { RefFiles } from '../../../core/config/RefFiles';
import type { MainlineEventType } from '../../../core/defs/MainlineEventType';
import { single } from '../../../framework/single';
import { chapterGroup } from './chapterGroup';
import { powerBounds, prices } from './stepPrice';

export interface StepRow {
  /** Id of the step. Despite its name, this isn't the id of a stage. */
  stageRefId: number;
  /**
   * If the player's talents (staff members) have this much power, the step costs `forwardCost`. More power makes it
   * cheaper.
   */
  powerRequire: number;
  /** Normal price of the step in coins. */
  forwardCost: number;
  lastEventType: MainlineEventType;
  /** Id of the group of opponents in the boss battle at the end of the step. Empty if the step has no boss battle. */
  enemy: string;
}

export interface StepRef extends StepRow {
  /** Total power that the player needs for the second, third, fourth and fifth price in `costList`. */
  powerList: number[];
  /** Prices of the step, from the highest for weak players to the lowest for strong players. */
  costList: number[];
}

export class StepRefMgr {
  static get it() {
    return single(this);
  }

  private readonly steps = new Map<string, StepRef>();
  private readonly files = new RefFiles<StepRow>((rows) => {
    for (const row of rows) {
      const bands = { powerList: powerBounds(row.powerRequire), costList: prices(row.forwardCost) };
      this.steps.set(String(row.stageRefId), { ...row, ...bands });
    }
  });

  geStepRefsByRefId(stepId: number | string) {
    return this.steps.get(String(stepId));
  }

  loadStepRef(chapterId: number) {
    return this.files.load(`StepRef_${chapterGroup(chapterId)}`);
  }
}
