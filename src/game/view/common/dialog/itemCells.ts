/** The cells in which the shared dialogs show items. */
import { REQ } from '../../../../core/defs/classes';
import type { Node } from '../../../../engine';
import type { ItemVO } from '../../../../model/item/ItemVO';

export interface ItemCell extends Node {
  setData(item: ItemVO): void;
  showGive(shown: boolean): void;
  /** False: a tap shows the item alone, without its sources. */
  showObtainChannel: boolean;
}

export type CellName = 'ItemBox' | 'ItemBoxNew' | 'CommonRewardItemBox';

/** The class of the cells; none as long as it isn't there, and then nothing is drawn. */
export function cellClass(name: CellName): (new () => ItemCell) | null {
  return (REQ(name) as (new () => ItemCell) | undefined) ?? null;
}
