/**
 * Uploads pictures to the graphics card while the browser is idle, so that the first frame that shows them is drawn
 * sooner.
 */
import type { TextureSource } from 'pixi.js';
import { device } from '../device/current';

/** Pictures that have loaded, but aren't in graphics memory yet. */
const waiting = new Set<TextureSource>();
let upload: ((source: TextureSource) => void) | undefined;

/**
 * Sets the function that uploads pictures to the graphics card ahead of time. Unless this function is set, pictures are
 * uploaded when they are first drawn.
 */
export function setUpload(run: (source: TextureSource) => void) {
  upload = run;
}

/** Uploads a picture to the graphics card as soon as the browser is idle, unless the picture is dropped before. */
export function uploadAhead(source: TextureSource) {
  if (!upload || !device.whenIdle) return;
  waiting.add(source);
  source.once('unload', () => waiting.delete(source));
  if (waiting.size === 1) device.whenIdle(uploadNext);
}

/** Uploads only one picture to the graphics card, because a large one takes longer than a frame on a cheap phone. */
function uploadNext() {
  const [source] = waiting;
  if (!source) return;
  waiting.delete(source);
  upload?.(source);
  if (waiting.size) device.whenIdle?.(uploadNext);
}
