/** What is painted for destiny. */
import { choice, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/destiny': { row_on: choice('on', 180, 190), row_off: choice('off', 180, 190) },
};
