/** Makes a change that affects the shops' income, then tells all screens about the old and the new income. */
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { BuildingProfit } from './BuildingProfit';

export function withIncomeFrame(change: () => void) {
  const before = BuildingProfit.total();
  change();
  tellIncome(before);
}

/** Tells all screens about the income before a change (`before`) and the income now. */
export function tellIncome(before: number) {
  EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
  EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE_TIP, [before, BuildingProfit.total()]);
}
