/** Measures a manor full of furniture: moving its map, and dragging one piece through a room. */
import { measuredOn } from './support/inBrowser';
import { measured } from './support/inClient';

export async function figures() {
  const [ours, bare] = await measuredOn('bench/manor/index.html');
  const script = await measured('/bench/manor/furnishing.ts', ({ dragging }: typeof import('./manor/furnishing')) =>
    dragging(),
  );
  return [
    { name: 'dragging about a manor with 500 pieces, against the same bare pictures', ratio: ours / bare, goal: 1.2 },
    { name: 'dragging one piece among 100 through a room, script per frame', value: script, unit: ' ms', goal: 2 },
  ];
}
