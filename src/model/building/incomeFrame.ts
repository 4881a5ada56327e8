/** Tells everybody how the income moved with a change of what earns it. */
import { NotifyName } from '../../core/defs/NotifyName';
import { EventCenter } from '../../framework/EventCenter';
import { BuildingProfit } from './BuildingProfit';

export function withIncomeFrame(change: () => void) {
  const before = BuildingProfit.total();
  change();
  tellIncome(before);
}

/** `before` was read ahead of the change. */
export function tellIncome(before: number) {
  EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE);
  EventCenter.eventAll(NotifyName.FIGHT_ATTR_CHANGE_TIP, [before, BuildingProfit.total()]);
}
