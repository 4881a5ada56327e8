/** The picture of a play. */
import type { BuildingStarNewStyleRef } from '../../../model/buildingStar/newStarTables';

export const posterOf = (script: BuildingStarNewStyleRef | undefined) =>
  script ? `ui/buildingNewStar/${script.scriptPoster}.png` : '';
