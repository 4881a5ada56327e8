/** What is painted for spending diamonds. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = { 'single/diamondConsume': { spending: is('contest', 710, 240, '千金散尽') } };
