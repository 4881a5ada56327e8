/** Data tables of bargaining (带货): stages, the scores for each grade, and sales tricks with their prices. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface BargainStageRef {
  /** Number of the stage. The first is 1, and no number is missing. */
  refId: number;
  name: string;
  desc: string;
  bg2: string;
  /** Possible rewards as an item string. The counts have a special meaning: 1 few, 2 some, 3 many, 4 perhaps. */
  previewReward: string;
  recommendPower: number;
  /** Stage in which the player needs grade S before this stage opens. */
  preStageRefId: number;
  /** Player level from which quick clears of the stage are possible. */
  targetLevel: number;
  /** How many sales tricks the player can use in an attempt. */
  count: number;
  scoreRefId: number;
  /** Talents who fight for the rich buyer. */
  bossEnemyGroupRefId: number;
  /** Score for beating the rich buyer. */
  bossScore: number;
  /** Price of the battle against the rich buyer. */
  bossCost: string;
  dialog: string;
}

/** Scores of the five grades, from C to SS. Each range is the lowest and the highest score, such as "0_1799". */
export interface BargainScoreRef {
  refId: number;
  scoreRange1: string;
  scoreRange2: string;
  scoreRange3: string;
  scoreRange4: string;
  scoreRange5: string;
}

/** Sales trick. */
export interface BargainTypeRandomRef {
  refId: number;
  name: string;
  /** Short description of the trick's additional effect. Empty for most tricks. */
  desc: string;
  /** Text that appears while the trick is used. */
  desc2: string;
  /** Score that the trick adds. */
  share: number;
  /** Level of the trick, from 1. It decides the price. */
  level: number;
  buildingPath: string;
  bigIcon: string;
}

/** Price of the sales tricks of one level, in one stage. */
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

  /** Returns the price of sales tricks of a level in a stage. */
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
