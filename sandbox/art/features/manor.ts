/** What is painted for the manor. */
import { choice, is, type Pictures, row, sign } from '../looks';

export const pictures: Pictures = {
  'ui/manor': {
    home_suo_01: sign('lock'),
    home_suo_02: sign('tick'),
    home_com_window_09_01: row('on'),
    home_btn_00: choice('off', 100, 100),
    home_btn_01: choice('on', 100, 100),
  },
  'single/manor': { 'wire-b': is('cellLine', 64, 32) },
};
