/** Placeholder picture for the mystery boxes, drawn by code. */
import { item, type Pictures } from '../looks';

export const pictures: Pictures = { 'ui/pucky': { box: item('礼盒', 136) } };
