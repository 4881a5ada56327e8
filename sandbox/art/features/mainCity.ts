/** Placeholder pictures for the main city and for the space around the game on large screens, drawn by code. */
import { type Composed, is, item, type Pictures, sign, tag } from '../looks';
import { houses } from '../names';

/**
 * The four title tags name only a colour and carry no label, unlike the channel tags below them,
 * such as `blue:世界`. In `ui/preLoad`, the key `sp_lower.jpg` includes its extension, while its
 * neighbours are written without one.
 */
export const pictures: Pictures = {
  'ui/main': {
    fontui_main_img_title_01: tag('green', 150, 40),
    fontui_main_img_title_02: tag('blue', 150, 40),
    fontui_main_img_title_03: tag('pink', 150, 40),
    fontui_main_img_title_04: tag('orange', 150, 40),
    main_icon_task_01: is('round', 44, 44, 'speed'),
    main_icon_task_02: sign('cross', 44),
    main_icon_task_03: item('铜钱', 44),
    main_img_shijie: tag('blue:世界', 64, 30),
    main_img_shanghui: tag('green:商会', 64, 30),
    main_img_huodong: tag('orange:活动', 64, 30),
    main_img_xtong: tag('red:系统', 64, 30),
    main_img_kuafu: tag('purple:跨服', 64, 30),
    tab_home: is('feature', 96, 96, 'court'),
    tab_shop: is('feature', 96, 96, 'shop'),
    tab_city: is('feature', 96, 96, 'gate'),
    tab_bag: is('feature', 96, 96, 'pouch'),
    tab_talent: is('feature', 96, 96, 'foldingFan'),
    tab_story: is('feature', 96, 96, 'scroll'),
    lantern: is('hangingLantern', 200, 260),
    main_btn_sq01: is('arrow', 40, 48, 'left'),
    main_btn_sq02: is('arrow', 40, 48, 'right'),
  },
  'ui/preLoad': {
    sp_1: is('wall', 400, 1334, 'side'),
    scale9_yst_01: is('wall', 750, 200, 'city'),
    'sp_lower.jpg': is('wall', 750, 200, 'lower'),
    scale9_yst_02: is('wall', 750, 200, 'upper'),
  },
};

/**
 * Every key of `houses` becomes a picture name, so a house added there is listed here without
 * further work. The seven names after it are written by hand: `yf1`, for example, stands for
 * `ui/bg/maincity_building_yf1.png`.
 */
export const composed: Composed = {
  'ui/bg/maincity_building_*.png': [...Object.keys(houses), 'ee', 'yf1', 'yf2', 'yf3', 'yf4', 'yf5', 'xml'],
};
