/** Shows how many items the player got or spent, as numbers that fly to the item counters on the screen. */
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
  /** Called with the item id when the animation ends. */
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

/** If several numbers fly across the screen, each starts this many milliseconds after the previous one. */
const BATCH_GAP = 500;

/**
 * Tells all screens which item amounts have changed. A screen with a counter for such an item can then show the change
 * as a number that flies to the counter.
 */
export function showItemCountFlyEffectByItemVO(
  items: readonly { itemRefId: number; count: Long }[] | null | undefined,
) {
  if (!items) return;
  const changes = items.map(({ itemRefId, count }) => new ItemCountChangedVO(itemRefId, count));
  EventCenter.eventAll(NotifyName.ITEM_COUNT_CHANGED, [changes]);
}

/** Shows a change in an item's amount as a number that flies from the middle of the screen to the target. */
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

/** Shows a change in an item's amount as a number that flies straight from `start` to `target`. Ignores `_delay`. */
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
 * Shows changes in the amounts of several items as numbers that fly one after another. `findTarget` returns the target
 * for an item id, or null to skip the item. `complete` is called when the first number arrives.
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

/**
 * Creates the node with the flying number. Returns undefined if its class hasn't loaded yet; then no number is shown.
 */
function newItem() {
  return INS<FlyItem>('ItemCountChangedFlyItem');
}
