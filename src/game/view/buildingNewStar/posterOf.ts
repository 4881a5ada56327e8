/** Returns the path of a theatre play's poster. */
import type { BuildingStarNewStyleRef } from '../../../model/buildingStar/newStarTables';

export const posterOf = (script: BuildingStarNewStyleRef | undefined) =>
  script ? `ui/buildingNewStar/${script.scriptPoster}.png` : '';
