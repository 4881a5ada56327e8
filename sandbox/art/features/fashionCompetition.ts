/** What is painted for the fashion competition. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/fashionCompetition': {
    rank: is('feature', 96, 96, '冠'),
    friend: is('feature', 96, 96, '缘分'),
    help: is('feature', 96, 96, '画卷'),
  },
};
