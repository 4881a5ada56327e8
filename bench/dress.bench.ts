/** Checks that the wardrobe stays fast for players who own very many clothes. */
import { measured } from './support/inClient';

export const figures = () =>
  measured('/bench/dress/wardrobe.ts', async ({ wardrobe }: typeof import('./dress/wardrobe')) => {
    // A single call yields all five figures. `full` and `short` are medians of a frame: 3 ms and
    // 2.5 ms, for example, give a ratio of 1.2, exactly the goal. `frames` is a count, not a time.
    const { full, short, best, sorted, frames } = await wardrobe();
    return [
      { name: 'frame while scrolling through 1,000 clothes, compared with 50', ratio: full / short, goal: 1.2 },
      { name: 'frame while scrolling through 1,000 clothes', value: full, unit: ' ms', goal: 4 },
      { name: 'finding the best of 600 clothes for an outfit contest', value: best, unit: ' ms', goal: 10 },
      { name: 'opening a tab with 600 clothes, which are sorted', value: sorted, unit: ' ms', goal: 10 },
      { name: 'from choosing a garment until the character wears it', value: frames, unit: ' frames', goal: 2 },
    ];
  });
