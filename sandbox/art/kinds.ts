/** Tells for any picture path what is painted there, and how large. */
import { catalogue, type Picture } from './catalogue';

export function pictureOf(path: string): Picture {
  if (path.startsWith('ui/item/')) return { kind: 'item', width: 96, height: 96, look: path.slice(8, -4) };
  if (path.includes('/head/')) return { kind: 'head', width: 120, height: 120 };
  if (path.includes('/setPaintingLarge/')) return { kind: 'person', width: 420, height: 1050 };
  if (path.includes('/setPainting/')) return { kind: 'bust', width: 360, height: 500 };
  if (path.startsWith('ui/building/')) return { kind: 'building', width: 300, height: 310 };
  return catalogue[path] ?? { kind: 'panel', width: 96, height: 96 };
}
