/** Waits until a page looks finished: its pictures are in and its opening has played. */
import { loader } from '../../src/engine';

const QUIET = 450;
/** Lists draw a row a frame where time is short. */
const QUIET_FRAMES = 30;
const LONGEST = 8000;

/** Resolves once nothing has been loaded for a while. */
export async function settle() {
  const start = performance.now();
  let quietSince = start;
  let frames = 0;
  while (performance.now() - start < LONGEST) {
    await new Promise((next) => requestAnimationFrame(next));
    frames++;
    if (loader.busy) {
      quietSince = performance.now();
      frames = 0;
    } else if (performance.now() - quietSince > QUIET && frames > QUIET_FRAMES) return;
  }
}
