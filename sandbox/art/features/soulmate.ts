/** Placeholder pictures for soulmates (men whose affection the player wins), drawn by code. */
import { type Column, is, type Pictures, type Rule, smallButton } from '../looks';

/**
 * In `ui/soulmateMeet`, the list of looks starts at index 0 but the file names start at 1, hence
 * `order - 1`: `yj_pz_02` is dark, while `yj_pz_03` and `yj_pz_04` are both red.
 */
export const pictures: Pictures = {
  'ui/soulmateMeet': Object.fromEntries(
    [1, 2, 3, 4].map((order) => [
      `yj_pz_0${order}`,
      is('panel', 80, 80, ['', 'dark', 'red', 'red'][order - 1], { grid: '24,24,24,24' }),
    ]),
  ),
  'ui/skill': {
    soulmate_trade: is('emblem', 96, 96, '算盘'),
    soulmate_force: is('emblem', 96, 96, '剑'),
    soulmate_health: is('emblem', 96, 96, '茶'),
    soulmate_wealth: is('emblem', 96, 96, '元宝'),
    soulmate_guard: is('emblem', 96, 96, '令牌'),
  },
  'ui/soulmate': {
    heart: is('affection', 92, 84, 'full'),
    heart_off: is('affection', 92, 84, 'empty'),
    fontui_soulmate_icon_01: is('feature', 96, 96, '罗裙'),
    fontui_soulmate_icon_02: is('feature', 96, 96, '团扇'),
    fontui_soulmate_icon_03: is('feature', 96, 96, '礼盒'),
    // Icons of the tabs while they are selected.
    fontui_soulmate_icon_01_1: is('feature', 112, 112, '罗裙'),
    fontui_soulmate_icon_02_1: is('feature', 112, 112, '团扇'),
    fontui_soulmate_icon_03_1: is('feature', 112, 112, '礼盒'),
    btn_zjmh_star: smallButton('red'),
    btn_zjmh_star_01: smallButton('gold'),
    soulmate_icon_meeting: is('feature', 88, 88, '缘分'),
    soulmate_icon_cards: is('feature', 88, 88, '画卷'),
    soulmate_icon_archives: is('feature', 88, 88, '阅历'),
    fontui_soulmate_rank_01: is('medal', 56, 56, '1'),
    fontui_soulmate_rank_02: is('medal', 56, 56, '2'),
    fontui_soulmate_rank_03: is('medal', 56, 56, '3'),
  },
};

/**
 * The robe pattern needs at least one folder between `ui` or `icon` and the file, and exactly
 * three digits after 461. The last pattern fits everything under `ui/soulmate/`, but not
 * `ui/soulmateMeet/`, because of the slash after the name.
 */
export const rules: readonly Rule[] = [
  [/^(ui|icon)\/.*\/461\d{3}\.png$/, (name) => is('robe', 120, 120, name)],
  [/^ui\/item\/800\d{3}\.png$/, (name) => is('memory', 96, 96, name)],
  [/^ui\/soulmateMeet\/card\//, (name) => is('memory', 440, 605, name)],
  [/^ui\/soulmate\//, () => is('bust', 320, 440)],
];

/**
 * One column can stand for several files, so it is listed once for each path. A card with `refId`
 * 12 has both `12.png` and `12_1.png`, and the card rule above fits both. A clothing `refId` such
 * as 461103 names a skeleton and an icon, and the robe rule fits the icon.
 */
export const columns: readonly Column[] = [
  ['SoulmateClothingRef', 'refId', 'dress/modelMale/*/*.sk'],
  ['SoulmateClothingRef', 'refId', 'ui/dress/clothesIcon/*.png'],
  ['SoulmateRef', 'headSkin', 'ui/soulmate/*.png'],
  ['SoulmateRef', 'headSkin', 'ui/personnel/head/*_head.png'],
  ['SoulmateRef', 'circleHead', 'ui/personnel/setPaintingSmall/*big.png'],
  ['SoulmateRef', 'refId', 'ui/soulmate/img_zjmh_0*.png'],
  ['SoulmateRef', 'voice', 'bin/sound/soulmate/*.mp3'],
  ['SoulmateCardRef', 'refId', 'ui/soulmateMeet/card/*.png'],
  ['SoulmateCardRef', 'refId', 'ui/soulmateMeet/card/*_1.png'],
];
