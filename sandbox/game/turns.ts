/**
 * What is alike takes turns, a week each: side by side she would find none of them. Only in a town that is kept, as there
 * players stay for weeks; in all others everything can be tried on the first day.
 */
import { Day } from '../../src/core/defs/Constants';

export const WEEK = 7 * Day;
/** Draws and wheels with all that they lead to, nights under the stars; offers, sales and what guilds try. */
export const weeks: readonly (readonly string[])[] = [
  [
    ...['luckyDraw', 'luckyTurn', 'talentTurn', 'houseTurntable', 'luckContest', 'observatory6'],
    ...['oneYuanGift', 'bigGift', 'selectShop', 'holidayGift'],
  ],
  [
    ...['skyGift', 'skyGiftContest', 'pucky', 'flop', 'eggMachine', 'observatory7'],
    ...['oneYuanNoble', 'selectShopClothes', 'shzf', 'rechargeEgg', 'garmentSale'],
  ],
  [
    ...['furnitureLottery', 'glazedPagoda', 'magpieTree'],
    ...['diamonds', 'treasureTasks', 'observatory8'],
    ...['oneYuanDisappear', 'bigGiftStable', 'dayRecharge', 'guildName'],
  ],
];

/** Begins with each week, as the encore does, which leads there. */
const WEEKLY = 'words';

const weekOf = new Map(weeks.flatMap((names, index) => names.map((name) => [name, index] as const)));

/** When the first round of an activity begins, and how long there is none after one of this length. */
export function turnOf(name: string, length: number) {
  if (name === WEEKLY) return { since: 0, pause: WEEK - length };
  const week = weekOf.get(name);
  return week === undefined ? undefined : { since: week * WEEK, pause: weeks.length * WEEK - length };
}
