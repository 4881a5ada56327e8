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
   * What this tap has paid with or bought: "money" for real money, or the id of an item or offer. "question" means that
   * the tap hasn't paid yet, but has opened a dialog that asks first.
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
  // In a series of quick taps, each tap may only repeat the payment of the previous one. If a busy button has ignored
  // this tap, copy the previous tap's payment to it, so that the next tap may pay, too.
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
 * button that the closed screen had covered.
 */
export function forgetPaid() {
  single(Taps).closedAt = clock.now();
}

/**
 * Call this before each payment. Returns false for the second tap of a double tap, unless the first tap made the same
 * payment. `by` identifies the payment, for example by the id of the offer or of the item to pay with.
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
