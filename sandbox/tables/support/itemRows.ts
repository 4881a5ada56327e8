/**
 * Makes rows for the data table of items. Items of one kind share their fields:
 * `{ ...goods, refId: 200011, name: '银钱袋', … }`.
 */
import type { ItemRef as Row } from '../../../src/core/config/ItemRefMgr';
import type { eGetWay } from '../../../src/core/defs/eGetWay';
import { eITEM_TYPE } from '../../../src/core/defs/eITEM_TYPE';

type Look = 'refId' | 'name' | 'desc' | 'icon' | 'order' | 'obtainMethod';

/** The bag doesn't show items with these values, such as coins. */
export const resource: Omit<Row, Look> = {
  type: eITEM_TYPE.other,
  star: 0,
  group: 1,
  useType: 0,
  effectType: 0,
  effectValue: '',
  effect: 0,
  functionType: 0,
  maxPile: 0,
  saleType: 0,
  price: '',
  itemComposeRefId: 0,
  funcOpenId: 0,
  redDot: 0,
};
/** Fields for items that appear in the bag. */
export const goods = { ...resource, type: eITEM_TYPE.item, group: 2, maxPile: 9999 };
export const flower = { ...goods, type: 27, group: 3 };
export const portrait = { ...resource, type: 16, group: 9 };
export const frame = { ...portrait, type: 17 };
export const bubble = { ...portrait, type: 18 };
export const title = { ...portrait, type: 19 };

/** Returns the links to screens where players get an item, for `obtainMethod`. The client recommends the first link. */
export const givenBy = (first: eGetWay, ...others: eGetWay[]) => [`${first}_1`, ...others];

/**
 * Returns the row of a plain item, whose picture is named after its id. `own` can say where players get the item, for
 * example `{ obtainMethod: givenBy(eGetWay.Bargain) }`. Tests in `sandbox/earnings/` check this.
 */
export const item = (refId: number, name: string, desc: string, order: number, own: Partial<Row> = {}): Row => ({
  ...goods,
  refId,
  name,
  desc,
  icon: String(refId),
  order,
  obtainMethod: [],
  ...own,
});
