/** Placeholder pictures for the winners' banquet (players ask winners of contests for advice), drawn by code. */
import { item, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/banquet': { empty: item('圈椅', 120), flower: item('牡丹', 120) },
};
