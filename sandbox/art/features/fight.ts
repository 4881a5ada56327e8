/** Placeholder pictures for battles, drawn by code. */
import { type Pictures, word } from '../looks';

export const pictures: Pictures = {
  'ui/fight': { crit: word('orange:暴击', 76, 46), win: word('gold:胜', 260, 130) },
};
