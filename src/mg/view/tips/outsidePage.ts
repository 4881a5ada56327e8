/** Lays a page of somebody else's over the game's own, in a frame. */
import { stage } from '../../../engine';

const ID = 'iframe';

interface Place {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** Where a point of the game's page lies on the browser's, in its own units; the game stands in the middle. */
export function placeOnPage(point: { x: number; y: number }, { width, height }: { width: number; height: number }) {
  const canvas = stage.canvas as HTMLCanvasElement | null;
  const pixels = globalThis.devicePixelRatio || 1;
  const { innerWidth, innerHeight } = globalThis;
  const inset = (room: number, size: number, part: number) =>
    (Math.floor((room * pixels - size) / 2) + size * part) / pixels;
  return {
    left: inset(innerWidth, canvas?.width ?? innerWidth * pixels, point.x / width),
    top: inset(innerHeight, canvas?.height ?? innerHeight * pixels, point.y / height),
  };
}

/** Does nothing in a mini-game, whose host has no page. */
export function openOutsidePage(url: string, place: Place) {
  const { document } = globalThis;
  if (!document) return;
  const frame = document.createElement('iframe');
  frame.id = ID;
  frame.src = url;
  const box = Object.entries(place).map(([side, length]) => [side, `${length}px`]);
  Object.assign(frame.style, { position: 'absolute', border: '0px', zIndex: '100' }, Object.fromEntries(box));
  document.body.appendChild(frame);
}

export function closeOutsidePage() {
  globalThis.document?.getElementById(ID)?.remove();
}
