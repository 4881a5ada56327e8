/** Placeholder pictures, drawn by code, for the theatre plays in the star tower and for players who hold a title. */
import { blossom, lantern, tassel } from '../brush/ornaments';
import { type Dye, dyes, gold, lacquer, qualities } from '../brush/palette';
import {
  across,
  aside,
  bothSides,
  box,
  disc,
  down,
  faded,
  fill,
  goldDown,
  type Job,
  type Painter,
  type Pen,
  plaque,
  round,
  stroke,
  svg,
  within,
} from '../brush/pen';
import { figure } from './bearing';
import { lookOf } from './cast';
import { body, goldDye, lit, star } from './thingParts';

function curtains(pen: Pen, width: number, height: number, dye: Dye) {
  bothSides(pen, width / 2, () => {
    svg(
      pen,
      `M0 0L${width * 0.3} 0C${width * 0.26} ${height * 0.24} ${width * 0.16} ${height * 0.42} ${width * 0.06} ${height * 0.5}C${width * 0.12} ${height * 0.66} ${width * 0.1} ${height * 0.86} ${width * 0.09} ${height}L0 ${height}Z`,
    );
    fill(pen, across(pen, 0, width * 0.3, [dye.deep, dye.base, dye.light, dye.deep]));
    for (const part of [0.07, 0.14, 0.21]) {
      svg(
        pen,
        `M${width * part} 0C${width * part} ${height * 0.2} ${width * part * 0.7} ${height * 0.36} ${width * 0.05} ${height * 0.49}`,
      );
      stroke(pen, faded(dye.deep, 0.7), width * 0.006);
    }
    disc(pen, width * 0.06, height * 0.5, width * 0.022);
    fill(pen, gold.base);
  });
}

/** Draws the poster of a theatre play: two characters on a stage. The play's number in `look` sets the colours. */
function playPoster(pen: Pen, { width, height, look }: Job) {
  const number = Number(look) || 1;
  const tone = [dyes[0], dyes[2], dyes[3], dyes[1], dyes[5], dyes[4]][number % 6];
  within(
    pen,
    () => box(pen, 0, 0, width, height, width * 0.03),
    () => {
      box(pen, 0, 0, width, height);
      fill(pen, down(pen, 0, height, ['#2a1a24', tone.deep, tone.base]));
      for (const [x, way] of [
        [0.2, 0.42],
        [0.8, 0.58],
      ]) {
        svg(
          pen,
          `M${width * x} ${-height * 0.02}L${width * (way - 0.26)} ${height}L${width * (way + 0.26)} ${height}Z`,
        );
        fill(pen, down(pen, 0, height, ['#fff3c088', '#fff3c022']));
      }
      disc(pen, width / 2, height * 0.93, width * 0.44, height * 0.06);
      fill(pen, '#fff3c055');
      for (const [name, place, size, man] of [
        [`role ${number} a`, 0.66, 0.72, number % 2 === 0],
        [`role ${number} b`, 0.36, 0.8, number % 3 === 0],
      ] as const)
        aside(pen, () => {
          pen.translate(width * place, height * 1.04);
          pen.scale((height * size) / 1000, (height * size) / 1000);
          figure(pen, lookOf(name, man, 0.2));
        });
      curtains(pen, width, height, tone);
      for (let petal = 0; petal < 12; petal++)
        blossom(
          pen,
          ((petal * 83) % 100) * 0.01 * width,
          ((petal * 47) % 90) * 0.01 * height,
          width * 0.018,
          '#ffd0d6cc',
        );
    },
  );
  box(pen, width * 0.012, width * 0.012, width * 0.976, height - width * 0.024, width * 0.025);
  stroke(pen, gold.deep, width * 0.024);
  stroke(pen, goldDown(pen, 0, height), width * 0.014);
}

/** Draws the background for the name of a fame level, which players reach in the star tower. `look` is the level. */
function famePlate(pen: Pen, { width, height, look }: Job) {
  const level = Number.parseInt(look, 10) || 1;
  const { deep, base, light } = qualities[1 + ((level - 1) % 6)];
  svg(
    pen,
    `M${height * 0.5} 6L${width - 16} 6L${width - 4} ${height / 2}L${width - 16} ${height - 8}L${height * 0.5} ${height - 8}Z`,
  );
  // The background is dark almost up to its right end, so that the white text on it is readable.
  fill(pen, across(pen, 0, width, [deep, deep, base]));
  stroke(pen, gold.deep, 4);
  stroke(pen, gold.light, 2.2);
  disc(pen, height / 2, height / 2 - 1, height * 0.44);
  body(pen, lit(pen, goldDye, height * 0.5), gold.deep, 2);
  disc(pen, height / 2, height / 2 - 1, height * 0.34);
  body(pen, down(pen, 0, height, [light, base, deep]), gold.deep, 1.6);
}

/** Draws the emblem of a fame level in the star tower. Each level adds one ray. */
function fameMark(pen: Pen, { width, height, look }: Job) {
  const level = Number.parseInt(look, 10) || 1;
  const dye = qualities[1 + ((level - 1) % 6)];
  pen.translate(width / 2, height / 2);
  pen.scale(width / 100, height / 100);
  for (let ray = 0; ray < 6 + level; ray++) {
    aside(pen, () => {
      pen.rotate((ray / (6 + level)) * Math.PI * 2);
      svg(pen, 'M-5 -30L0 -47L5 -30Z');
      body(pen, gold.light, gold.deep, 1);
    });
  }
  disc(pen, 0, 0, 34);
  body(pen, lit(pen, dye, 40), gold.deep, 3);
  star(pen, 0, 1, 25, goldDye);
}

/**
 * Draws the stage on which the winner of a title or a contest stands.
 * `look` is the position of the floor, from 0 (top of the picture) to 1 (bottom).
 */
function honourStage(pen: Pen, { width, height, look }: Job) {
  const floor = Number(look) || 0.85;
  box(pen, 0, 0, width, height);
  fill(pen, down(pen, 0, height, ['#5b1712', lacquer.base, '#e08a4c', '#fbe0ac']));
  disc(pen, width / 2, height * 0.42, width * 0.46);
  fill(pen, round(pen, width / 2, height * 0.42, width * 0.46, ['#fff6d0ee', '#ffd98a66', '#ffd98a00']));
  for (let ray = 0; ray < 18; ray++)
    aside(pen, () => {
      pen.translate(width / 2, height * 0.42);
      pen.rotate((ray / 18) * Math.PI * 2);
      svg(pen, `M-6 0L${-width * 0.05} ${-width * 0.9}L${width * 0.05} ${-width * 0.9}L6 0Z`);
      fill(pen, '#fff3c01c');
    });
  if (floor < 0.8) {
    box(pen, 0, height * (floor + 0.02), width, height);
    fill(pen, down(pen, height * floor, height, ['#a8623c', '#5b2a1c', '#2a1410']));
  }
  for (const [part, half, top] of [
    [floor + 0.05, 0.46, '#f7e3b8'],
    [floor, 0.36, '#fff0cf'],
  ] as const) {
    disc(pen, width / 2, height * (part + 0.04), width * half, height * 0.045);
    fill(pen, lacquer.bright);
    disc(pen, width / 2, height * part, width * half, height * 0.045);
    fill(pen, top);
    stroke(pen, gold.base, 5);
  }
  curtains(pen, width, height, { deep: lacquer.deep, base: lacquer.bright, light: lacquer.light });
  bothSides(pen, width / 2, () => {
    lantern(pen, width * 0.36, 0, width * 0.075);
    tassel(pen, width * 0.06, height * 0.51, height * 0.07, gold.base, lacquer.bright);
  });
}

/** Draws the background for the name of an honoured player. "vacant" is grey, because nobody has the title yet. */
function honourPlate(pen: Pen, { width, height, look }: Job) {
  const isVacant = look === 'vacant';
  plaque(pen, 4, 4, width - 8, height - 10, 10);
  fill(
    pen,
    isVacant
      ? down(pen, 0, height, ['#b7aca0', '#8d8276'])
      : down(pen, 0, height, [lacquer.light, lacquer.bright, lacquer.dark]),
  );
  stroke(pen, isVacant ? '#6b625a' : gold.deep, 5);
  stroke(pen, isVacant ? '#d8cfc4' : gold.light, 2.6);
  if (!isVacant)
    bothSides(pen, width / 2, () => blossom(pen, 18, height / 2 - 1, height * 0.2, gold.light, lacquer.bright));
}

/** Draws the dark shape of a woman, which screens show while nobody has won a title or a theatre role. */
function unknownStar(pen: Pen, { width, height }: Job) {
  aside(pen, () => {
    pen.translate(width / 2, height);
    pen.scale(height / 1000, height / 1000);
    figure(pen, lookOf('unknown star', false, 0.2));
  });
  pen.globalCompositeOperation = 'source-atop';
  box(pen, 0, 0, width, height);
  fill(pen, down(pen, 0, height, ['#3a1d2a', '#1c0f18']));
}

export const theatre: Record<string, Painter> = {
  playPoster,
  famePlate,
  fameMark,
  unknownStar,
  honourStage,
  honourPlate,
};
