/** Rules for refits (洗炼), which give new random values to a vehicle's bonuses. Client and server both use this file. */
import { CmdVehicleRefinementAttrType } from '../../runtime/net/protocol/enums';
import type { Refinement } from './VehicleStrength';

const { OPE, ATK, HP } = CmdVehicleRefinementAttrType;
/** Highest bonus that a refit can give to one attribute, in percent. */
export const BEST_REFIT = 150;

/**
 * Returns the attributes that the vehicle gets if the player accepts the latest refit. Locked attributes keep their
 * present value.
 */
export function drawnRefits(vehicle: {
  refinementVO: readonly Refinement[];
  refinementTemporaryVO: readonly Refinement[];
}): Refinement[] {
  return vehicle.refinementTemporaryVO.map((drawn) => {
    const own = vehicle.refinementVO.find(({ attr }) => attr === drawn.attr);
    return own?.lock ? own : { attr: drawn.attr, value: drawn.value, lock: false };
  });
}

/**
 * Returns true if a refit can still improve a bonus. Bonuses that the player has locked can't change, and those with
 * the highest value can't improve.
 */
export function canImprove(refits: readonly Refinement[]) {
  return [OPE, ATK, HP].some((attr) => {
    const own = refits.find((refit) => refit.attr === attr);
    return !own || (!own.lock && own.value < BEST_REFIT);
  });
}
