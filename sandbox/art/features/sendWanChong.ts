/** What is painted for the gift of ten thousand draws. */
import { type Pictures, row } from '../looks';

export const pictures: Pictures = {
  'ui/sendWanChong': { swc_01: row(), swc_02: row('on') },
};
