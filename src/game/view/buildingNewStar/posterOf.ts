/** Path of the poster for a theatre play. */
import type { BuildingStarNewStyleRef } from '../../../model/buildingStar/newStarTables';

export const posterOf = (script: BuildingStarNewStyleRef | undefined) =>
  script ? `ui/buildingNewStar/${script.scriptPoster}.png` : '';
