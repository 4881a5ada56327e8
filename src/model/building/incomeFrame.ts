/** Runs a function that changes the income of the player's shops, then tells all screens the old and the new income. */
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { BuildingProfit } from './BuildingProfit';

export function withIncomeFrame(change: () => void) {
  const before = BuildingProfit.total();
  change();
  tellIncome(before);
}

/** Tells all screens that the income has changed. `before` is the income before the change. */
export function tellIncome(before: number) {
  EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
  EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE_TIP, [before, BuildingProfit.total()]);
}
