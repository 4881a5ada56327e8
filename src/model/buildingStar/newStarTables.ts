/**
 * Data tables of the theatre plays in which players act in the star tower: the plays, their stages, and bonuses on the
 * score.
 */
import type { ClothingStageRef } from '../../core/config/ClothingStageRefMgr';
import type { Wishes } from '../dress/judge';

/** Theatre play, and the clothes and partners that score best in its auditions. Lists are joined by ",". */
export interface BuildingStarNewStyleRef extends Wishes {
  refId: number;
  scriptName: string;
  /** Picture in the folder "ui/buildingNewStar/". */
  scriptPoster: string;
  suggestClothingRefIds: string;
  /** Character traits that partners should have. */
  partnerLables: string;
}

/** Stage of a theatre play for one of the roles. */
export interface BuildingStarNewPlayRef {
  /** Id of the theatre play. */
  refId: number;
  /** Id of the theatre role that the player plays in this stage. */
  difficulty: number;
  stageId: number;
  stageTitle: string;
  stageDesc: string;
  /** Id of the stage's outfit contest, 0 or less if it has none. */
  clothingStageRefId: number;
  /** Id of the stage's dialogue. */
  plotId: number;
}

/** Bonus on a stage's score that players get for some choices in its dialogue. */
export interface BuildingStarNewPlayBuffRef {
  refId: number;
  /** Text with a placeholder for the effect. */
  desc: string;
  /** Percentage that is added to the stage's score. */
  effect: number;
}

declare global {
  interface ActivityTables {
    buildingStarNewStyleRef: BuildingStarNewStyleRef;
    buildingStarNewPlayRef: BuildingStarNewPlayRef;
    buildingStarNewPlayBuffRef: BuildingStarNewPlayBuffRef;
    buildingStarNewClothingStageRef: ClothingStageRef;
  }
}
