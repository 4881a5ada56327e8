/** Placeholder pictures for the winners' banquet, drawn by code. */
import { item, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/banquet': { empty: item('圈椅', 120), flower: item('牡丹', 120) },
};
