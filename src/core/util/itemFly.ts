/** Flies the amounts by which items changed to where they are counted. */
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

/** The flying widget, as far as it is used here. */
interface FlyItem {
  /** Runs with the item id when the widget goes. */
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

/** Between two items of a batch. */
const BATCH_GAP = 500;

/** Tells the screens what came in, so that those with a counter for it fly it there. */
export function showItemCountFlyEffectByItemVO(
  items: readonly { itemRefId: number; count: Long }[] | null | undefined,
) {
  if (!items) return;
  const changes = items.map(({ itemRefId, count }) => new ItemCountChangedVO(itemRefId, count));
  EventCenter.eventAll(NotifyName.ITEM_COUNT_CHANGED, [changes]);
}

/** From the middle of the screen to a target. */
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

/** From a start straight to a target, at once. */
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

/** One after another, each to the point that the finder gives for its item; the first to arrive runs the end handler. */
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

/** Nothing flies before the widget's class is there. */
function newItem() {
  return INS<FlyItem>('ItemCountChangedFlyItem');
}
