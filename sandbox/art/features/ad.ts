/** Placeholder pictures for advertisement rewards, drawn by code. */
import { type Pictures, row } from '../looks';

export const pictures: Pictures = {
  'ui/ad': { list_cscf_01: row(), list_cscf_02: row() },
};
