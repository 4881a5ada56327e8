/** Fills a list with the slots of a custom pack: items that the player has chosen, and empty slots for the others. */
import type { List } from '../../../../engine';
import type { Choice } from '../../../../model/selectShop/selectShopTables';
import { SlotItem } from './SlotItem';

const PER_LINE = 3;
/** Height of one line of slots, in layout pixels. */
export const LINE = 110;

export const linesOf = (slots: readonly Choice[], perLine = PER_LINE) => Math.max(1, Math.ceil(slots.length / perLine));

export function showSlots(list: List, slots: readonly Choice[]) {
  list.repeatX = PER_LINE;
  list.itemRender = SlotItem;
  list.renderHandler = (cell: SlotItem, index: number) => cell.setChoice(slots[index]);
  list.array = slots.map((slot) => ({ slot }));
}
