/** Lets time pass for a test that holds the clock, frame by frame. */
import { clock } from '../Clock';
import { stage } from '../Stage';

const FRAME = 20;

export function pass(ms: number) {
  for (let rest = ms; rest > 0; rest -= FRAME) {
    clock.move(Math.min(rest, FRAME));
    stage.step();
  }
}
