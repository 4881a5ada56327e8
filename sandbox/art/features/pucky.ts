/** What is painted for the boxes. */
import { item, type Pictures } from '../looks';

export const pictures: Pictures = { 'ui/pucky': { box: item('礼盒', 136) } };
