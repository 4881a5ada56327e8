/** Placeholder pictures for the rewards screen (daily sign-in and free gifts), drawn by code. */
import { is, item, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/welfare': { parcel: item('礼盒') },
  'single/welfare': {
    subscribe: is('poster', 616, 720, 'river:订阅有礼:gem+letter+recruitToken'),
    followUs: is('poster', 616, 850, 'city:关注我们:heart+horn+gift'),
  },
};
