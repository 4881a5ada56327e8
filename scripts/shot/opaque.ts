/** Finds out whether a picture or shape hides what is behind it. */
import { Image, type Node, Shape } from '../../src/engine';
import { LayerMgr } from '../../src/mg/view/common/LayerMgr';
import { holds, type Seen } from './sight';

/** Pictures are scaled down by this factor before their opacity is read. */
const COARSE = 4;
/** A picture hides what is behind it if its opacity is higher than this. */
const OPAQUE = 0.8;

/** Opacity of each pixel of a picture file, after scaling it down. */
interface Sheet {
  alphas: Uint8ClampedArray;
  width: number;
  height: number;
}

const sheets = new WeakMap<object, Sheet>();

export function isOpaqueAt({ node, window }: Seen, x: number, y: number): boolean {
  const at = node.toLocal({ x, y }, LayerMgr.it.container);
  if (!holds(window, x, y) || at.x < 0 || at.y < 0 || at.x >= node.width || at.y >= node.height) return false;
  if (node instanceof Shape) return alphaOf(node) * fillOf(node) > OPAQUE;
  return node instanceof Image && alphaOf(node) * alphaAt(node, at) > OPAQUE;
}

const alphaOf = (node: Node | null): number => (node ? node.alpha * alphaOf(node.parent) : 1);

function fillOf({ context }: Shape) {
  return Math.max(0, ...context.instructions.map(({ action, data }) => (action === 'fill' ? data.style.alpha : 0)));
}

function alphaAt(image: Image, { x, y }: { x: number; y: number }) {
  const { source, frame, orig, trim } = image.texture!;
  const [top = 0, right = 0, bottom = 0, left = 0] = image.sizeGrid.split(',').map(Number);
  const u = unstretched(x, image.width, orig.width, left, right) - (trim?.x ?? 0);
  const v = unstretched(y, image.height, orig.height, top, bottom) - (trim?.y ?? 0);
  if (u < 0 || v < 0 || u >= frame.width || v >= frame.height) return 0;
  const sheet = sheetOf(source);
  const column = Math.floor((frame.x + u) / COARSE);
  const row = Math.floor((frame.y + v) / COARSE);
  return sheet.alphas[(row * sheet.width + column) * 4 + 3] / 255;
}

/**
 * Converts a position in a stretched picture to the position in its file. The borders `near` and `far` aren't
 * stretched.
 */
function unstretched(at: number, box: number, picture: number, near: number, far: number) {
  if (!near && !far) return (at * picture) / box;
  if (at < near) return at;
  if (box - at < far) return picture - (box - at);
  return near + ((at - near) * (picture - near - far)) / Math.max(1, box - near - far);
}

function sheetOf(source: { resource: unknown; width: number; height: number }): Sheet {
  const known = sheets.get(source);
  if (known) return known;
  const width = Math.ceil(source.width / COARSE);
  const height = Math.ceil(source.height / COARSE);
  const pen = new OffscreenCanvas(width, height).getContext('2d', { willReadFrequently: true })!;
  pen.drawImage(source.resource as ImageBitmap, 0, 0, source.width / COARSE, source.height / COARSE);
  const sheet = { alphas: pen.getImageData(0, 0, width, height).data, width, height };
  sheets.set(source, sheet);
  return sheet;
}
