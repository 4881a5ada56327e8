/** Placeholder pictures for the temple, where players summon gods, drawn by code. */
import { type Column, is, numbered, type Pictures, type Rule } from '../looks';
import { statueSize } from '../painters/gods';

const numberIn = (name: string) => /\d+/.exec(name)?.[0] ?? '1';

/**
 * A statue consists of several pictures, such as `god1_body` and `god1_head`. They have the same size and are drawn on
 * top of each other. The six parts of a temple are `part1` to `part6`, or `part1_off` while a part is missing.
 */
export const rules: readonly Rule[] = [
  [
    /^(ui|single)\/temple\/god\d_/,
    (name) => is('god', statueSize.width, statueSize.height, /^god(\d)_([a-z]+)/.exec(name)?.slice(1).join(' ')),
  ],
  [
    /^ui\/temple\/part/,
    (name) => is('templePiece', 180, 180, `${numberIn(name)}${name.endsWith('off') ? ' off' : ''}`),
  ],
  [/^(ui|single)\/temple\/shrine/, (name) => is('shrine', 260, 280, numberIn(name))],
];

export const columns: readonly Column[] = [
  ['TempleStageRef', 'shenti', 'single/temple/*.png'],
  ['TempleStageRef', 'pibo', 'single/temple/*.png'],
  ...['title', 'tou', 'toushi', 'youshouchi', 'zuoshouchi'].map(
    (field): Column => ['TempleStageRef', field, 'ui/temple/*.png'],
  ),
  ['TemplePartRef', 'pic', 'ui/temple/*.png'],
  ['TemplePartRef', 'lockPic', 'ui/temple/*.png'],
  ['TempleSkillRef', 'icon', 'ui/skill/*.png'],
];

export const pictures: Pictures = {
  'ui/bg': { 'temple.jpg': is('scene', 750, 1624, 'night') },
  'ui/temple': {
    // Plates with the gods' grades. The first plate is for a god that isn't unlocked yet.
    ...numbered('wlcs_tilte_0', 7, (grade) => is('gradePlate', 190, 84, grade)),
    wlcs_btn_01: is('round', 96, 96, 'plus'),
    wlcs_btn_02: is('sign', 96, 96, 'lock'),
    glow: is('glow', 240, 240),
    ring: is('glow', 216, 216, 'rays'),
  },
};
