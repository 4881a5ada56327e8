/** The tables of bargaining: stages, the scores of their grades, and the tricks with what each takes. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface BargainStageRef {
  /** The stage's number, from 1 without gaps. */
  refId: number;
  name: string;
  desc: string;
  bg2: string;
  /** Its counts stand for amounts: few, some, many, perhaps. */
  previewReward: string;
  recommendPower: number;
  /** Has to be graded S first. */
  preStageRefId: number;
  /** The player's, before the stage can be swept. */
  targetLevel: number;
  /** Tricks a run. */
  count: number;
  scoreRefId: number;
  bossEnemyGroupRefId: number;
  bossScore: number;
  bossCost: string;
  dialog: string;
}

/** The lowest and highest score of each grade, joined by "_". */
export interface BargainScoreRef {
  refId: number;
  scoreRange1: string;
  scoreRange2: string;
  scoreRange3: string;
  scoreRange4: string;
  scoreRange5: string;
}

export interface BargainTypeRandomRef {
  refId: number;
  name: string;
  /** What else it does, in a word; empty for most. */
  desc: string;
  /** Told while it is played. */
  desc2: string;
  /** The sales that it adds. */
  share: number;
  /** From 1. */
  level: number;
  buildingPath: string;
  bigIcon: string;
}

export interface BargainTypeLevelRef {
  stageRefId: number;
  level: number;
  cost: string;
}

export class BargainRefMgr {
  static get it() {
    return single(this);
  }

  private readonly stages = RefLoader.it.gainDict<BargainStageRef>('BargainStageRef');
  private readonly scores = RefLoader.it.gainDict<BargainScoreRef>('BargainScoreRef');
  private readonly tricks = RefLoader.it.gainDict<BargainTypeRandomRef>('BargainTypeRandomRef');
  private readonly levels = RefLoader.it.gainDict<BargainTypeLevelRef>('BargainTypeLevelRef', '${stageRefId}_${level}');

  getScore(refId: number) {
    return this.scores.get(refId);
  }

  getRandom(refId: number) {
    return this.tricks.get(refId);
  }

  /** What a trick of a level takes in a stage. */
  getLevel(stageRefId: number, level: number) {
    return this.levels.get(`${stageRefId}_${level}`);
  }

  getStage(refId: number) {
    return this.stages.get(refId);
  }

  getStages() {
    return [...this.stages.values()];
  }
}
