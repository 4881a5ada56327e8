/** Draws a young peach tree for the farm. */
import { sapling } from './sapling';

export const draw = sapling({ light: '#f8c6c0', base: '#ee9a94', deep: '#a8504a' }, 3);
