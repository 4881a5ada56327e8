/** Grounds of the small words that tell garments apart, and the branch that bears the stars of a contest. */
import { blossom, leaf } from '../brush/ornaments';
import { jade } from '../brush/palette';
import { box, down, faded, fill, type Painter, type Pen, stroke, svg } from '../brush/pen';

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

/** A magnolia branch without its flowers. */
function branch(pen: Pen, { width, height }: Parameters<Painter>[1]) {
  pen.scale(width / 300, height / 600);
  pen.lineCap = 'round';
  for (const [path, thick] of [
    ['M60 600C90 470 40 380 80 270C110 190 60 110 90 20', 20],
    ['M72 420C120 390 130 370 150 330M78 280C110 250 140 250 170 210M84 170C110 130 130 120 140 80', 10],
  ] as const) {
    svg(pen, path);
    stroke(pen, '#3a241c', thick + 4);
    stroke(pen, '#7a4f3c', thick);
  }
  for (const [x, y, turn] of [
    [60, 470, 2.6],
    [96, 360, 0.2],
    [70, 210, 2.8],
    [100, 110, -0.4],
    [88, 30, -1.2],
  ])
    leaf(pen, x, y, 54, turn, jade.base);
}

export const tags: Record<string, Painter> = { dressTag, branch };
