/** Rules for vehicle refits that the client and the game server share. */
import { CmdVehicleRefinementAttrType } from '../../runtime/net/protocol/enums';
import type { Refinement } from './VehicleStrength';

const { OPE, ATK, HP } = CmdVehicleRefinementAttrType;
/** Highest result of a refit, in percent. */
export const BEST_REFIT = 150;

/** The drawn results that the player can keep. Attributes that were locked after the draw have their present value. */
export function drawnRefits(vehicle: {
  refinementVO: readonly Refinement[];
  refinementTemporaryVO: readonly Refinement[];
}): Refinement[] {
  return vehicle.refinementTemporaryVO.map((drawn) => {
    const own = vehicle.refinementVO.find(({ attr }) => attr === drawn.attr);
    return own?.lock ? own : { ...drawn, lock: false };
  });
}

/** Returns true if a draw can still improve an attribute: one that isn't locked and hasn't the best result. */
export function canImprove(refits: readonly Refinement[]) {
  return [OPE, ATK, HP].some((attr) => {
    const own = refits.find((refit) => refit.attr === attr);
    return !own || (!own.lock && own.value < BEST_REFIT);
  });
}
