/** Draws a plot of farm land: a field with grass around it. */
import { gold } from '../../brush/palette';
import { aside, down, fill, type Job, type Pen, stroke, svg } from '../../brush/pen';

const PLOT = 'M115 6C150 10 196 34 224 66C196 102 150 126 115 130C80 126 34 102 6 66C34 34 80 10 115 6Z';
const EARTH = 'M115 18C146 22 184 42 206 66C184 94 146 114 115 118C84 114 46 94 24 66C46 42 84 22 115 18Z';

/**
 * Both pictures of a plot share this painter, so a selected plot keeps its shape and only changes
 * its colours and outline. The grass leaves 6 of the 230 by 136 units free at each side, enough
 * for the outer half of the wide golden stroke.
 */
export function plot(pen: Pen, { width, height }: Job, isChosen: boolean) {
  pen.scale(width / 230, height / 136);
  svg(pen, PLOT);
  fill(pen, down(pen, 6, 130, ['#a6cf7c', '#7fb45e', '#5e9350']));
  stroke(pen, isChosen ? gold.light : '#4f7f45', isChosen ? 6 : 2.4);
  svg(pen, EARTH);
  fill(pen, down(pen, 18, 118, isChosen ? ['#b57a48', '#8d5632'] : ['#9c663c', '#74452a']));
  stroke(pen, '#4f2d1a', 2);
  aside(pen, () => {
    svg(pen, EARTH);
    pen.clip();
    // The outer furrows are longer than the field allows: with shift 70 they run to x 242, while
    // the earth ends at 206. The clip cuts them off.
    for (const shift of [-70, -35, 0, 35, 70]) {
      svg(pen, `M${58 + shift} 104C${96 + shift} 86 ${134 + shift} 56 ${172 + shift} 30`);
      stroke(pen, '#5b3520', 7);
      svg(pen, `M${56 + shift} 99C${94 + shift} 81 ${132 + shift} 51 ${170 + shift} 25`);
      stroke(pen, '#c48c5a99', 3);
    }
  });
}

export const draw = (pen: Pen, job: Job) => plot(pen, job, false);
