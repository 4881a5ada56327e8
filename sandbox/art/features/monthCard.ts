/** Placeholder pictures for the monthly cards, drawn by code: each card is offered by a different character. */
import { is, numbered, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/monthCard': numbered('role', 4, () => is('bust', 300, 400)),
};
