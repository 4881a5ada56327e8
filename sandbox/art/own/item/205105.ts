/** Draws a young sandalwood tree for the farm. */
import { sapling } from './sapling';

export const draw = sapling({ light: '#d9a9d8', base: '#a768a8', deep: '#5b2f63' }, 4);
