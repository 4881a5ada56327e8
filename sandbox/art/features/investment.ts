/**
 * Placeholder pictures for product development (players develop products and sell them), drawn by code. The weather
 * icons for another feature, the guild war, are also in this file.
 */
import { InvestmentOrderRef, InvestmentRef, InvestmentStepRef } from '../../tables/investment';
import { type Composed, is, item, numbered, type Pictures, type Rule, tag } from '../looks';

export const pictures: Pictures = {
  'ui/item': { 100014: item('研制次数', 96) },
  'ui/investment': {
    // Backgrounds of products by quality.
    ...numbered('iconbg_yz_0', 5, (order) => is('cell', 140, 140, order)),
    txt_yz_f: tag('green:凡品', 68, 34),
    txt_yz_p: tag('blue:普通', 68, 34),
    txt_yz_l: tag('purple:良好', 68, 34),
    txt_yz_y: tag('orange:优秀', 68, 34),
    txt_yz_z: tag('red:卓越', 68, 34),
    gg_119: tag('orange'),
    gg_120: tag('green'),
    yf_29: tag('gold:特权', 64, 30),
    yf_29_1: tag('red:额外', 64, 30),
    yf_29_2: tag('purple:额外', 64, 30),
  },
  // Coloured strips that show the quality of a product or of furniture, the best quality first.
  'ui/noCompress/common': Object.fromEntries(
    ['red', 'orange', 'purple', 'blue', 'green'].map((color, index) => [
      `giantshop_img_quality_0${index}`,
      tag(color, 20, 120),
    ]),
  ),
  'ui/invest': {
    kfshtz_tq_ty: is('sky', 64, 64, 'sun'),
    kfshtz_tq_dy: is('sky', 64, 64, 'cloud'),
    kfshtz_tq_df: is('sky', 64, 64, 'wind'),
    kfshtz_tq_xy: is('sky', 64, 64, 'rain'),
    kfshtz_tq_xx: is('sky', 64, 64, 'snow'),
  },
};

const storyOf = (kind: number) => InvestmentStepRef.filter(({ id }) => id === kind);

export const rules: readonly Rule[] = [
  [
    /^ui\/investment\/icon\//,
    (name) => item(InvestmentRef.find(({ id }) => String(id) === name[0])?.name ?? '礼盒', 108),
  ],
  [
    /^ui\/investmentBg\//,
    (name, path) => {
      const kind = Number(path.split('/')[2]);
      const index = storyOf(kind).findIndex(({ comicGrid, process }) => `${comicGrid}_${process}` === name);
      return is('workshop', 630, 640, `${kind} ${index}`);
    },
  ],
];

export const composed: Composed = {
  'ui/investment/icon/*.png': InvestmentOrderRef.map(({ imgIcon }) => imgIcon),
  'ui/investmentBg/*.jpg': InvestmentStepRef.map(({ id, comicGrid, process }) => `${id}/${comicGrid}_${process}`),
  'effect/investment/*.sk': [
    ...new Set(InvestmentStepRef.flatMap(({ id, progressEffectName: name }) => (name ? [`${id}/${name}`] : []))),
  ],
};
