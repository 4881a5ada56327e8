/** Waits until a page looks finished: its pictures are in and its opening has played. */
import { loader } from '../../src/engine';

const QUIET = 450;
const LONGEST = 8000;

/** Resolves once nothing has been loaded for a while. */
export async function settle() {
  const start = performance.now();
  let quietSince = start;
  while (performance.now() - start < LONGEST) {
    await new Promise((next) => requestAnimationFrame(next));
    if (loader.busy) quietSince = performance.now();
    else if (performance.now() - quietSince > QUIET) return;
  }
}
