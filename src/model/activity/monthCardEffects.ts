/** Calculates the bonuses that players get from monthly cards (月卡), such as more income. Used by client and server. */
import type { MonthlyCardRef } from '../../core/config/MonthlyCardRefMgr';

/**
 * Returns how much monthly cards change prices and rewards in the story, in ten-thousandths: -2000 means 20 % less.
 * `itemRefId` is the item that the player pays or receives.
 */
export const changeOf = (cards: readonly MonthlyCardRef[], itemRefId: number) =>
  cards.flatMap(({ effect }) => effect).reduce((sum, [, item, , change]) => sum + (item === itemRefId ? change : 0), 0);

/** Returns the bonus that monthly cards add to the income of each shop, in ten-thousandths. */
export const incomeRate = (cards: readonly MonthlyCardRef[]) =>
  cards.reduce((sum, { makeMoneyEffect = 0 }) => sum + makeMoneyEffect, 0);
