/** What is painted for the four great contests. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/bigFour': { entry_1: is('scene', 690, 400, 'garden'), entry_2: is('scene', 690, 400, 'night') },
};
