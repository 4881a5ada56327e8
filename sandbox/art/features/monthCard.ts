/** What is painted for the month cards: each has a figure that offers it. */
import { is, numbered, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/monthCard': numbered('role', 4, () => is('bust', 300, 400)),
};
