/** Placeholder picture for the mystery boxes, which contain random rewards, drawn by code. */
import { item, type Pictures } from '../looks';

export const pictures: Pictures = { 'ui/pucky': { box: item('礼盒', 136) } };
