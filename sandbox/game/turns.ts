/**
 * Decides in which weeks similar timed activities are open. They take turns, because players would overlook some of
 * them if all were open together. In tests, and on servers that don't save their players, all are open from the first
 * day.
 */
import { Day } from '../../src/core/defs/Constants';

export const WEEK = 7 * Day;
/**
 * Names of the activities that take place in the first week, in the second week, and so on. After the last list, the
 * first list follows again. If one activity links to another, both must be in the same list.
 */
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

/**
 * Name of the word collection activity. It takes place every week, because another weekly activity, the clothing rerun,
 * has a button that opens it.
 */
const WEEKLY = 'words';

const weekOf = new Map(weeks.flatMap((names, index) => names.map((name) => [name, index] as const)));

/**
 * Returns how long after the server's opening day an activity first opens, and the pause after each of its rounds.
 * `length` is the length of a round. All times are in milliseconds.
 */
export function turnOf(name: string, length: number) {
  if (name === WEEKLY) return { since: 0, pause: WEEK - length };
  const week = weekOf.get(name);
  return week === undefined ? undefined : { since: week * WEEK, pause: weeks.length * WEEK - length };
}
