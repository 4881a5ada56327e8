/** Measures in a real browser how much slower the engine is than bare PixiJS, and how fast it draws many characters. */
import { measuredOn } from './support/inBrowser';

export async function figures() {
  const [ours, bare, crowd, street] = await measuredOn('bench/drawing/index.html');
  return [
    { name: 'frame of a busy screen with 1,500 nodes, compared with bare PixiJS', ratio: ours / bare, goal: 1.15 },
    { name: 'frame of a busy screen with 1,500 nodes', value: ours, unit: 'ms' },
    { name: 'shop where 20 people walk about, compared with walking on the spot', ratio: crowd, goal: 1.5 },
    { name: 'street in front of the factories with 200 rivals, compared with 20', ratio: street, goal: 1.2 },
  ];
}
