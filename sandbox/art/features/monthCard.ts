/**
 * Placeholder pictures for the monthly cards (players buy them for daily rewards), drawn by code: one character for
 * each card.
 */
import { is, numbered, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/monthCard': numbered('role', 4, () => is('bust', 300, 400)),
};
