/**
 * Data tables of the theatre plays that players perform in the star tower: the plays, their acts, and bonuses on the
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

/** Act of a theatre play for one role. Each role has its own version of the act. */
export interface BuildingStarNewPlayRef {
  /** Id of the theatre play. */
  refId: number;
  /** Id of the role that the player has in this act. The server calls it `difficulty`. */
  difficulty: number;
  stageId: number;
  stageTitle: string;
  stageDesc: string;
  /** Id of the act's outfit contest, 0 or less if it has none. */
  clothingStageRefId: number;
  /** Id of the act's dialogue. */
  plotId: number;
}

/** Bonus on the score of an act. Players get it for some of their answers in the act's dialogue. */
export interface BuildingStarNewPlayBuffRef {
  refId: number;
  /** Text with a placeholder for the effect. */
  desc: string;
  /** Percentage that is added to the act's score. */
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
