/** The levels of the story. */
import { RefLoader } from '../../../core/config/RefLoader';
import type { MainlineLevelType } from '../../../core/defs/MainlineLevelType';
import { single } from '../../../framework/single';
import { StepRefMgr } from './StepRefMgr';
import { stepIdsOf } from './stepIds';

export interface StageRef {
  /** 100 × chapter + level: ids rise along the story. */
  stageRefId: number;
  chapterRefId: number;
  /** From 1 in each chapter. */
  levelId: number;
  name: string;
  /** 0 after the last. */
  nextStageRefId: number;
  type: MainlineLevelType;
  /** The steps in walking order, joined by "#". */
  stepIds: string;
  /** Dialogues before the level and after it, 0 for none. */
  enterScriptId: number;
  passScriptId: number;
  /** As item strings: what passing gives at once, and what waits in the level's box. */
  passReward: string;
  boxReward: string;
  powerRequire: number;
  /** The way through the town, a row of `StagePathRef`. */
  pathId: number;
  /** The contest of a level of clothes. */
  clothingStageRefId: number;
  /** Whose head stands on the level's card, and what it tells. */
  levelIcon: string;
  levelDesc: string;
}

export class StageRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<StageRef>('StageRef', '${stageRefId}');
  private readonly all = this.rows.values();

  /** The first chapter for which there are no files of steps and dialogues. */
  readonly maxChapter = 1 + Math.max(0, ...this.all.map(({ chapterRefId }) => chapterRefId));

  getStageRefById(stageRefId: number) {
    return this.rows.get(stageRefId);
  }

  getAllRefs() {
    return this.all;
  }

  /** The level before. */
  getStageRefByNextId(stageRefId: number) {
    return this.all.find(({ nextStageRefId }) => nextStageRefId === stageRefId);
  }

  /** A level's n-th step, counted from 1; none before its chapter's steps are loaded. */
  getStepRefById(stageRefId: number, n: number) {
    const stage = this.getStageRefById(stageRefId);
    const stepId = stage && stepIdsOf(stage)[n - 1];
    return stepId ? StepRefMgr.it.geStepRefsByRefId(stepId) : undefined;
  }
}
