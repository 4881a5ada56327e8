/** Placeholder pictures for the arena (players fight each other for better ranks), drawn by code. */
import { is, type Pictures, word } from '../looks';

export const pictures: Pictures = {
  'ui/arena': {
    arena_img_win: word('胜', 90, 90),
    arena_img_defeat: word('grey:败', 90, 90),
    arena_img_draw: word('blue:平', 90, 90),
    // Emblems of the arena's partitions (groups of ranks), the best partition first.
    ...Object.fromEntries(
      [...'云月涛渠风巷'].map((sign, index) => [
        `arena_icon_lotus_0${index}`,
        is('medallion', 96, 96, `${index % 5}:${sign}`),
      ]),
    ),
    versus: word('对', 72, 72),
    report: is('feature', 88, 88, 'scroll'),
    shop: is('feature', 88, 88, 'shop'),
    rank: is('feature', 88, 88, 'crown'),
  },
};
