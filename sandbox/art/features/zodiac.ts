/** Placeholder pictures for the zodiac (players upgrade twelve signs to strengthen their staff), drawn by code. */
import { type Column, choice, is, lastNumber, numbered, type Pictures, type Rule, word } from '../looks';

/**
 * The number before the colon repeats every four signs: sign 5 gives `1:5`, and sign 12 gives
 * `0:12`. The space that starts the string of country names fills index 0, so country 1 gets 唐 and
 * country 4 gets 越.
 */
export const pictures: Pictures = {
  'ui/zodiac': {
    jwtq_txt_gong: word('宫', 44, 44),
    jwtq_txt_sheng: word('blue:生', 44, 44),
    jwtq_img_01: choice('on', 110, 150),
    jwtq_img_02: choice('off', 110, 150),
    ...numbered('sign_', 12, (sign) => is('medallion', 96, 96, `${Number(sign) % 4}:${sign}`)),
    ...numbered('jwtq_btn_0', 4, (country) => is('medallion', 96, 96, `${country}:${' 唐凉离越'[Number(country)]}`)),
    ...numbered('point_', 4, (country) => is('medallion', 84, 84, `${country}:`)),
    ...numbered('guard_img_darkline_0', 4, () => is('thread', 80, 8, 'off')),
    ...numbered('guard_img_brightline_0', 4, () => is('thread', 80, 8, 'on')),
  },
};

/**
 * Without this rule, boards would match the `ui/zodiac/` rule in `kinds.ts` and become emblems of
 * 96 by 96.
 */
export const rules: readonly Rule[] = [[/^ui\/zodiac\/.+_board/, (name) => is('starMap', 710, 440, lastNumber(name))]];

export const columns: readonly Column[] = [['ZodiacCountryRef', 'icon', 'ui/zodiac/*.png']];
