/** Placeholder pictures for talents (staff members whom players recruit and train), drawn by code. */
import {
  type Column,
  type Composed,
  choice,
  is,
  item,
  lastNumber,
  numbered,
  type Pictures,
  type Rule,
  star,
  word,
} from '../looks';

/**
 * The backgrounds in `ui/bg` are written as `name:look` pairs: `green_01:garden` becomes
 * `partner_img_green_01` with the garden scene. `partner_window_08_6` is set by hand to card 0, so
 * the number in its name isn't its look. The cell rule below also fits that name.
 */
export const pictures: Pictures = {
  'ui/talent/potential': {
    rcqn_xing_01: star('off', 60),
    rcqn_xing_02: star('on', 60),
    rcqn_xing_03: star('off', 30),
    rcqn_xing_04: star('on', 30),
    rcqn_xian_01: is('thread', 80, 8, 'off'),
    rcqn_xian_02: is('thread', 80, 8, 'on'),
    rcqn_jd_01: choice('on', 120, 60),
    rcqn_jd_03: choice('off', 120, 60),
    ...numbered('map_', 4, (map) => is('starMap', 710, 560, map)),
  },
  'ui/talent': {
    aureole: item('珍珠', 96),
    side_study: is('feature', 88, 88, 'star'),
    side_train: is('feature', 88, 88, 'medicine'),
    side_potential: is('feature', 88, 88, 'starChart'),
    side_halo: is('feature', 88, 88, 'pearl'),
    side_bonds: is('feature', 88, 88, 'redThread'),
    side_anew: is('feature', 88, 88, 'recall'),
    fontui_partner_txt_02: word('plain:点亮', 90, 44),
    fontui_partner_txt_04: word('plain:突破', 90, 44),
    partner_window_08_6: is('card', 200, 280, '0'),
    ...numbered('xhb_0', 6, () => is('ribbon', 300, 72)),
  },
  // Backgrounds for portraits of talents (staff members). The talent's quality decides which background is shown.
  'ui/bg': {
    ...Object.fromEntries(
      ['green_01:garden', 'blue_00:river', 'purlie_04:night', 'orange_03:room', 'gules_02:harbour', 'purlie_05:city']
        .map((entry) => entry.split(':'))
        .map(([name, look]) => [`partner_img_${name}`, is('scene', 750, 1624, look)]),
    ),
    ...numbered('partner_img_quality_0', 6, () => is('glow', 480, 480)),
  },
  'ui/talentRecruit': {
    recruit_window_02: is('glow', 480, 480, 'rays'),
    recruit_window_02_1: is('glow', 480, 480),
  },
  'single/talent': {
    ...numbered('partner_window_08_0', 6, (n) => is('card', 200, 280, n)),
    ...numbered('partner_img_00_', 6, () => is('row', 180, 54)),
    ...numbered('partner_img01_', 6, () => is('nameBar', 180, 36)),
  },
};

/**
 * Keep the narrow patterns before the broad last one. Its second half isn't tied to a folder, so
 * it also fits paths such as `single/talent/partner_window_08_03.png`, which the first rule draws
 * as card 3 and not as a cell. It doesn't fit backgrounds such as `partner_img_green_01`, because
 * a 0 or 1 must follow `img`, with at most an underscore and a 0 between.
 */
export const rules: readonly Rule[] = [
  [/^single\/talent\/partner_window_08_0/, (name) => is('card', 200, 280, lastNumber(name))],
  [/^single\/talent\/partner_img/, (name) => is('plate', 180, 54, lastNumber(name))],
  [/^ui\/talent\/hb_X/, (name) => is('ball', 64, 64, lastNumber(name))],
  [/(^ui\/talent\/xhb_|partner_(window_08|img_?0?[01])_?)/, (name) => is('cell', 112, 112, lastNumber(name))],
];

/**
 * `imgTalentBg` names four pictures of the same talent, in different folders and with different
 * endings, so a new value needs all four. Skills and aureoles both take their icons from
 * `ui/skill`.
 */
export const columns: readonly Column[] = [
  ['TalentRef', 'imgTalentBg', 'ui/personnel/head/*_head.png'],
  ['TalentRef', 'imgTalentBg', 'ui/personnel/setPainting/*.png'],
  ['TalentRef', 'imgTalentBg', 'ui/personnel/setPaintingSmall/*big.png'],
  ['TalentRef', 'imgTalentBg', 'ui/personnel/setPaintingLarge/*big.png'],
  ['TalentRef', 'recommendBuildPic', 'ui/building/*.png'],
  ['SkillConfigRef', 'icon', 'ui/skill/*.png'],
  ['TalentAureoleRef', 'icon', 'ui/skill/*.png'],
];

/**
 * The ball rule above draws `hb_X1` to `hb_X5`. The animation parts are strings because some end
 * in a letter, as in `ycjs_3b.sk`.
 */
export const composed: Composed = {
  'ui/talent/hb_X*.png': [1, 2, 3, 4, 5],
  'effect/talentGet/ycjs_*.sk': ['1', '2', '3', '3b'],
  'effect/talentStarUpgrade/ycsx_*.sk': ['1', '2', '2b'],
};
