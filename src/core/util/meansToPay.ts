/** Keeps the second half of a double tap from paying, where the first has put a price under the finger: a free draw, a claim. */
import { clock, NodeEvent, type PointerEvent, stage, stagePoint } from '../../engine';
import { single } from '../../framework/single';

/** Sooner than this nobody has read what stands there now. */
const HASTE = 350;
const NEAR = 40;

interface Tap {
  x: number;
  y: number;
  time: number;
  /** Something asked whether it means to pay. */
  isAsked: boolean;
}

class Taps {
  /** While its listeners run. */
  current: Tap | null = null;
  /** The last one that had nothing to pay for. */
  free: Tap | null = null;
}

stage.hooks.on('tapping', Taps, (event: PointerEvent) => {
  const { x, y } = stagePoint(event);
  single(Taps).current = { x, y, time: clock.now(), isAsked: false };
});
stage.hooks.on(NodeEvent.Tap, Taps, () => {
  const taps = single(Taps);
  if (taps.current && !taps.current.isAsked) taps.free = taps.current;
  taps.current = null;
});

/** Whoever taps fast to buy again and again does; what isn't asked for by a tap itself passes, too. */
export function meansToPay() {
  const { current, free } = single(Taps);
  if (!current) return true;
  current.isAsked = true;
  const isSecond = !!free && current.time - free.time < HASTE;
  return !isSecond || Math.hypot(current.x - free.x, current.y - free.y) > NEAR;
}
