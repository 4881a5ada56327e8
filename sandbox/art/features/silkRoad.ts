/** Placeholder pictures for the silk road (players trade between cities), drawn by code. */
import { type Column, type Composed, is, numbered, type Pictures, type Rule, sign } from '../looks';

export const pictures: Pictures = {
  'ui/bg': { 'sczl_1.jpg': is('scene', 750, 1624, 'harbour') },
  'ui/noCompress/common': {
    com_arrow_green: is('arrow', 28, 28, 'up'),
    com_arrow_red: is('arrow', 28, 28, 'down'),
  },
  'ui/silkRoad': {
    sczl_03: sign('tick'),
    sczl_03_1: sign('cross'),
    sczl_img_23: is('dot', 30, 30, 'on'),
    sczl_img_23_1: is('dot', 24, 24, 'off'),
    sczl_img_24: is('thread', 80, 8, 'on'),
    ...numbered('sczl_cdx_0', 6, (pips) => is('die', 100, 100, pips)),
    cup: is('item', 200, 190, 'pot'),
    step: is('dot', 16, 16, 'off'),
    rank: is('feature', 88, 88, 'podium+camel'),
    shop: is('feature', 88, 88, 'shop+camel'),
    price: is('feature', 88, 88, 'scales'),
    auto: is('feature', 88, 88, 'camel+energy'),
    // Events on the way from city to city: a fork in the road, a person who needs help, a pedlar and a dice game.
    event1: is('feature', 96, 96, 'compass'),
    event2: is('feature', 96, 96, 'candidate'),
    event3: is('feature', 96, 96, 'parcel'),
    event4: is('feature', 96, 96, 'dice'),
    way1: is('scene', 180, 200, 'river'),
    way2: is('scene', 180, 200, 'garden'),
    way3: is('scene', 180, 200, 'night'),
  },
};

export const rules: readonly Rule[] = [
  [/^ui\/silkRoad\/city/, (name) => is('cityOnMap', 220, 190, /\d+/.exec(name)?.[0] ?? '1')],
];

export const columns: readonly Column[] = [1, 2, 3].map(
  (option): Column => ['SilkRoadTypeRef', `selectIcon${option}`, 'ui/silkRoad/*.png'],
);

export const composed: Composed = {
  'ui/bg/sczl_*.jpg': [1],
  'ui/silkRoad/event*.png': [1, 2, 3, 4],
  'ui/silkRoad/sczl_cdx_0*.png': [1, 2, 3, 4, 5, 6],
  'ui/noCompress/common/com_arrow_*.png': ['green', 'red'],
};
