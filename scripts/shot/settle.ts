/** Waits until a page looks finished: its pictures are in, its rows are drawn and its opening has played. */
import { List, loader, type Node, stage } from '../../src/engine';

const QUIET = 450;
/** A busy machine shows few frames in that time. */
const QUIET_FRAMES = 8;
const LONGEST = 8000;

/** Resolves once nothing has been loaded or drawn anew for a while. */
export async function settle() {
  const start = performance.now();
  let quietSince = start;
  let frames = 0;
  while (performance.now() - start < LONGEST) {
    await new Promise((next) => requestAnimationFrame(next));
    frames++;
    if (loader.busy || drawsRows(stage)) {
      quietSince = performance.now();
      frames = 0;
    } else if (performance.now() - quietSince > QUIET && frames > QUIET_FRAMES) return;
  }
}

/** Where time is short, lists draw a row a frame. */
function drawsRows(node: Node): boolean {
  return (node instanceof List && node.scrollBar.busy) || node.children.some(drawsRows);
}
