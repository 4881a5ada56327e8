/** Lets time pass in tests that have stopped the clock, and runs the frame loop meanwhile. */
import { clock } from '../Clock';
import { stage } from '../Stage';

/** Milliseconds per frame. */
const FRAME = 20;

export function pass(ms: number) {
  for (let rest = ms; rest > 0; rest -= FRAME) {
    clock.move(Math.min(rest, FRAME));
    stage.step();
  }
}
