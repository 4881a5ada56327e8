/** Draws a young willow for the farm. */
import { sapling } from './sapling';

export const draw = sapling({ light: '#c8e59a', base: '#93c866', deep: '#4f8a4a' }, 4);
