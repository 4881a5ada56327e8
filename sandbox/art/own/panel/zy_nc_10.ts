/** Draws a plot of farm land that the player has selected. */
import type { Job, Pen } from '../../brush/pen';
import { plot } from './zy_nc_10_1';

export const draw = (pen: Pen, job: Job) => plot(pen, job, true);
