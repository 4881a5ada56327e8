/** Placeholder pictures for the farm, drawn by code. */
import { is, item, type Pictures, sign } from '../looks';

/** Returns two icons for a button that opens a list. The icon with "_1" in its name is shown while the list is open. */
const tool = (name: string, thing: string) => ({
  [name]: is('feature', 96, 96, thing),
  [`${name}_1`]: is('emblem', 96, 96, thing),
});

export const pictures: Pictures = {
  'single/farm': { 'zyxt.jpg': is('scene', 750, 1624, 'garden') },
  'ui/farm': {
    zy_nc_01: is('round', 56, 56, 'plus'),
    zy_nc_02: sign('clock', 56),
    zy_nc_03: item('桃', 56),
    ...tool('zy_nc_07', 'sprout'),
    ...tool('zy_nc_08', 'pouch'),
    zy_nc_09: is('feature', 96, 96, 'peach+energy'),
    zy_nc_10: is('panel', 230, 136),
    zy_nc_10_1: is('panel', 230, 136),
    zy_nc_js: sign('lock'),
    zy_nc_js_1: is('round', 76, 76, 'plus'),
    bag: is('feature', 88, 88, 'chest'),
    shop: is('feature', 88, 88, 'shop+sprout'),
    home: is('feature', 88, 88, 'court'),
  },
};
