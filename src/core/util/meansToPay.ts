/** Keeps the second half of a double tap from paying, where the first has put another price under the finger: after a free draw, a claim, a lesson. */
import { clock, NodeEvent, type PointerEvent, stage, stagePoint } from '../../engine';
import { single } from '../../framework/single';

/** Sooner than this nobody has read what stands there now. */
const HASTE = 350;
const NEAR = 40;

interface Tap {
  x: number;
  y: number;
  time: number;
  target: unknown;
  /** What it paid with. */
  paid: Set<string>;
  isRefused: boolean;
}

class Taps {
  /** While its listeners run. */
  current: Tap | null = null;
  /** The one before, but for those that were refused. */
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
  // A button that is still busy with the last tap goes on standing for the same price.
  if (!current.paid.size && isSecond(current, last) && last.target === current.target) current.paid = last.paid;
  taps.last = current;
});

const isSecond = (tap: Tap, last: Tap | null): last is Tap =>
  !!last && tap.time - last.time < HASTE && Math.hypot(tap.x - last.x, tap.y - last.y) <= NEAR;

/**
 * With items, by their ids, with real money, or after a question; a shop says for which of its goods. Whoever taps fast to
 * buy again and again does; what no tap asks for passes, too.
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
