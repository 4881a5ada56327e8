/** Draws tags of garments, the tree on the result screen of outfit contests, and grey paper for locked story stages. */
import { blossom, leaf } from '../brush/ornaments';
import { jade } from '../brush/palette';
import { box, down, faded, fill, type Painter, type Pen, stroke, svg } from '../brush/pen';

/** Colours of the tags that describe a garment. The tag "style 1" has the first colour of `style`. */
const colors: Record<string, readonly string[]> = {
  style: ['#e3bb62', '#74c69b', '#ef927d', '#dd82b6', '#a790e1', '#6ca8db'],
  label: ['#e3bb62', '#74c69b', '#ef927d', '#dd82b6', '#a790e1', '#9eaeff'],
};

/** Draws the background of a garment's tag. `look` is the tag's kind and number, such as "style 2" or "label 2". */
function dressTag(pen: Pen, { width, height, look }: Parameters<Painter>[1]) {
  const [kind, number] = look.split(' ');
  const color = colors[kind][Number(number) - 1] ?? colors[kind][0];
  box(pen, 1.5, 1.5, width - 3, height - 3, kind === 'style' ? height / 2 : 6);
  fill(pen, down(pen, 0, height, ['#3a2825', '#1e1311']));
  fill(pen, faded(color, 0.12));
  stroke(pen, color, 2);
  if (kind === 'style') for (const x of [7, width - 7]) blossom(pen, x, height / 2, 4.5, color, '#fff3d6');
  else {
    box(pen, 5, 5, width - 10, height - 10, 3);
    stroke(pen, faded(color, 0.5), 1);
  }
}

/** Draws a young magnolia on a rock in the water. The result screen of outfit contests adds flowers to its twigs. */
function branch(pen: Pen, { width, height }: Parameters<Painter>[1]) {
  pen.scale(width / 300, height / 600);
  pen.lineCap = pen.lineJoin = 'round';
  svg(pen, 'M14 590C10 556 34 540 62 544C84 526 118 532 128 552C156 548 174 566 166 590C120 602 50 602 14 590Z');
  fill(pen, down(pen, 530, 600, ['#9aa7a4', '#5e6c6c', '#36434a']));
  stroke(pen, '#26323a', 3);
  svg(pen, 'M30 560C60 548 96 552 120 566M96 548C112 544 138 556 150 572');
  stroke(pen, '#c3cfca88', 3);
  const wood = [
    ['M92 556C104 470 62 410 84 330C104 262 62 190 78 110', 20, 17],
    ['M88 450C106 430 122 424 150 426M84 330C104 300 130 292 168 296M78 200C100 170 118 160 152 158', 10, 8],
    [
      'M82 400C66 384 54 380 40 382M86 270C70 252 60 246 46 246M78 110C76 84 82 66 94 50M80 140C66 122 60 106 58 86',
      8,
      6,
    ],
  ] as const;
  for (const [path, thick] of wood) {
    svg(pen, path);
    stroke(pen, '#3a241c', thick + 3);
  }
  // Roots on the rock.
  svg(pen, 'M84 540C74 552 60 556 48 562M98 540C108 552 122 556 136 566L92 520Z');
  stroke(pen, '#3a241c', 11);
  stroke(pen, '#7a4f3c', 7);
  for (const [path, , thin] of wood) {
    svg(pen, path);
    stroke(pen, '#7a4f3c', thin);
  }
  for (const [x, y, turn] of [
    [40, 382, 3.4],
    [46, 246, 2.9],
    [94, 50, -1.1],
    [58, 86, -2],
    [150, 426, -0.5],
    [168, 296, -0.3],
    [152, 158, -0.6],
    [70, 300, 2.7],
  ]) {
    leaf(pen, x, y, 40, turn, jade.base);
    leaf(pen, x, y, 28, turn + 0.9, jade.light);
  }
}

/** Draws the grey paper behind a stage of the story that the player hasn't unlocked yet. */
function veil(pen: Pen, { width, height }: Parameters<Painter>[1]) {
  box(pen, 2, 2, width - 4, height - 4, 8);
  fill(pen, down(pen, 0, height, ['#d8cfc3f2', '#c4b8a9f2']));
  stroke(pen, '#8f8274', 2.4);
  box(pen, 7, 7, width - 14, height - 14, 5);
  stroke(pen, '#f1e9dd99', 1.2);
}

export const tags: Record<string, Painter> = { dressTag, branch, veil };
