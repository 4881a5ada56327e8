/** Shows an outside web page above the game, in a frame. */
import { stage } from '../../../engine';

const ID = 'iframe';

interface Place {
  left: number;
  top: number;
  width: number;
  height: number;
}

/** Converts a position on the game's screen to CSS pixels in the browser window, where the canvas is centred. */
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

/**
 * Opens a web page in a frame above the game. Does nothing if there is no `document` to contain the frame, for example
 * when the game runs inside another app.
 */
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
