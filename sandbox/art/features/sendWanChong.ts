/** Placeholder pictures for the pet egg gifts, which players claim at certain levels, drawn by code. */
import { is, type Pictures, row } from '../looks';

export const pictures: Pictures = {
  'ui/sendWanChong': {
    banner: is('poster', 710, 300, 'garden:灵宠相随:pets'),
    swc_01: row(),
    swc_02: row('on'),
  },
};
