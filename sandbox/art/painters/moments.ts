/** Placeholder pictures for frame animations, drawn by code: one picture for each frame. */
import { blossom } from '../brush/ornaments';
import { gold } from '../brush/palette';
import { aside, disc, down, faded, fill, type Painter, type Pen, round, stroke, svg } from '../brush/pen';
import { chanceOf } from '../brush/random';
import { frameCount } from '../frameAnimations';
import { things as treasure } from './things/treasure';

/**
 * Draws one moment of an animation. `part` is the time from 0 (beginning) to 1 (end).
 * The centre of the picture is at 0, 0, and the drawing reaches 80 to each side.
 */
type Moment = (pen: Pen, part: number, name: string) => void;

/** Returns an animation in which many small things rise and fade. */
function flying(draw: (pen: Pen, index: number) => void, count: number, rise: number): Moment {
  return (pen, part, name) => {
    const chance = chanceOf(name);
    for (let index = 0; index < count; index++) {
      const [x, start, size] = [chance.between(-62, 62), chance(), chance.between(0.16, 0.3)];
      const at = (part + start) % 1;
      aside(pen, () => {
        pen.globalAlpha = Math.min(1, at * 5, (1 - at) * 2.4);
        pen.translate(x * (0.4 + at * 0.6), 60 - at * rise);
        pen.scale(size, size);
        draw(pen, index);
      });
    }
  };
}

/** Flower that opens and stays open. */
const bloom: Moment = (pen, part) => {
  const open = Math.min(1, part * 1.2);
  disc(pen, 0, 0, 76);
  fill(pen, round(pen, 0, 0, 76, [faded('#fff3f6', open * 0.7), '#ffd3e000']));
  for (let petal = 0; petal < 8; petal++)
    aside(pen, () => {
      pen.rotate(((petal / 8) * Math.PI * 2 - Math.PI / 2) * open + (petal % 2) * 0.2);
      pen.scale(0.55 + open * 0.45, 0.7 + open * 0.3);
      svg(pen, 'M0 4C-24 -16 -20 -52 0 -66C20 -52 24 -16 0 4Z');
      fill(pen, down(pen, -66, 4, ['#ffffff', '#ffeaf1', '#ef9dbb']));
      stroke(pen, '#c76a8c', 1.4);
    });
  disc(pen, 0, 0, 9);
  fill(pen, gold.light);
};

/** Rings that spread on water. */
const ripples: Moment = (pen, part) => {
  for (const start of [0, 0.33, 0.66]) {
    const at = (part + start) % 1;
    disc(pen, 0, 20, 12 + at * 64, 4 + at * 20);
    stroke(pen, faded('#cfeaff', 1 - at), 3);
  }
};

/** Lights that gather in the centre. */
const gather: Moment = (pen, part, name) => {
  const chance = chanceOf(name);
  for (let index = 0; index < 16; index++) {
    const [angle, far] = [chance() * Math.PI * 2, chance.between(40, 78) * (1 - part)];
    disc(pen, Math.cos(angle) * far, Math.sin(angle) * far, 3 + part * 2);
    fill(pen, faded('#ffe08a', 1 - part * 0.4));
  }
  disc(pen, 0, 0, 6 + part * 30);
  fill(pen, round(pen, 0, 0, 6 + part * 30, ['#ffffff', '#ffe9a8aa', '#ffcf5c00']));
};

/** Light that runs around an icon or a button. */
const ring =
  (across: number, high = across): Moment =>
  (pen, part) => {
    disc(pen, 0, 0, across, high);
    stroke(pen, '#ffe9a866', 5);
    for (let spark = 0; spark < 10; spark++) {
      const angle = (part - spark / 24) * Math.PI * 2;
      disc(pen, Math.cos(angle) * across, Math.sin(angle) * high, 6 - spark * 0.5);
      fill(pen, faded('#ffe08a', 0.8 - spark * 0.07));
    }
  };

/** Finds the animation for a folder of frames. Folders that match no entry show `flash`. */
const byWord: readonly [words: RegExp, moment: Moment][] = [
  [/score\/yulanhua/, bloom],
  [/score\/shuimian/, ripples],
  [/score\/juqi/, gather],
  [/score\/shuzi/, (pen, part) => flash(pen, part, '')],
  [/firstRecharge/, ring(42)],
  [/getNewClothes/, ring(72, 36)],
  [/gold|marketing|charge|pucky|oneYuan|month/i, flying((pen) => treasure.coin(pen), 7, 130)],
  [/soulmate|aixin/i, flying((pen) => treasure.heart(pen), 6, 130)],
  [/peopel|dress|petal/i, flying((pen) => blossom(pen, 0, 0, 44, '#f79aa6', gold.light), 8, 130)],
];

/** Star of light that appears, turns and fades. */
const flash: Moment = (pen, part) => {
  const open = Math.sin(part * Math.PI);
  disc(pen, 0, 0, 76);
  fill(pen, round(pen, 0, 0, 76, [faded('#fff3c0', open * 0.8), faded('#ffcf5c', open * 0.3), '#ffcf5c00']));
  disc(pen, 0, 0, 14 + part * 58);
  stroke(pen, faded('#fff0bd', 1 - part), 4);
  for (let ray = 0; ray < 8; ray++) {
    aside(pen, () => {
      pen.rotate((ray / 8) * Math.PI * 2 + part * 0.6);
      const length = (ray % 2 ? 46 : 74) * open;
      svg(pen, `M-4 0L0 ${-length.toFixed(2)}L4 0Z`);
      fill(pen, faded('#ffffff', open * 0.9));
    });
  }
};

/** Draws one frame of an animation. The file name is the frame's number: "3.png" is frame 3. */
const frame: Painter = (pen, { path, width, height }) => {
  const folder = path.slice(0, path.lastIndexOf('/'));
  const number = Number(/(\d+)\.\w+$/.exec(path)?.[1] ?? 0);
  const moment = byWord.find(([words]) => words.test(folder))?.[1] ?? flash;
  aside(pen, () => {
    pen.translate(width / 2, height / 2);
    pen.scale(width / 160, height / 160);
    moment(pen, number / frameCount, folder);
  });
};

export const moments: Record<string, Painter> = { animationFrame: frame };
