/** Shows how many items the player got or spent, as numbers that fly to the counters on the screen. */
import { type Callback, Handler, runCallback } from '../../engine';
import { EventCenter } from '../../framework/EventCenter';
import { INS } from '../defs/classes';
import { NotifyName } from '../defs/NotifyName';
import { ItemCountChangedVO } from './ItemCountChangedVO';
import type { Long } from './longToNumber';
import type { Point } from './MathUtil';

declare global {
  interface NewsBodies {
    [NotifyName.ITEM_COUNT_CHANGED]: [ItemCountChangedVO[]];
  }
}

/** The parts of the class `ItemCountChangedFlyItem` that this file uses. */
interface FlyItem {
  /** Called with the item id when the flight ends. */
  complete: Callback | null;
  fly(itemId: number, value: number, target: Point, delay: number, glow: boolean): void;
  flyDirectly(
    itemId: number,
    value: number,
    start: Point,
    target: Point,
    container: undefined,
    delay: number,
    glow: boolean,
  ): void;
}

/** Milliseconds between the flights of two items. */
const BATCH_GAP = 500;

/** Tells all screens which items have changed. Screens with a counter for an item then let its amount fly there. */
export function showItemCountFlyEffectByItemVO(
  items: readonly { itemRefId: number; count: Long }[] | null | undefined,
) {
  if (!items) return;
  const changes = items.map(({ itemRefId, count }) => new ItemCountChangedVO(itemRefId, count));
  EventCenter.eventAll(NotifyName.ITEM_COUNT_CHANGED, [changes]);
}

/** Lets an amount fly from the middle of the screen to the target. */
export function showItemCountFlyEffect(
  itemId: number,
  value: number,
  target: Point,
  delay = 0,
  complete: Callback | null = null,
  glow = false,
) {
  const item = newItem();
  if (!item) return;
  item.complete = complete;
  item.fly(itemId, value, target, delay, glow);
}

/** Lets an amount fly from `start` straight to the target, without a delay. */
export function customItemCountFlyEffect(
  itemId: number,
  value: number,
  start: Point,
  target: Point,
  _delay = 0,
  glow = false,
) {
  newItem()?.flyDirectly(itemId, value, start, target, undefined, 0, glow);
}

/**
 * Lets amounts fly one after another. `findTarget` returns the target for an item id, or null to skip the item.
 * `complete` is called when the first amount arrives.
 */
export function showBatchItemCountFlyEffect(
  changes: readonly { itemId: number; value: number }[],
  findTarget: Callback,
  withLosses = false,
  complete: Callback | null = null,
  glow = false,
) {
  let count = 0;
  let arrived = false;
  const arrive = (itemId: number) => {
    if (arrived) return;
    arrived = true;
    runCallback(complete, itemId);
    if (complete instanceof Handler) complete.release();
  };
  for (const { itemId, value } of changes) {
    const target = runCallback(findTarget, itemId) as Point | null | undefined;
    if (!target || !(withLosses || value > 0)) continue;
    showItemCountFlyEffect(itemId, value, target, BATCH_GAP * ++count, arrive, glow);
  }
  if (findTarget instanceof Handler) findTarget.release();
}

/** Returns undefined if the class hasn't loaded yet. Nothing flies then. */
function newItem() {
  return INS<FlyItem>('ItemCountChangedFlyItem');
}
