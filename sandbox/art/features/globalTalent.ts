/** Placeholder pictures for the famous talents (characters whom players visit for rewards), drawn by code. */
import { type Composed, is, item, lastNumber, type Pictures, type Rule, sign, star } from '../looks';

export const pictures: Pictures = {
  'ui/globalTalent': {
    jsh_11: star('off', 48),
    jsh_11_1: star('on', 48),
    jsh_12: item('礼盒', 88),
    heart: sign('heart', 64),
    city_1: is('scene', 340, 470, 'river'),
    city_2: is('scene', 340, 470, 'night'),
    city_3: is('scene', 340, 470, 'garden'),
    city_4: is('scene', 340, 470, 'harbour'),
  },
};

/**
 * The first pattern wants `big` directly after a single digit, so `junshan_img_01` passes it by
 * and becomes a card, while `junshan_img_1big` becomes a bust.
 */
export const rules: readonly Rule[] = [
  [/^ui\/globalTalent\/junshan_img_\dbig/, () => is('bust', 320, 440)],
  [/^ui\/globalTalent\/junshan_img_0/, (name) => is('card', 300, 620, lastNumber(name))],
  [/^ui\/globalTalent\/head\//, () => is('avatarFrame', 130, 130, 'frame2')],
];

/**
 * The path supplies the leading zero: 1 becomes `junshan_img_01.png`, which the card rule above
 * picks up.
 */
export const composed: Composed = {
  'ui/globalTalent/junshan_img_0*.png': [1, 2, 3, 4, 5, 6],
};
