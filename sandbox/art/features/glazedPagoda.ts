/** Placeholder pictures for the glazed pagoda (prize draws, floor by floor), drawn by code. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/glazedPagoda': { roof: is('finial', 200, 84), eave: is('eave', 600, 46) },
};
