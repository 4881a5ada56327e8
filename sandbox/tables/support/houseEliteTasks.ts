/**
 * Data tables of the club for paying players (贵客雅集): rewards for payments. `needCount` is the sum that players have to
 * pay, in yuan.
 */
import { eHouseElite } from '../../../src/core/defs/eHouseElite';
import { eItem } from '../../../src/core/defs/eItem';
import type { HouseEliteTaskRef } from '../../../src/model/houseElite/HouseEliteActivityVO';
import { eliteSuit } from './garments';
import { stack } from './stacks';

const { HouseElite1, HouseElite2, HouseElite3, HouseElite4 } = eHouseElite;

/**
 * Rewards are item stacks joined by commas, each written as `1_<item id>_<amount>`, so
 * `1_100002_60` is 60 of item 100002.
 */
type Task = readonly [needCount: number, reward: string, title?: string];

const pearls = (count: number) => stack(eItem.GOD_JADE, count);
/**
 * One reward per garment, in the order of the suit. The third list below takes them by position
 * for its seven sums, so the suit needs at least seven garments, or the last tasks get an
 * undefined reward. Reordering the garments changes which piece each payment earns.
 */
const pieces = eliteSuit.garments.map(({ refId }) => stack(refId, 1));

const lists: readonly (readonly [label: eHouseElite, tasks: readonly Task[]])[] = [
  [
    HouseElite1,
    [
      [1, `1_100005_2000,${pearls(1)}`],
      [6, `1_200118_1,${pearls(2)}`],
      [30, `1_100002_60,${pearls(3)}`],
      [68, `1_200118_3,${pearls(5)}`],
      [128, `1_200012_2,${pearls(8)}`],
    ],
  ],
  [
    HouseElite2,
    [
      [6, '1_200118_2'],
      [30, '1_100002_120'],
      [98, '1_200012_2'],
      [198, '1_200118_10'],
      [648, '1_100002_1000'],
    ],
  ],
  [HouseElite3, [6, 30, 68, 98, 198, 328, 648].map((needCount, index) => [needCount, pieces[index]])],
  [
    HouseElite4,
    [
      [30, '1_200118_3,1_100005_5000,1_100009_100', '登堂'],
      [198, '1_200118_10,1_100002_300,1_200012_2,1_200009_100', '入室'],
      [648, '1_200118_30,1_100002_1000,1_200012_5,1_200009_300,1_200115_200', '上座'],
    ],
  ],
];

/**
 * The id is ten times the label plus the position from 0, so the third task of a list ends in 2. A
 * list can hold ten tasks at most before its ids run into those of the next label.
 */
export const houseEliteTasks: HouseEliteTaskRef[] = lists.flatMap(([label, tasks]) =>
  tasks.map(([needCount, reward, title = ''], index) => ({
    refId: 10 * label + index,
    label,
    reward,
    needCount,
    title,
  })),
);
