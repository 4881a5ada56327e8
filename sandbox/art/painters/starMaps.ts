/**
 * Placeholder pictures of the night sky, drawn by code: star maps, and round medallions with a zodiac animal or a
 * Chinese character.
 */
import { cloud } from '../brush/ornaments';
import { gold } from '../brush/palette';
import { aside, box, disc, down, faded, fill, type Job, type Pen, round, stroke, within } from '../brush/pen';
import { drawSign } from './zodiacSigns';

const tones = [
  ['#131a3d', '#2b3a72'],
  ['#0f2a33', '#1f5a63'],
  ['#241640', '#59397c'],
  ['#2d1322', '#7a3245'],
];

function starMap(pen: Pen, { width, height, look, chance }: Job) {
  const [deep, light] = tones[Number(look) % tones.length] ?? tones[0];
  const frame = () => box(pen, 3, 3, width - 6, height - 6, 22);
  within(pen, frame, () => {
    box(pen, 0, 0, width, height);
    fill(pen, down(pen, 0, height, [deep, light]));
    // The Milky Way.
    for (let index = 0; index < 26; index++) {
      const share = index / 25;
      const [x, y] = [width * share, height * (0.85 - 0.7 * share) + chance.between(-24, 24)];
      const size = chance.between(60, 130);
      disc(pen, x, y, size);
      fill(pen, round(pen, x, y, size, ['#ffffff1c', '#ffffff00']));
    }
    for (let star = 0; star < 160; star++) {
      disc(pen, chance() * width, chance() * height, chance.between(0.5, 1.9));
      fill(pen, faded('#fff6d6', chance.between(0.2, 0.9)));
    }
    for (let index = 0; index < 5; index++) {
      const tone = faded(light, 0.55);
      cloud(pen, chance() * width, height * chance.between(0.9, 1.04), chance.between(60, 130), tone, tone);
    }
  });
  frame();
  stroke(pen, gold.deep, 5);
  stroke(pen, gold.light, 2.4);
}

/**
 * Draws a medallion. `look` is an index in `tones`, a colon, and the number of a zodiac animal ("2:5") or a Chinese
 * character ("1:唐").
 */
function medallion(pen: Pen, { width, height, look }: Job) {
  const [tone, sign] = look.split(':');
  const [deep, light] = tones[Number(tone) % tones.length];
  const radius = Math.min(width, height) / 2 - 3;
  aside(pen, () => {
    pen.translate(width / 2, height / 2);
    disc(pen, 0, 0, radius);
    fill(pen, round(pen, 0, -radius * 0.4, radius * 1.5, [light, deep]));
    stroke(pen, gold.deep, 5);
    stroke(pen, gold.light, 2.4);
    if (Number(sign)) {
      pen.scale(radius / 54, radius / 54);
      return drawSign(pen, Number(sign) - 1);
    }
    pen.textAlign = 'center';
    pen.textBaseline = 'middle';
    pen.font = `${radius * 1.2}px fz`;
    pen.fillStyle = gold.pale;
    pen.fillText(sign, 0, radius * 0.04);
  });
}

export const starMaps = { starMap, medallion };
