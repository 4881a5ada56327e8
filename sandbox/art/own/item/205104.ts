/** Draws a young nanmu tree with golden leaves for the farm. */
import { sapling } from './sapling';

export const draw = sapling({ light: '#f2d27a', base: '#d9a441', deep: '#8d5a1c' }, 3);
