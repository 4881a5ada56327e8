/** Draws the red arrow that marks low prices in the silk road feature. It points down. */
import { dyes } from '../../brush/palette';
import type { Job, Pen } from '../../brush/pen';
import { trend } from './com_arrow_green';

export const draw = (pen: Pen, job: Job) => trend(pen, job, dyes[0], Math.PI);
