/**
 * Data tables of bargaining (带货), where players pay for sales tricks to sell products. They contain the stages, the
 * scores for each grade, and the sales tricks with their prices.
 */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface BargainStageRef {
  /** Number of the stage. Stages are numbered from 1 without gaps. */
  refId: number;
  name: string;
  desc: string;
  bg2: string;
  /**
   * Possible rewards, as item strings such as "1_100002_4". The last number isn't an amount: 1 means few, 2 some, 3
   * many, and 4 "only with luck".
   */
  previewReward: string;
  recommendPower: number;
  /** Stage that the player must pass with grade S or better to unlock this one. 0 for the first stage. */
  preStageRefId: number;
  /** Player level from which players can get the stage's rewards again without playing it. */
  targetLevel: number;
  /** How many sales tricks the player can use each time they play the stage. */
  count: number;
  scoreRefId: number;
  /** Id of the group of enemies in the stage's boss battle. The first enemy is the boss. */
  bossEnemyGroupRefId: number;
  /** Score for beating the boss. */
  bossScore: number;
  /** Price of the battle against the boss, as an item string such as "1_100001_240" for 240 coins. */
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

/** Sales trick that players can use to sell products in bargaining. */
export interface BargainTypeRandomRef {
  refId: number;
  name: string;
  /** Short description of the sales trick's additional effect. Empty for most tricks. */
  desc: string;
  /** Text that appears while the sales trick is used. */
  desc2: string;
  /** Score that the sales trick adds. */
  share: number;
  /** Level of the sales trick, from 1. It decides the price. */
  level: number;
  buildingPath: string;
  bigIcon: string;
}

/** Price of a sales trick, which depends on the stage and on the trick's level. */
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

  /** Returns the price of a sales trick, which depends on the stage and on the trick's level. */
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
