/** Placeholder pictures for red packets, drawn by code. */
import { ruyi } from '../brush/ornaments';
import { gold, lacquer, plum } from '../brush/palette';
import {
  box,
  cast,
  disc,
  down,
  faded,
  fill,
  goldDown,
  type Job,
  type Painter,
  type Pen,
  stroke,
  within,
} from '../brush/pen';

const papers: Record<string, { ground: string[]; flap: string[]; row: string[]; rim: string }> = {
  red: {
    ground: ['#d9543a', lacquer.bright, lacquer.base],
    flap: [lacquer.light, '#cf4a31'],
    row: ['#fff3ea', '#fbdccb'],
    rim: '#dc8f73',
  },
  purple: {
    ground: ['#a86f9b', plum.base, plum.deep],
    flap: ['#c793b6', '#a3668f'],
    row: ['#faf1fb', '#ead7ec'],
    rim: '#b58bb8',
  },
};

/** Draws a large red packet whose flap covers the upper part. */
function envelope(pen: Pen, { width, height, look }: Job) {
  const { ground, flap } = papers[look] ?? papers.red;
  const outline = () => box(pen, 8, 6, width - 16, height - 22, 26);
  outline();
  cast(pen, down(pen, 0, height, ground), 12, 6, '#2a0d0899');
  within(pen, outline, () => {
    const fold = height * 0.3;
    pen.beginPath();
    pen.moveTo(0, 0);
    pen.lineTo(width, 0);
    pen.lineTo(width, fold * 0.62);
    pen.quadraticCurveTo(width / 2, fold * 1.5, 0, fold * 0.62);
    pen.closePath();
    cast(pen, down(pen, 0, fold, flap), 10, 5, '#3a0f0899');
    stroke(pen, gold.base, 3);
  });
  outline();
  stroke(pen, goldDown(pen, 0, height), 3);
  box(pen, 22, 20, width - 44, height - 50, 16);
  stroke(pen, faded(gold.light, 0.45), 1.4);
  for (const x of [58, width - 58]) {
    ruyi(pen, x, height - 66, 40);
    stroke(pen, faded(gold.light, 0.7), 2);
  }
}

/** Draws the background of a red packet's list entry. */
function packetRow(pen: Pen, { width, height, look }: Job) {
  const { row, rim } = papers[look] ?? papers.red;
  box(pen, 2, 2, width - 4, height - 6, 12);
  cast(pen, down(pen, 0, height, row), 3, 2, '#4a2a1433');
  stroke(pen, rim, 1.6);
  for (const [x, y] of [
    [14, 14],
    [width - 14, height - 18],
  ]) {
    disc(pen, x, y, 3);
    fill(pen, faded(rim, 0.7));
  }
}

/**
 * Draws the background of a red packet in the chat. The chat writes a greeting on the upper part, and the name of the
 * packet on the light part below.
 */
function packetCard(pen: Pen, { width, height, look }: Job) {
  const { ground, row, rim } = papers[look] ?? papers.red;
  const outline = () => box(pen, 3, 2, width - 6, height - 8, 14);
  outline();
  cast(pen, down(pen, 0, height, row), 5, 3, '#4a2a1455');
  within(pen, outline, () => {
    box(pen, 0, 0, width, height * 0.62, 0);
    fill(pen, down(pen, 0, height * 0.62, ground.slice(0, 2)));
  });
  outline();
  stroke(pen, rim, 2);
}

export const envelopes: Record<string, Painter> = { envelope, packetRow, packetCard };
