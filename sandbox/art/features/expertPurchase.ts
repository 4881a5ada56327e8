/**
 * Placeholder pictures for the expert packs (packs of items for real money), drawn by code: posters, and round
 * backgrounds for items.
 */
import { is, numbered, type Pictures } from '../looks';

const posters = ['room:织造行家:designs', 'harbour:车马行家:vehicle', 'city:识人行家:guild'];

export const pictures: Pictures = {
  'ui/expertPurchase': Object.fromEntries(
    posters.flatMap((look, index) => [
      [`xxdlb_0${index + 1}_1`, is('poster', 638, 300, look)],
      [`xxdlb_0${index + 1}_2`, is('panel', 638, 176, ['red', 'dark', 'red'][index])],
    ]),
  ),
  'ui/common/pj/wupin': numbered('com_yuan_quality-box_0', 7, (quality) => is('roundCell', 116, 116, quality)),
};
