/** Placeholder pictures for the manor, which players furnish, drawn by code. */
import { rooms } from '../../../src/model/manor/manorPlan';
import { pieceBox } from '../../../src/model/manor/pieceBox';
import { type FormName, forms, suits } from '../../tables/support/manorPieces';
import { type Column, type Composed, choice, is, type Pictures, type Rule, row, sign, tag } from '../looks';

/**
 * Types of furniture, which include floors, walls and gates. Each value is the piece that the icon of the type shows.
 */
const kinds = {
  11: 'floor_mo',
  12: 'wall_tang',
  13: 'stairs_stone',
  21: 'view_cherry',
  31: 'gate_red',
  32: 'around_white',
  33: 'board_wood',
  41: 'plant_tang',
  42: 'lamp_xi',
  51: 'bed_tang',
  52: 'table_mo',
  53: 'chair_xi',
  54: 'cabinet_lian',
  55: 'screen_mo',
  56: 'curio_xi',
  57: 'rug_lian',
  61: 'hang_tang',
};

export const pictures: Pictures = {
  'ui/manor': {
    home_suo_01: sign('lock'),
    home_suo_02: sign('tick'),
    home_com_window_09_01: row('on'),
    home_btn_00: choice('off', 100, 100),
    home_btn_01: choice('on', 100, 100),
    hand_remove: is('round', 92, 92, 'close'),
    hand_turn: is('round', 92, 92, 'refresh'),
    hand_ok: is('round', 92, 92, 'tick'),
    heart_off: is('sign', 64, 64, 'heart'),
    rename: is('round', 80, 80, 'rename'),
    browse: is('round', 80, 80, 'look'),
    emote: is('round', 92, 92, 'chat'),
    stick_pad: is('stick', 210, 210, 'pad'),
    stick_knob: is('stick', 92, 92, 'knob'),
    broom: is('emblem', 96, 96, 'broom'),
    prank: is('emblem', 96, 96, 'rind'),
    used: tag('green:使用中', 76, 30),
    ready: tag('red:可激活', 100, 36),
    first: tag('gold:初次制作', 150, 40),
    ...Object.fromEntries([1, 2, 3, 4].map((who) => [`zy_ly_0${who + 5}`, is('head', 96, 96, `soulmate${who}`)])),
    // Icons of the types of furniture.
    ...Object.fromEntries(
      Object.entries(kinds).flatMap(([type, look]) => [
        [`type_${type}`, is('manorIcon', 64, 64, look)],
        [`type_${type}_1`, is('manorIcon', 64, 64, look)],
      ]),
    ),
  },
  'ui/noCompress/common': { com_point_02: is('dot', 30, 30, 'off'), com_point_03: is('dot', 30, 30, 'on') },
  'single/manor': { 'wire-b': is('cellLine', 80, 40) },
};

export const rules: readonly Rule[] = [
  [
    /^single\/manor\/piece\//,
    (name) => {
      const { width, height } = pieceBox(forms[name.split('_')[0] as FormName]);
      return is('manorPiece', width, height, name);
    },
  ],
  [/^ui\/item\/manor_/, (name) => is('manorIcon', 96, 96, name.slice('manor_'.length))],
  [/^single\/manor\/mask_/, (name) => is('manorMask', 1060, 880, name.slice('mask_'.length))],
  [/^single\/manor\/area_/, (name) => is('manorArea', 560, 300, name.slice('area_'.length))],
  [/^single\/manor\/litter_/, (name) => is('manorLitter', 80, 56, name.slice('litter_'.length))],
  // Pictures of sample rooms, each with one set of matching furniture. The number in the file's name is the id of this
  // set, then two digits for the room.
  [
    /^single\/manor\/room_/,
    (name) => {
      const refId = Number(name.slice('room_'.length));
      const suit = suits.find(({ id }) => id === Math.floor(refId / 100));
      return is('manorSample', 320, 226, `${suit?.key}_${refId % 100}`);
    },
  ],
  [/^single\/manor\/suit_/, (name) => is('manorSuit', 380, 200, name.slice('suit_'.length))],
  [/^single\/manor\/ground_/, (name) => is('manorGround', 910, 1008, name.slice('ground_'.length))],
];

export const columns: readonly Column[] = [
  ['FurnitureRef', 'icon', 'single/manor/piece/*.png'],
  ['FurnitureRef', 'iconUP', 'single/manor/piece/*.png'],
  ['HomeAreaRef', 'icon', 'single/manor/*.png'],
  ['HomeAreaRef', 'iconMask', 'single/manor/*.png'],
  ['FurnitureSuitRef', 'icon', 'single/manor/*.png'],
];

/**
 * Pictures of low walls and of walls with doors. They are listed here because one field of a data table contains all
 * their names, which `columns` (above) can't read.
 */
const shapes = suits.flatMap(({ key }) =>
  ['low', 'lowDoor1', 'lowDoor2', 'highDoor1', 'highDoor2'].map((shape) => `wall_${key}_${shape}`),
);

export const composed: Composed = {
  'single/manor/piece/*.png': [...shapes, 'around_white_door', 'around_red_door'],
  'single/manor/ground_*.jpg': [0, 1, 2, 3].flatMap((column) => [`${column}_0`, `${column}_1`]),
  'single/manor/room_*.png': suits.flatMap(({ id }) => rooms.map(({ area }) => 100 * id + area)),
  'single/manor/litter_*.png': [1, 2, 3],
  'effect/manor/*.sk': ['PlayerMe', 'soulmate1', 'soulmate2', 'soulmate3', 'soulmate4'],
};
