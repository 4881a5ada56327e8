/** Draws pictures side by side, to compare them: `npx tsx sandbox/art/sheet.ts [path …]` writes shots/art.png. */
import { mkdirSync, writeFileSync } from 'node:fs';
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { catalogue } from './catalogue';
import { paint } from './paint';

const scale = Number(process.env.SCALE ?? 2);
const most = Number(process.env.MOST ?? 260);
const wanted = process.argv.slice(2);
const known = Object.keys(catalogue);
// An argument with a file ending is a whole path. Any other argument selects all catalogue paths that contain it.
const paths = wanted.length
  ? wanted.flatMap((part) => (/\.\w+$/.test(part) ? part : known.filter((path) => path.includes(part))))
  : known;

const width = Number(process.env.WIDTH ?? 900);
const gap = 14;
const places: { path: string; x: number; y: number; canvas: Canvas; w: number; h: number }[] = [];
let [x, y, row] = [gap, gap, 0];
for (const path of paths) {
  const canvas = await paint(path, undefined, scale);
  const [full, tall] = [canvas.width / scale, canvas.height / scale];
  // Shrinks a picture until its longer side is at most `most`, and never enlarges it: 520 × 130
  // with a limit of 260 gives the factor 0.5 and so 260 × 65.
  const shrink = Math.min(1, most / Math.max(full, tall));
  const [w, h] = [full * shrink, tall * shrink];
  // Starts a new row when the picture would cross the right margin. The new row begins below the
  // tallest picture of the current one, with 12 extra for the caption, and `row` returns to 0 so
  // that it measures the new row alone.
  if (x + w > width - gap) [x, y, row] = [gap, y + row + gap + 12, 0];
  places.push({ path, x, y, canvas, w, h });
  row = Math.max(row, h);
  // Reserves a width of at least 70, because the caption below a narrow picture can be wider than
  // the picture.
  x += Math.max(w, 70) + gap;
}
const sheet = createCanvas(width * scale, (y + row + gap + 12) * scale);
const pen = sheet.getContext('2d');
pen.scale(scale, scale);
pen.fillStyle = process.env.GROUND ?? '#c9bda6';
pen.fillRect(0, 0, width, sheet.height);
for (const { path, x, y, canvas, w, h } of places) {
  pen.drawImage(canvas, x, y, w, h);
  pen.fillStyle = '#333333';
  pen.font = '8px hky';
  pen.fillText(path.replace(/^.*\//, ''), x, y + h + 9);
}
mkdirSync('shots', { recursive: true });
writeFileSync('shots/art.png', sheet.toBuffer('image/png'));
