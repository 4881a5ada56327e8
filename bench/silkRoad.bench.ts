/** Whether a trade that runs by itself for long holds no more pictures than a short one. */
import { measured } from './support/inClient';

export const figures = () =>
  measured('/bench/silkRoad/tradeRun.ts', async ({ picturesAfter }: typeof import('./silkRoad/tradeRun')) => {
    const [long, short] = [await picturesAfter(100), await picturesAfter(20)];
    return [{ name: 'pictures that a trade run of 100 steps holds against 20', ratio: long / short, goal: 1 }];
  });
