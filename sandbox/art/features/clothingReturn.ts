/** Placeholder pictures for the clothing rerun (earlier clothing activities that open again), drawn by code. */
import { type Column, is, type Pictures, type Rule, word } from '../looks';

export const pictures: Pictures = {
  'ui/clothingReturn': {
    ztfzfk_02: is('scene', 690, 300, 'night'),
    ztfzfk_03: is('scene', 690, 300, 'garden'),
    ztfzfk_04: is('scene', 690, 300, 'city'),
    ztfzfk_09: word('red:新', 60, 44),
    ztfzfk_09_1: word('green:全', 60, 44),
    ztfzfk_14: is('dot', 20, 20, 'on'),
    ztfzfk_15: is('dot', 20, 20, 'off'),
  },
};

export const rules: readonly Rule[] = [[/^ui\/clothingReturnHead\//, (name) => is('suit', 320, 440, name)]];

export const columns: readonly Column[] = [['ClothingSuitRef', 'icon', 'ui/clothingReturnHead/*.png']];
