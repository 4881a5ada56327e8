/** Draws a young camphor tree for the farm. */
import { sapling } from './sapling';

export const draw = sapling({ light: '#8fcf8f', base: '#4f9a5c', deep: '#27594c' }, 3);
