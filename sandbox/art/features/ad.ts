/** Placeholder pictures for the rewards that players get for watching advertisements, drawn by code. */
import { type Pictures, row } from '../looks';

export const pictures: Pictures = {
  'ui/ad': { list_cscf_01: row(), list_cscf_02: row() },
};
