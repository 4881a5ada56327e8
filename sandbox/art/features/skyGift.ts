/** What is painted for the sky gift. */
import { item, type Pictures } from '../looks';

export const pictures: Pictures = { 'ui/skyGift': { lantern: item('天灯', 420) } };
