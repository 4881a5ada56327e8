/** Checks that the wardrobe stays fast for players who own very many clothes. */
import { measured } from './support/inClient';

export const figures = () =>
  measured('/bench/dress/wardrobe.ts', async ({ wardrobe }: typeof import('./dress/wardrobe')) => {
    const { full, short, best, sorted, frames } = await wardrobe();
    return [
      { name: 'a frame of scrolling through 1,000 clothes against 50', ratio: full / short, goal: 1.2 },
      { name: 'the same with 1,000', value: full, unit: ' ms', goal: 4 },
      { name: 'the best look for a contest out of 600 clothes', value: best, unit: ' ms', goal: 10 },
      { name: 'a tab of 600 clothes, sorted', value: sorted, unit: ' ms', goal: 10 },
      { name: 'from the choice of a garment until she wears it', value: frames, unit: ' frames', goal: 2 },
    ];
  });
