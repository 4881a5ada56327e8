/** Placeholder picture for the privilege cards (players buy them once for lasting bonuses), drawn by code. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/privilege': { card: is('feature', 150, 150, 'privilegeCard') },
};
