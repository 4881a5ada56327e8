/** Measures in a real browser how much time the engine adds to PixiJS, and how fast it draws crowds. */
import { measuredOn } from './support/inBrowser';

export async function figures() {
  const [ours, bare, crowd, street] = await measuredOn('bench/drawing/index.html');
  return [
    { name: 'a busy screen of 1,500 nodes against bare PixiJS, CPU per frame', ratio: ours / bare, goal: 1.15 },
    { name: 'the same, per frame', value: ours, unit: 'ms' },
    { name: 'a shop with 20 people who walk about, against walking on the spot', ratio: crowd, goal: 1.5 },
    { name: 'the street before the factories with 200 rivals against 20', ratio: street, goal: 1.2 },
  ];
}
