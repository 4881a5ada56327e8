/**
 * Prevents accidental purchases by double taps. After the first tap, for example on a free draw, the same button may
 * show a price. The second tap must not pay this price.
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
  /** Means by which this tap has paid: item ids, "money" for real money, or "question" for a dialog that asks first. */
  paid: Set<string>;
  /** True if `meansToPay` has refused a payment by this tap. */
  isRefused: boolean;
}

class Taps {
  /** The tap that is being handled now. */
  current: Tap | null = null;
  /** The tap before `current`. Refused taps are left out. */
  last: Tap | null = null;
  /** Time at which a screen last closed. Since then, another button may be under the finger. */
  closedAt = Number.NEGATIVE_INFINITY;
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
  // A busy button may ignore the second of several quick taps. The third may still pay by the same means as the first.
  if (!current.paid.size && isSecond(current, last) && last.target === current.target) current.paid = paidWith(last);
  taps.last = current;
});

const isSecond = (tap: Pick<Tap, 'x' | 'y' | 'time'>, last: Tap | null): last is Tap =>
  !!last && tap.time - last.time < HASTE && Math.hypot(tap.x - last.x, tap.y - last.y) <= NEAR;

const paidWith = (tap: Tap): Set<string> => (tap.time > single(Taps).closedAt ? tap.paid : new Set());

/** Returns the first tap of a double tap if this press begins the second one, otherwise null. */
export function firstHalfOf(press: PointerEvent) {
  const { x, y } = stagePoint(press);
  const { last } = single(Taps);
  return isSecond({ x, y, time: clock.now() }, last) ? last : null;
}

/** Must be called when a screen closes, because the next tap can hit a button that was hidden below that screen. */
export function forgetPaid() {
  single(Taps).closedAt = clock.now();
}

/**
 * Returns false if this tap is the second half of a double tap, and the first half paid by other means or not at all.
 * Call it before each payment with the means of payment (see `Tap.paid`). If a tap can replace the offer with another
 * one, add the offer's id.
 */
export function meansToPay(...by: (number | 'money' | 'question' | `${number}*${number}`)[]) {
  const means = by.join();
  const { current, last } = single(Taps);
  if (!current) return true;
  if (isSecond(current, last) && !paidWith(last).has(means)) {
    current.isRefused = true;
    return false;
  }
  current.paid.add(means);
  return true;
}
