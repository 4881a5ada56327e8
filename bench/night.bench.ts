/** Checks that the guild's night tour, a street full of members, spends hardly any time on those outside the screen. */
import { measuredOn } from './support/inBrowser';

export async function figures() {
  const [all, few] = await measuredOn('bench/night/index.html');
  return [
    { name: 'the night tour with 30 dressed members against the 10 in sight', ratio: all / few, goal: 1.3 },
    { name: 'the same with 30, per frame', value: all, unit: ' ms' },
  ];
}
