/** Placeholder picture for customer service, drawn by code. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  // Don't make this picture small: small pictures are packed into an atlas, but this one needs its own URL.
  'ui/service': { code: is('qrCode', 440, 440) },
};
