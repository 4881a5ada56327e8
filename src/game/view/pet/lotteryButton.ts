/** Shows on a button how many tickets or diamonds it costs to hatch pets. */
import { MathUtil } from '../../../core/util/MathUtil';
import type { Image, Label } from '../../../engine';
import type { LotteryCost } from '../../../model/lottery/drawPrice';
import { PathUtil } from '../../../runtime/assets/PathUtil';

export function showDrawCost(icon: Image, label: Label, { ticket, item }: LotteryCost, mostTickets: number) {
  const { id, count } = ticket.count ? ticket : item;
  icon.skin = id ? PathUtil.getItem(id) : '';
  label.text = MathUtil.brief(ticket.count ? Math.min(count, mostTickets) : count);
}
