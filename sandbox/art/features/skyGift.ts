/**
 * Placeholder picture for the sky gift (players choose a reward, and try their luck until they win it), drawn by code.
 */
import { item, type Pictures } from '../looks';

export const pictures: Pictures = { 'ui/skyGift': { lantern: item('天灯', 420) } };
