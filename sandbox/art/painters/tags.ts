/** The grounds of small words that tell garments apart: their letters come on top, in the same colour as the edge. */
import { blossom } from '../brush/ornaments';
import { box, down, faded, fill, type Painter, type Pen, stroke } from '../brush/pen';

/** Styles in their order, then labels. */
const colors: Record<string, readonly string[]> = {
  style: ['#e3bb62', '#74c69b', '#ef927d', '#dd82b6', '#a790e1', '#6ca8db'],
  label: ['#e3bb62', '#74c69b', '#ef927d', '#dd82b6', '#a790e1', '#9eaeff'],
};

/** Styles are round, labels are cut like a luggage tag. */
function dressTag(pen: Pen, { width, height, look }: Parameters<Painter>[1]) {
  const [kind, number] = look.split(' ');
  const color = colors[kind][Number(number) - 1] ?? colors[kind][0];
  box(pen, 1.5, 1.5, width - 3, height - 3, kind === 'style' ? height / 2 : 6);
  fill(pen, down(pen, 0, height, ['#5a3d33', '#3a2620']));
  stroke(pen, color, 2);
  if (kind === 'style') for (const x of [7, width - 7]) blossom(pen, x, height / 2, 4.5, color, '#fff3d6');
  else {
    box(pen, 5, 5, width - 10, height - 10, 3);
    stroke(pen, faded(color, 0.5), 1);
  }
}

export const tags: Record<string, Painter> = { dressTag };
