/** What the rows of a kind of item have in common: `{ ...goods, refId: 200011, name: '银钱袋', … }`. */
import type { ItemRef as Row } from '../../../src/core/config/ItemRefMgr';
import { eITEM_TYPE } from '../../../src/core/defs/eITEM_TYPE';

type Look = 'refId' | 'name' | 'desc' | 'icon' | 'order' | 'obtainMethod';

/** Counted, but no thing in the bag. */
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
export const goods = { ...resource, type: eITEM_TYPE.item, group: 2, maxPile: 9999 };
export const flower = { ...goods, type: 27, group: 3 };
export const portrait = { ...resource, type: 16, group: 9 };
export const frame = { ...portrait, type: 17 };
export const bubble = { ...portrait, type: 18 };
export const title = { ...portrait, type: 19 };

// Sources are rows of the jump table; "_1" recommends one.
export const fromShops = ['2_1', 3];
export const fromRecharge = [114];
export const fromStory = ['3_1', 32];
export const fromTasks = ['32_1', 16];

/** A plain item in one line; its picture goes by its name. */
export const item = (refId: number, name: string, desc: string, order: number, own: Partial<Row> = {}): Row => ({
  ...goods,
  refId,
  name,
  desc,
  icon: String(refId),
  order,
  obtainMethod: fromTasks,
  ...own,
});
