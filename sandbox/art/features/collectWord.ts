/** Placeholder pictures for the word collection (players collect words for rewards), drawn by code. */
import { words } from '../../tables/support/words';
import { is, type Pictures, word } from '../looks';

export const pictures: Pictures = {
  'single/collectWord': { blessings: is('contest', 710, 240, '集字纳福') },
  'ui/item': Object.fromEntries(words.map(({ refId, name }) => [String(refId), word(name, 100, 100)])),
};
