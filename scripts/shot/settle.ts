/** Lets time run, as fast as the page can reckon, until it looks finished: pictures are in, rows are drawn, the opening has played. */
import { clock, List, loader, type Node, stage } from '../../src/engine';
import { SocketClient } from '../../src/runtime/net/SocketClient';

const FRAME = 50;
const QUIET = 500;
const LONGEST = 8000;
/** A busy machine takes longer for a frame, and has longer for a screen. */
const LONGEST_FRAME = 10;
/** What comes from outside takes its own time. */
const PAUSE = 4;

/** From now on the clock moves only here. */
export function holdTime() {
  clock.hold(performance.now());
}

/** Resolves once nothing has been loaded, asked or drawn anew for a while. */
export async function settle() {
  for (let quiet = 0, spent = 0; quiet < QUIET && spent < LONGEST; ) {
    const start = performance.now();
    quiet = (await frame()) ? quiet + FRAME : 0;
    spent += Math.min(performance.now() - start, LONGEST_FRAME);
  }
}

/** What somebody waits for in the game's own time. */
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

/** Answers whether all was quiet. */
async function frame(): Promise<boolean> {
  const isBusy = loader.busy || SocketClient.it.isWaiting || drawsRows(stage);
  if (isBusy) await new Promise((next) => setTimeout(next, PAUSE));
  else await turn();
  clock.move(isBusy ? PAUSE : FRAME);
  stage.step();
  return !isBusy;
}

const channel = new MessageChannel();

/** Lets all else on the page have its turn; a timer would wait longer. */
function turn() {
  return new Promise((next) => {
    channel.port1.onmessage = next;
    channel.port2.postMessage(null);
  });
}

/** Where time is short, lists draw a row a frame. */
function drawsRows(node: Node): boolean {
  return (node instanceof List && node.scrollBar.busy) || node.children.some(drawsRows);
}
