/**
 * Placeholder pictures for speech bubbles in the chat, drawn by code.
 * The player's own bubbles point to the right, those of others to the left. Festive bubbles point nowhere.
 */
import { jade, peach } from '../brush/palette';
import { cast, fill, type Job, type Pen, stroke } from '../brush/pen';

/**
 * Side margin that the tail uses: its tip lies at `width - 1` or at x = 1, nine units outside the
 * body.
 */
const EDGE = 10;
const ROUND = 13;

/**
 * Traces the outline clockwise from the top left and adds the tail partway down a side, between
 * two corners. The tail ends at y = 30 and the lower corner begins at `height - 17`, so a bubble
 * with a tail needs a height of at least 47, or its outline doubles back.
 */
function chatBubble(pen: Pen, { width, height, look }: Job) {
  const isOwn = look === 'own';
  const [left, right, bottom] = [EDGE, width - EDGE, height - 4];
  pen.beginPath();
  pen.moveTo(left + ROUND, 3);
  pen.arcTo(right, 3, right, bottom, ROUND);
  if (isOwn) {
    pen.lineTo(right, 17);
    pen.quadraticCurveTo(right + 3, 18, width - 1, 14);
    pen.quadraticCurveTo(right + 6, 26, right, 30);
  }
  pen.arcTo(right, bottom, left, bottom, ROUND);
  pen.arcTo(left, bottom, left, 3, ROUND);
  if (look === 'other') {
    pen.lineTo(left, 30);
    pen.quadraticCurveTo(left - 6, 26, 1, 14);
    pen.quadraticCurveTo(left - 3, 18, left, 17);
  }
  pen.arcTo(left, 3, right, 3, ROUND);
  pen.closePath();
  // A look other than `own` or `other` finds no entry and gets the festive colours.
  const [ground, edge] = { own: ['#eaf3dc', jade.base], other: ['#fffbf1', '#c9a66f'] }[look] ?? [
    '#fdeee6',
    peach.base,
  ];
  cast(pen, ground, 3, 1.5, '#4a2a1433');
  stroke(pen, edge, 1.5);
  if (isOwn || look === 'other') return;
  for (const [x, y] of [
    [right - 6, 8],
    [left + 6, bottom - 6],
  ]) {
    for (let petal = 0; petal < 5; petal++) {
      const angle = (petal * Math.PI * 2) / 5;
      pen.beginPath();
      pen.arc(x + Math.cos(angle) * 4, y + Math.sin(angle) * 4, 3.4, 0, Math.PI * 2);
      fill(pen, peach.base);
    }
    pen.beginPath();
    pen.arc(x, y, 2.4, 0, Math.PI * 2);
    fill(pen, peach.light);
  }
}

export const chatBubbles = { chatBubble };
