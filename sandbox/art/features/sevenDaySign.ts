/** Placeholder pictures for the seven-day sign-in (a reward for each of the first seven login days), drawn by code. */
import { SevenSignRef } from '../../tables/welfare';
import { is, numbered, type Pictures, row, word } from '../looks';

export const pictures: Pictures = {
  'ui/sevenDaySign': {
    qrqd_2: row('on'),
    qrqd_2_1: row(),
    feast: is('festival', 214, 188),
    // Talent (staff member) whom the player gets on the seventh day.
    guest: is('gathering', 214, 188, `garden:${SevenSignRef[6].icon}`),
    ...numbered('qrqd_z_', 7, (n) => word(`第${' 一二三四五六七'[Number(n)]}天`, 130, 48)),
  },
  'single/welfare': { sevenDaySign: is('poster', 616, 800, 'garden:七日好礼:token+gift+calendar:去签到') },
};
