/** Measures a manor full of furniture: moving its map, and dragging one piece through a room. */
import { measuredOn } from './support/inBrowser';
import { measured } from './support/inClient';

export async function figures() {
  const [ours, bare] = await measuredOn('bench/manor/index.html');
  const script = await measured('/bench/manor/furnishing.ts', ({ dragging }: typeof import('./manor/furnishing')) =>
    dragging(),
  );
  return [
    { name: 'moving a manor with 500 pieces, compared with only their pictures', ratio: ours / bare, goal: 1.2 },
    { name: 'script per frame while dragging a piece through a room with 100', value: script, unit: ' ms', goal: 2 },
  ];
}
