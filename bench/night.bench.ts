/**
 * Checks that the guild's night tour, where all members walk along a street, is hardly slowed down by members who are
 * outside the screen.
 */
import { measuredOn } from './support/inBrowser';

export async function figures() {
  const [all, few] = await measuredOn('bench/night/index.html');
  return [
    { name: 'night tour with 30 members, compared with only the 10 on the screen', ratio: all / few, goal: 1.3 },
    { name: 'frame of the night tour with 30 members', value: all, unit: ' ms' },
  ];
}
