/** Placeholder pictures for the glazed pagoda (players win all rewards of a floor to reach the next), drawn by code. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/glazedPagoda': { roof: is('finial', 200, 84), eave: is('eave', 600, 46) },
};
