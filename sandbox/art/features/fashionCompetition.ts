/** Placeholder pictures for the fashion competition (players enter outfits and vote), drawn by code. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/fashionCompetition': {
    'stage.jpg': is('honourStage', 750, 1624, '0.715'),
    rank: is('feature', 96, 96, '冠'),
    friend: is('feature', 96, 96, 'friends'),
    help: is('feature', 96, 96, '画卷'),
  },
};
