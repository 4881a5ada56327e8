/** What is painted for customer service. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  // Asked for by its whole address, it has to be too large for an atlas.
  'ui/service': { code: is('qrCode', 440, 440) },
};
