/** The steps of the story's levels: what they cost and what waits at their ends. Ten chapters share a file, loaded when the player comes to one of them. */
import { RefFiles } from '../../../core/config/RefFiles';
import type { MainlineEventType } from '../../../core/defs/MainlineEventType';
import { single } from '../../../framework/single';
import { chapterGroup } from './chapterGroup';
import { powerBounds, prices } from './stepPrice';

export interface StepRow {
  /** The step's own id. */
  stageRefId: number;
  powerRequire: number;
  /** In coins. */
  forwardCost: number;
  lastEventType: MainlineEventType;
  /** The enemies of a boss step. */
  enemy: string;
}

export interface StepRef extends StepRow {
  /** From which power on each of the bands 1 to 4 begins. */
  powerList: number[];
  /** The price in the bands 0 to 4. */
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
