/** What is painted for the farm. */
import { is, item, type Pictures, sign } from '../looks';

export const pictures: Pictures = {
  'ui/farm': {
    zy_nc_01: is('round', 56, 56, 'plus'),
    zy_nc_02: sign('clock', 56),
    zy_nc_03: item('桃', 56),
    zy_nc_07: item('种子', 88),
    zy_nc_07_1: item('种子', 88),
    zy_nc_08: item('丹药', 88),
    zy_nc_08_1: item('丹药', 88),
    zy_nc_09: item('礼盒', 88),
    zy_nc_js: sign('lock'),
    zy_nc_js_1: sign('lock'),
  },
};
