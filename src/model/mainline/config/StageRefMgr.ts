/** Data table of the story's stages. */
import { RefLoader } from '../../../core/config/RefLoader';
import type { MainlineLevelType } from '../../../core/defs/MainlineLevelType';
import { single } from '../../../framework/single';
import { StepRefMgr } from './StepRefMgr';
import { stepIdsOf } from './stepIds';

export interface StageRef {
  /** 100 × chapter + number of the stage in its chapter, so later stages have higher ids. */
  stageRefId: number;
  chapterRefId: number;
  /** Number of the stage in its chapter, from 1. */
  levelId: number;
  name: string;
  /** 0 for the last stage of the story. */
  nextStageRefId: number;
  type: MainlineLevelType;
  /** Ids of the steps in walking order, with "#" between them. */
  stepIds: string;
  /** Id of the story scene before the stage, 0 if there is none. */
  enterScriptId: number;
  /** Id of the story scene after the stage, 0 if there is none. */
  passScriptId: number;
  /** Reward for passing the stage, as an item string: "1_100002_50" means 50 diamonds. */
  passReward: string;
  /** Reward in the box that players can open after the stage, as an item string: "1_100002_50" means 50 diamonds. */
  boxReward: string;
  /** Power with which a talent (staff member) is sure to succeed in the stage's missions. */
  powerRequire: number;
  /** Id of the route through the town, in `StagePathRef`. */
  pathId: number;
  /** Id of the outfit contest, 0 if the stage has none. */
  clothingStageRefId: number;
  /** Picture of a person, shown in the list of stages. */
  levelIcon: string;
  /** Description of the stage, shown in the list of stages. */
  levelDesc: string;
}

export class StageRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<StageRef>('StageRef', '${stageRefId}');
  private readonly all = this.rows.values();

  /** Number of the last chapter, plus one. */
  readonly maxChapter = 1 + Math.max(0, ...this.all.map(({ chapterRefId }) => chapterRefId));

  getStageRefById(stageRefId: number) {
    return this.rows.get(stageRefId);
  }

  getAllRefs() {
    return this.all;
  }

  /** Returns the stage that leads to the given one. */
  getStageRefByNextId(stageRefId: number) {
    return this.all.find(({ nextStageRefId }) => nextStageRefId === stageRefId);
  }

  /** Returns a step of a stage by its number, from 1. Undefined until the steps of the chapter are loaded. */
  getStepRefById(stageRefId: number, n: number) {
    const stage = this.getStageRefById(stageRefId);
    const stepId = stage && stepIdsOf(stage)[n - 1];
    return stepId ? StepRefMgr.it.geStepRefsByRefId(stepId) : undefined;
  }
}
