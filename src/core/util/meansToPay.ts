/**
 * Prevents accidental purchases by double taps. After the first tap, for example on a free draw, the same button may
 * show a price. The second tap must not pay this price.
 */
import { clock, NodeEvent, type PointerEvent, stage, stagePoint } from '../../engine';
import { single } from '../../framework/single';

/**
 * Two taps within this many milliseconds are a double tap. In that time, players can't read a price that appears after
 * the first tap, so the second tap mustn't pay this price.
 */
const HASTE = 350;
/** Distance in layout pixels within which two taps are a double tap. */
const NEAR = 40;

interface Tap {
  x: number;
  y: number;
  time: number;
  target: unknown;
  /**
   * Names of the payments that this tap has made: the id of an item or offer, "money" for real money, or "question" if
   * the tap only opened a dialog that asks before the payment.
   */
  paid: Set<string>;
  /** True if `meansToPay` has refused a payment by this tap. */
  isRefused: boolean;
}

class Taps {
  /** The tap that is being handled now. */
  current: Tap | null = null;
  /** The tap before `current`. Skips taps whose payment was refused. */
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
  // A busy button may ignore the second of three quick taps. Treat that tap as if it had paid like the first one, so
  // that the third tap may repeat the payment.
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

/**
 * Call this when a screen closes. It keeps the second tap of a double tap from paying, because that tap may hit a
 * button that was hidden below the screen.
 */
export function forgetPaid() {
  single(Taps).closedAt = clock.now();
}

/**
 * Call this before each payment. Returns false if the tap mustn't pay: the second tap of a double tap may only repeat
 * the payment of the first. `by` is what the player pays with, and the offer's id if a tap can change the offer.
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
