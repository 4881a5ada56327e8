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
  /**
   * What this tap has paid with: ids of items or offers, "money" for real money, or "question" for a dialog that asks
   * the player first.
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
  // A busy button may ignore the second of several quick taps. That tap takes over the first tap's means of payment, so
  // that the third tap may pay with them, too.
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
 * Forgets what earlier taps have paid with. Must be called when a screen closes: the second tap of a double tap can
 * then hit a button that was hidden below that screen, and mustn't pay.
 */
export function forgetPaid() {
  single(Taps).closedAt = clock.now();
}

/**
 * Returns false if a payment may be an accident: this tap is the second one of a double tap, and the first one didn't
 * pay with the same means. Call it before each payment with the means of payment (see `Tap.paid`). If a tap can replace
 * the offer with another one, also pass the offer's id.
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
