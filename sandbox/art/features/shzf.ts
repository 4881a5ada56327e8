/**
 * Placeholder pictures for the fortune festival (players do tasks and exchange items for rewards), drawn by code. Each
 * tab has a banner and an icon.
 */
import { is, type Pictures } from '../looks';

const tabs = [
  'river:迎客招福:pouch',
  'night:花钻得福:gem',
  'city:四海福市:parcel',
  'garden:日日生福:calendar',
  'harbour:聚福成山:chest',
];

export const pictures: Pictures = {
  'single/shzf': Object.fromEntries(tabs.map((look, index) => [`top_${index + 1}`, is('poster', 710, 220, look)])),
  'ui/shzf': Object.fromEntries(
    tabs.map((look, index) => [`tab_${index + 1}`, is('feature', 88, 88, look.split(':')[2])]),
  ),
};
