/**
 * Runs the game faster than in real time, until a screen is complete: its files are loaded, its lists are drawn,
 * and its opening animation is over.
 */
import { clock, List, loader, type Node, stage } from '../../src/engine';
import { SocketClient } from '../../src/runtime/net/SocketClient';

/** Milliseconds of game time that pass in one frame. */
const FRAME = 50;
/** A screen is complete after this many milliseconds of game time in which nothing was loading. */
const QUIET = 500;
/** Longest time that a screen may take to load, in milliseconds. */
const LONGEST = 8000;
/**
 * At most this many milliseconds of each frame count towards `LONGEST`. So screens get more time on a busy machine,
 * where frames take longer.
 */
const LONGEST_FRAME = 10;
/** Milliseconds between two frames while files are loading or the server hasn't answered. */
const PAUSE = 4;

/** Stops the game's clock. From now on, it moves only in `frame`. */
export function holdTime() {
  clock.hold(performance.now());
}

/** Resolves when nothing has been loading for a while, or when the longest time is over. */
export async function settle() {
  for (let quiet = 0, spent = 0; quiet < QUIET && spent < LONGEST; ) {
    const start = performance.now();
    quiet = (await frame()) ? quiet + FRAME : 0;
    spent += Math.min(performance.now() - start, LONGEST_FRAME);
  }
}

/** Runs frames until a promise is settled. Otherwise the game's clock would stand still while the caller waits. */
export async function passing<T>(work: T | Promise<T>): Promise<T> {
  let isOver = false;
  const over = () => {
    isOver = true;
  };
  Promise.resolve(work).then(over, over);
  await turn();
  while (!isOver) await frame();
  return work;
}

/** Runs one frame. Resolves to true if nothing was loading. */
async function frame(): Promise<boolean> {
  const isBusy = loader.busy || SocketClient.it.isWaiting || drawsRows(stage);
  if (isBusy) await new Promise((next) => setTimeout(next, PAUSE));
  else await turn();
  clock.move(isBusy ? PAUSE : FRAME);
  stage.step();
  return !isBusy;
}

const channel = new MessageChannel();

/** Lets other tasks of the page run first. `setTimeout` would take longer. */
function turn() {
  return new Promise((next) => {
    channel.port1.onmessage = next;
    channel.port2.postMessage(null);
  });
}

/** Returns true if a list is still drawing its entries. Long lists draw them over several frames. */
function drawsRows(node: Node): boolean {
  return (node instanceof List && node.scrollBar.busy) || node.children.some(drawsRows);
}
