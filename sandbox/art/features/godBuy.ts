/** What is painted for gods who are sold. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = { 'single/godBuy': { bg: is('scene', 630, 600, 'night') } };
