/**
 * Placeholder pictures for markets where players have stalls, drawn by code. Several game servers share one market.
 */
import { type Column, type Composed, is, type Pictures, type Rule, row } from '../looks';

const plate = (grade: string) => is('namePlate', 190, 52, grade, { grid: '20,44,20,44' });
const seats = (grade: string) => is('namePlate', 110, 36, `${grade} seats`, { grid: '14,20,14,20' });
/** Returns both pictures of a flag in the cross-server market: one with space for a number, and one without. */
const flags = (kind: string) => ({
  [`kfbt_03_${kind}`]: is('flagBadge', 74, 44, kind),
  [`kfbt_04_${kind}`]: is('flagBadge', 48, 44, kind),
});

/** Backgrounds of the streets with stalls, from the street where stalls earn least to the one where they earn most. */
const streets = ['street1', 'blossomSquare', 'quay', 'eveningSquare', 'street3', 'nightSquare'];

export const pictures: Pictures = {
  'ui/bg': {
    ...Object.fromEntries(
      streets.map((look, index) => [`stall_street_${index + 1}.jpg`, is('scene', 750, 1624, look)]),
    ),
    'stall_market.jpg': is('scene', 750, 1624, 'city'),
    // Background of the screen with all stalls of the cross-server market.
    'stall_square.jpg': is('scene', 750, 1624, 'square'),
  },
  'single/activityPump': { ad_ntsq_bg_01: is('poster', 616, 800, 'night:南唐商圈:booth+lanterns+gift:去摆摊') },
  'ui/stall': {
    area_1: is('scene', 710, 322, 'city'),
    area_99: is('scene', 710, 322, 'night'),
    // Backgrounds for the text below a stall: `bt_03` if the player owns the stall, `bt_01` if another player owns it
    // and is in a guild. All other stalls use `ui/common/row.png`.
    bt_01: row(),
    bt_03: row('on'),
    bt_02_1: plate('1'),
    bt_02_2: plate('2'),
    bt_02_3: plate('3'),
    ...Object.fromEntries(
      ['1', '2', '3'].flatMap((grade) => [
        [`kfbt_05_${grade}`, plate(`${grade} full`)],
        [`kfbt_05_${grade}_1`, seats(grade)],
      ]),
    ),
    ...flags('1'),
    ...flags('2'),
    ...flags('3'),
  },
};

export const rules: readonly Rule[] = [
  // The number in the name decides what the stall sells.
  [/^(ui|single)\/stall\//, (name) => is('stall', 240, 206, /\d+/.exec(name)?.[0] ?? '0')],
];

export const columns: readonly Column[] = [
  ['StallRef', 'stallIcon', 'ui/stall/*.png'],
  ['StallRef', 'stallBG', 'ui/bg/*.jpg'],
  ['KFStallRef', 'icon', 'single/stall/*.png'],
];

export const composed: Composed = {
  'ui/stall/stall_img_ic_0*.png': [1],
  'icon/industryDecorate/*.png': [3001],
};
