/** What is painted for customer service. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/service': { code: is('qrCode', 310, 310) },
};
