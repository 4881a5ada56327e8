/** Compares how long it takes to raise the level of a talent (staff member) if the player has many talents or only a few. */
import { measured } from './support/inClient';

export const figures = () =>
  measured('/bench/talents/levelUp.ts', async ({ levelUps, againstPower }: typeof import('./talents/levelUp')) => {
    const [few, many] = await levelUps();
    return [
      { name: 'a level-up of one talent of 200 against one of 20, from the reply on', ratio: many / few, goal: 5 },
      { name: 'the same with 200 talents', value: many, unit: ' ms' },
      { name: 'a level-up against adding up the power of 200 talents once', ratio: await againstPower(), goal: 3 },
    ];
  });
