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
  /** When the last screen closed: since then, another button may be under the finger. */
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
  // A button may ignore a second tap while it is busy. Its next tap may still pay in the same way as the first.
  if (!current.paid.size && isSecond(current, last) && last.target === current.target) current.paid = paidWith(last);
  taps.last = current;
});

const isSecond = (tap: Pick<Tap, 'x' | 'y' | 'time'>, last: Tap | null): last is Tap =>
  !!last && tap.time - last.time < HASTE && Math.hypot(tap.x - last.x, tap.y - last.y) <= NEAR;

const paidWith = (tap: Tap): Set<string> => (tap.time > single(Taps).closedAt ? tap.paid : new Set());

/** Returns the first half of a double tap if the player now presses for the second half, otherwise null. */
export function firstHalfOf(press: PointerEvent) {
  const { x, y } = stagePoint(press);
  const { last } = single(Taps);
  return isSecond({ x, y, time: clock.now() }, last) ? last : null;
}

/** Must run when a screen closes, because the next tap can meet a button below that screen. */
export function forgetPaid() {
  single(Taps).closedAt = clock.now();
}

/**
 * Returns false if this tap is the second half of a double tap, and the first half paid in another way or not at all.
 * Call it before each payment, with the ways to pay: see `Tap.paid`. If the first half can put another
 * thing in the same place, pass that thing's id as well.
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
