/** Placeholder picture for the sky gift, a timed activity with prize draws, drawn by code. */
import { item, type Pictures } from '../looks';

export const pictures: Pictures = { 'ui/skyGift': { lantern: item('天灯', 420) } };
