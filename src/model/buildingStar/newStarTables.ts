/** The tables that the auditions' activity brings: the plays that are cast, and how they go. */
import type { ClothingStageRef } from '../../core/config/ClothingStageRefMgr';
import type { Wishes } from '../dress/judge';

/** A script, and what its auditions wish for. Lists are joined by commas. */
export interface BuildingStarNewStyleRef extends Wishes {
  refId: number;
  scriptName: string;
  /** A picture below "ui/buildingNewStar/". */
  scriptPoster: string;
  suggestClothingRefIds: string;
  /** The personalities that partners should have. */
  partnerLables: string;
}

/** One stage of a play, as the player of a role goes through it. */
export interface BuildingStarNewPlayRef {
  /** The script. */
  refId: number;
  /** The role. */
  difficulty: number;
  stageId: number;
  stageTitle: string;
  stageDesc: string;
  /** Whose wishes its look is judged by; 0 or less where nobody dresses up. */
  clothingStageRefId: number;
  /** Its dialogue. */
  plotId: number;
}

/** What a choice may bring to the stage in which it is made. */
export interface BuildingStarNewPlayBuffRef {
  refId: number;
  /** With a place for the effect. */
  desc: string;
  /** In percent. */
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
