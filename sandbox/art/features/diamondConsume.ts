/**
 * Placeholder picture for the diamond spending rewards (players get them for the diamonds they spend), drawn by code.
 */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = { 'single/diamondConsume': { spending: is('contest', 710, 240, '千金散尽') } };
