/** Placeholder pictures for a club in which players get rewards for their payments, drawn by code. */
import { choice, is, item, numbered, type Pictures, sign } from '../looks';

export const pictures: Pictures = {
  'ui/houseElite': {
    ...numbered('jyzb_06_', 3, (n) => item(['账册', '令牌', '冠'][Number(n) - 1], 100)),
    jyzb_5: choice('on', 310, 100),
    jyzb_05_1: choice('off', 310, 100),
    lxhl_05: choice('on', 200, 96),
    lxhl_05_1: choice('off', 200, 96),
    lock: sign('lock'),
  },
  'single/houseElite': {
    jyzb_02_1: is('poster', 678, 190, 'city:每日账本:ledger'),
    jyzb_02_2: is('poster', 678, 190, 'harbour:累计账本:chest'),
    gifts: is('poster', 678, 300, 'night:贵客厚礼:gift+crown'),
  },
};
