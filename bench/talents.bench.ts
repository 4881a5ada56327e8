/** Compares how long it takes to raise the level of a talent (staff member) if the player has many talents or only a few. */
import { measured } from './support/inClient';

export const figures = () =>
  measured('/bench/talents/levelUp.ts', async ({ levelUps, againstPower }: typeof import('./talents/levelUp')) => {
    const [few, many] = await levelUps();
    return [
      { name: 'level-up of a talent for a player with 200 talents, compared with 20', ratio: many / few, goal: 5 },
      { name: 'level-up of a talent for a player with 200 talents', value: many, unit: ' ms' },
      { name: 'level-up, compared with adding up the power of 200 talents once', ratio: await againstPower(), goal: 3 },
    ];
  });
