/** Placeholder pictures for pranks, drawn by code. Players stain each other's portraits and speech bubbles. */
import { lacquer } from '../brush/palette';
import { aside, box, disc, down, faded, fill, type Job, type Painter, type Pen, stroke, svg } from '../brush/pen';
import { type Chance, chanceOf } from '../brush/random';
import { things as table } from './things/table';
import { things as trade } from './things/trade';

interface Mess {
  color: string;
  light: string;
  /** Draws the object from which the ink or the wine was spilt, such as an inkstone. */
  source: (pen: Pen) => void;
}

const messes: Readonly<Record<string, Mess>> = {
  ink1: { color: '#1d1a24', light: '#5a5670', source: (pen) => trade.inkstone(pen) },
  ink2: { color: '#1f3f7a', light: '#7f9fd6', source: (pen) => trade.inkstone(pen) },
  wine: {
    color: '#a8323c',
    light: '#f29a8a',
    source: (pen) => table.wine(pen, { deep: lacquer.dark, base: lacquer.bright, light: lacquer.light }),
  },
};

/** Draws a stain with splashes around it. */
function blot(pen: Pen, x: number, y: number, size: number, color: string, chance: Chance) {
  aside(pen, () => {
    pen.translate(x, y);
    disc(pen, 0, 0, size, size * 0.88);
    fill(pen, color);
    for (let arm = 0; arm < 7; arm++) {
      const angle = (arm / 7) * Math.PI * 2 + chance.between(-0.3, 0.3);
      const reach = size * chance.between(1, 1.7);
      pen.beginPath();
      pen.moveTo(0, 0);
      pen.lineTo(Math.cos(angle) * reach, Math.sin(angle) * reach);
      pen.lineCap = 'round';
      stroke(pen, color, size * 0.4);
      disc(pen, Math.cos(angle) * reach, Math.sin(angle) * reach, size * chance.between(0.2, 0.34));
      fill(pen, color);
    }
  });
}

/** Draws the frame of a portrait after a prank: stained, with the inkstone or wine cup that was emptied over it. */
function prankFrame(pen: Pen, { width, height, look }: Job) {
  const { color, light, source } = messes[look] ?? messes.ink1;
  const chance = chanceOf(look);
  const radius = Math.min(width, height) / 2 - 17;
  aside(pen, () => {
    pen.translate(width / 2, height / 2);
    disc(pen, 0, 0, radius);
    stroke(pen, color, 13);
    disc(pen, 0, 0, radius - 3);
    stroke(pen, faded(light, 0.7), 2);
    for (const [angle, size] of [
      [-2.3, 12],
      [-1.2, 9],
      [-0.2, 11],
      [2.9, 10],
    ])
      blot(pen, Math.cos(angle) * radius, Math.sin(angle) * radius, size * (radius / 56), color, chance);
    for (const x of [-0.5, 0.1, 0.55]) {
      const top = -Math.sqrt(1 - x * x) * radius;
      svg(
        pen,
        `M${x * radius - 4} ${top}L${x * radius} ${top + radius * chance.between(0.3, 0.5)}L${x * radius + 4} ${top}Z`,
      );
      fill(pen, color);
    }
    pen.translate(radius * 0.5, radius * 0.56);
    pen.scale(radius / 84, radius / 84);
    pen.rotate(-0.2);
    source(pen);
  });
}

/** Draws a speech bubble with stains. */
function prankBubble(pen: Pen, { width, height, look }: Job) {
  const { color, light } = messes[look] ?? messes.ink1;
  const chance = chanceOf(`bubble ${look}`);
  box(pen, 4, 4, width - 8, height - 8, 14);
  fill(pen, down(pen, 0, height, ['#fffdf8', '#f1e6d8']));
  stroke(pen, color, 3);
  aside(pen, () => {
    box(pen, 5, 5, width - 10, height - 10, 13);
    pen.clip();
    // The stains are in the corners, because the corners keep their shape when the bubble is stretched.
    blot(pen, width - 12, 12, 8, color, chance);
    blot(pen, 13, height - 12, 6, color, chance);
    blot(pen, width - 10, height - 8, 4, faded(light, 0.8), chance);
  });
}

export const pranks: Record<string, Painter> = { prankFrame, prankBubble };
