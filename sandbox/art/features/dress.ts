/** Placeholder pictures for clothes, suits (sets of matching clothes) and the wardrobe, drawn by code. */
import { type Column, type Composed, is, lastNumber, type Pictures, type Rule, smallButton, tag, word } from '../looks';

/**
 * A tag's text is a colour, then a colon and the label, as in `red:佳`. The four score words follow
 * the same form, except that 完美 names no colour.
 */
export const pictures: Pictures = {
  'ui/dress': {
    btnWardrobe: is('feature', 88, 88, '衣箱'),
    btnSuit: is('feature', 88, 88, '罗裙'),
    btnShop: is('feature', 88, 88, '锦缎'),
    btnShare: is('feature', 88, 88, '书信'),
    best: tag('red:佳', 44, 34),
    dress_btn_01: is('selected', 120, 120, '', { grid: '28,28,28,28' }),
    btn_dress_nor: smallButton('plain'),
    btn_dress_sel: smallButton('red'),
  },
  'ui/dress/suit': {
    fontui_suit_img_score_01: word('完美', 220, 110),
    fontui_suit_img_score_02: word('orange:优秀', 220, 110),
    fontui_suit_img_score_03: word('blue:不错', 220, 110),
    fontui_suit_img_score_04: word('grey:失利', 220, 110),
  },
};

/**
 * A name such as `suit_1` under `icon/suitIcon` fits both the suit pattern and the garment
 * pattern, so the narrower one stands first. For tabs, `Number` drops leading zeros:
 * `dress_icon_01_sel` gives `1 on`, and `dress_icon_0999_nor` gives `999`. `slice(12)` cuts off
 * the prefix and the first digit, so that the type's own number can't be taken for the ending `_1`
 * that marks a selected tab.
 */
export const rules: readonly Rule[] = [
  [/^(ui\/item|icon\/suitIcon)\/suit_\d/, (name) => is('suit', 96, 96, name)],
  [/^dress\/clothes\//, (name) => is('garment', 360, 460, name)],
  [/^(ui\/dress\/clothesIcon|icon\/suitIcon)\//, (name) => is('garment', 120, 120, name)],
  [/^ui\/dress\/tree_score/, () => is('branch', 300, 600)],
  [
    /^ui\/dress\/dress_icon_/,
    (name) =>
      is('dressTab', 64, 64, `${Number(/\d+/.exec(name)?.[0])}${/_(1|sel)$/.test(name.slice(12)) ? ' on' : ''}`),
  ],
  [
    /^ui\/common\/(scale9_)?com_img_(style|label)_/,
    (name) => is('dressTag', 78, 38, `${name.includes('style') ? 'style' : 'label'} ${lastNumber(name)}`),
  ],
];

/**
 * The value of the column takes the place of `*` in the path. One `refId` of a garment therefore
 * leads to several files, and one `icon` of a suit to two.
 */
export const columns: readonly Column[] = [
  ['ClothingRef', 'refId', 'ui/item/*.png'],
  ['ClothingRef', 'refId', 'dress/clothes/*.png'],
  ['ClothingRef', 'refId', 'dress/newClothes/*/sk.txt'],
  ['ClothingSuitRef', 'icon', 'ui/item/*.png'],
  ['ClothingBackgroundRef', 'path', 'ui/bg/*.jpg'],
  ['ClothingSuitRef', 'icon', 'icon/suitIcon/*.png'],
  ['ClothingRef', 'bg', 'ui/bg/*.jpg'],
];

/**
 * Four endings times nine types make 36 tab names. The `0` before `*` belongs to the path, so type
 * 999 becomes `dress_icon_0999`. Label 6 is listed apart because its file name starts with
 * `scale9_`.
 */
export const composed: Composed = {
  'ui/dress/dress_icon_0*.png': ['', '_1', '_nor', '_sel'].flatMap((state) =>
    [0, 1, 2, 3, 4, 5, 6, 7, 999].map((type) => `${type}${state}`),
  ),
  'ui/common/com_img_style_0*.png': [1, 2, 3, 4, 5, 6],
  'ui/common/com_img_label_0*.png': [1, 2, 3, 4, 5],
  'ui/common/scale9_com_img_label_0*.png': [6],
};
