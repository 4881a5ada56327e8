/** What month cards change for as long as they last: the same on both sides. */
import type { MonthlyCardRef } from '../../core/config/MonthlyCardRefMgr';

/** Of what an item costs or brings in the story, in ten-thousandths. */
export const changeOf = (cards: readonly MonthlyCardRef[], itemRefId: number) =>
  cards.flatMap(({ effect }) => effect).reduce((sum, [, item, , change]) => sum + (item === itemRefId ? change : 0), 0);

/** What they add to the income of each shop, in ten-thousandths. */
export const incomeRate = (cards: readonly MonthlyCardRef[]) =>
  cards.reduce((sum, { makeMoneyEffect = 0 }) => sum + makeMoneyEffect, 0);
