/**
 * Prevents accidental purchases by double taps. The first tap may put a price under the finger, for example after a
 * free draw; the second tap must not pay it.
 */
import { clock, NodeEvent, type PointerEvent, stage, stagePoint } from '../../engine';
import { single } from '../../framework/single';

/** Milliseconds within which two taps are a double tap. Nobody can read a new price in that time. */
const HASTE = 350;
/** Distance in layout pixels within which two taps are a double tap. */
const NEAR = 40;

interface Tap {
  x: number;
  y: number;
  time: number;
  target: unknown;
  /** Ways in which this tap has paid: item ids, "money" for real money, or "question" for a dialog that asks first. */
  paid: Set<string>;
  /** True if `meansToPay` has refused a payment by this tap. */
  isRefused: boolean;
}

class Taps {
  /** The tap that is being handled now. */
  current: Tap | null = null;
  /** The tap before `current`. Refused taps are left out. */
  last: Tap | null = null;
}

stage.hooks.on('tapping', Taps, (event: PointerEvent) => {
  const { x, y } = stagePoint(event);
  single(Taps).current = { x, y, time: clock.now(), target: event.target, paid: new Set(), isRefused: false };
});
stage.hooks.on(NodeEvent.Tap, Taps, () => {
  const taps = single(Taps);
  const { current, last } = taps;
  taps.current = null;
  if (!current || current.isRefused) return;
  // A button may ignore a second tap while it is busy. Its next tap may still pay in the same way as the first.
  if (!current.paid.size && isSecond(current, last) && last.target === current.target) current.paid = last.paid;
  taps.last = current;
});

const isSecond = (tap: Tap, last: Tap | null): last is Tap =>
  !!last && tap.time - last.time < HASTE && Math.hypot(tap.x - last.x, tap.y - last.y) <= NEAR;

/**
 * Returns false if this tap is the second half of a double tap, and the first half paid in another way or not at all.
 * Call it before each payment, with the ways to pay: see `Tap.paid`. Items of the item shop use their own id.
 */
export function meansToPay(...by: (number | 'money' | 'question')[]) {
  const means = by.join();
  const { current, last } = single(Taps);
  if (!current) return true;
  if (isSecond(current, last) && !last.paid.has(means)) {
    current.isRefused = true;
    return false;
  }
  current.paid.add(means);
  return true;
}
