/** Moves all running animations forward, once per frame. */
import { clock } from '../Clock';
import { reportLater } from '../EventDispatcher';
import { FrameStep, stage } from '../Stage';

export interface Playable {
  /** Moves the animation forward by this many milliseconds. */
  advance(ms: number): void;
}

const playing = new Set<Playable>();
let last: number | undefined;

stage.addStep(FrameStep.Animations, () => {
  const now = clock.now();
  const passed = last === undefined ? 0 : Math.max(0, now - last);
  last = now;
  for (const one of playing) {
    try {
      one.advance(passed);
    } catch (error) {
      reportLater(error);
    }
  }
});

export function startPlaying(one: Playable) {
  playing.add(one);
}

export function stopPlaying(one: Playable) {
  playing.delete(one);
}
