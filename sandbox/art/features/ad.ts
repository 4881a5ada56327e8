/** What is painted for rewards for watching. */
import { type Pictures, row } from '../looks';

export const pictures: Pictures = {
  'ui/ad': { list_cscf_01: row(), list_cscf_02: row() },
};
