/** Placeholder picture for the god packs (players buy a god for their temple), drawn by code. */
import { is, type Pictures } from '../looks';

export const pictures: Pictures = { 'single/godBuy': { bg: is('scene', 630, 600, 'night') } };
