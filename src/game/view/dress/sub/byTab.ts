/** Groups garments, or shop offers of garments, by the tabs of the wardrobe. */
import { DressProxy } from '../../../../model/dress/DressProxy';

/** Returns the ID of the tab that contains a garment type, or 0 if there is none. */
export const tabOf = (typeRefId: number) => DressProxy.re.getTypeBySubType(typeRefId)?.refId ?? 0;

export type ByTab<Row> = ReadonlyMap<number, readonly Row[]>;

export function byTab<Row extends { typeRefId: number }>(rows: readonly Row[]): ByTab<Row> {
  const tabs = new Map<number, Row[]>();
  for (const row of rows) {
    const tab = tabOf(row.typeRefId);
    const own = tabs.get(tab);
    if (own) own.push(row);
    else tabs.set(tab, [row]);
  }
  return tabs;
}
