/** Placeholder pictures for frames, panels, bars and headings, drawn by code. All of them can be stretched. */
import { curl, meander, ruyi } from '../brush/ornaments';
import { gold, ink, lacquer, paper } from '../brush/palette';
import {
  across,
  aside,
  bothSides,
  box,
  cast,
  corners,
  disc,
  down,
  faded,
  fill,
  goldDown,
  type Job,
  lines,
  type Painter,
  type Pen,
  plaque,
  round,
  stroke,
} from '../brush/pen';

/** Draws a gold line with dark edges, so that it is visible on red and on paper. */
function gilded(pen: Pen, height: number, width: number) {
  // Strokes the current path twice, so the caller has to set a path first. The dark line is 1
  // wider and shows by 0.5 on each side. `height` is that of the whole picture, so the shine runs
  // over the full frame.
  stroke(pen, faded(gold.deep, 0.8), width + 1);
  stroke(pen, goldDown(pen, 0, height), width);
}

/** Draws the frame of a dialog: a red border around a sheet of paper. */
function frame(pen: Pen, { width, height, look }: Job) {
  const small = look === 'small';
  const rim = small ? 7 : 11;
  const bite = small ? 7 : 10;
  const edge = 3;
  // The border stays 3 away from the top and the sides and 5 from the bottom, because the shadow
  // falls downwards and would be cut off at the edge of the picture.
  plaque(pen, edge, edge, width - edge * 2, height - edge * 2 - 2, bite);
  cast(pen, down(pen, 0, height, [lacquer.light, lacquer.bright, lacquer.base, lacquer.dark]), 4, 2, '#2a0d0899');
  plaque(pen, edge + 1.5, edge + 1.5, width - edge * 2 - 3, height - edge * 2 - 5, bite);
  gilded(pen, height, small ? 1.2 : 1.8);

  // The paper starts at 3 + 11 = 14 in the large frame and at 3 + 7 = 10 in the small one. The
  // extra 2 taken off the height matches the larger gap at the bottom.
  const inner = edge + rim;
  const [w, h] = [width - inner * 2, height - inner * 2 - 2];
  box(pen, inner, inner, w, h, small ? 4 : 6);
  fill(pen, paper.base);
  aside(pen, () => {
    // Shadow of the red border on the paper.
    box(pen, inner, inner, w, h, small ? 4 : 6);
    pen.clip();
    // The lines are centred on the paper's edge and the clip hides their outer half, so a width of
    // `reach * 2` goes `reach` inwards. Near the edge all four overlap, at a distance of 6 just
    // the first is left, and so the shadow gets softer inwards.
    for (const [reach, alpha] of [
      [7, 0.05],
      [5, 0.07],
      [3, 0.1],
      [1.5, 0.14],
    ]) {
      box(pen, inner, inner, w, h, small ? 4 : 6);
      stroke(pen, faded('#5b2a12', alpha), reach * 2);
    }
  });
  // The gold line comes after the shadow, so that the shadow does not darken it. It needs its own
  // path, because the clip ended together with `aside`.
  box(pen, inner, inner, w, h, small ? 4 : 6);
  gilded(pen, height, 1.2);
  const line = inner + (small ? 4.5 : 7);
  plaque(pen, line, line, width - line * 2, height - line * 2 - 2, small ? 4 : 7);
  stroke(pen, faded(gold.dark, 0.45), 0.9);
  // The height is 2 less here for the same reason as above, so the lower ornaments sit on the
  // border like the upper ones. The small frame has no room for them.
  if (!small) corners(pen, width, height - 2, () => cornerPiece(pen));
}

/** Draws the golden ornament in a corner of a dialog's frame. */
function cornerPiece(pen: Pen) {
  pen.beginPath();
  pen.moveTo(4, 15);
  // Goes counterclockwise from (4, 15) to (15, 4) around the corner point (4, 4). This cuts a
  // quarter circle out of the ornament, which follows the notched corner of the frame.
  pen.arc(4, 4, 11, Math.PI / 2, 0, true);
  pen.lineTo(38, 4);
  pen.bezierCurveTo(38, 13, 30, 15, 26, 14);
  pen.bezierCurveTo(28, 22, 22, 28, 14, 26);
  pen.bezierCurveTo(15, 30, 13, 38, 4, 38);
  pen.closePath();
  cast(pen, down(pen, 2, 38, [gold.pale, gold.light, gold.base, gold.dark]), 2, 1, '#3a120a88');
  stroke(pen, gold.deep, 0.9);
  pen.lineCap = 'round';
  // The two curls have x and y swapped, so one lies in each arm of the ornament.
  for (const [x, y, radius, start] of [
    [27, 9, 3.6, Math.PI * 0.9],
    [9, 27, 3.6, Math.PI * 0.6],
  ]) {
    curl(pen, x, y, radius, 1.2, start);
    stroke(pen, faded(gold.deep, 0.85), 1.1);
  }
  disc(pen, 17.5, 17.5, 3.2);
  fill(pen, round(pen, 16.5, 16.5, 4, [lacquer.light, lacquer.base]));
  stroke(pen, gold.deep, 0.7);
}

/**
 * `ground` runs from top to bottom, `rim` is the outer line, `line` the inner one and `corner` the
 * pattern. The dark ground is partly transparent, so the picture behind it shines through.
 */
const panels: Record<string, { ground: string[]; line: string; rim: string; corner: string }> = {
  '': { ground: ['#fffaf0', '#f9efdb'], line: faded(gold.dark, 0.5), rim: '#d8bf94', corner: faded(gold.dark, 0.7) },
  dark: { ground: ['#2b1d1acc', '#201513d9'], line: faded(gold.base, 0.4), rim: '#6d4a2a', corner: gold.base },
  red: {
    ground: [lacquer.bright, lacquer.base, lacquer.dark],
    line: faded(gold.light, 0.45),
    rim: gold.base,
    corner: gold.light,
  },
};

function panel(pen: Pen, { width, height, look }: Job) {
  // An unknown `look` gets the light panel instead of an error, so that entry has to stay in the
  // table.
  const { ground, line, rim, corner } = panels[look] ?? panels[''];
  box(pen, 2, 2, width - 4, height - 4, 8);
  fill(pen, down(pen, 0, height, ground));
  stroke(pen, rim, 1.6);
  plaque(pen, 6, 6, width - 12, height - 12, 5);
  stroke(pen, line, 0.9);
  corners(pen, width, height, () => {
    meander(pen, 8.5, 8.5, 10);
    stroke(pen, corner, 1.1);
  });
}

/**
 * Exported under the name `paper`, which is already taken in this file by the imported colours.
 */
function sheet(pen: Pen, { width, height }: Job) {
  box(pen, 3, 2, width - 6, height - 7, 4);
  cast(pen, down(pen, 0, height, ['#fffbf0', paper.base]), 4, 2, '#4a2a1455');
  stroke(pen, paper.edge, 1);
  box(pen, 9, 8, width - 18, height - 19, 2);
  stroke(pen, faded(lacquer.bright, 0.45), 1.4);
  box(pen, 12.5, 11.5, width - 25, height - 26, 1);
  stroke(pen, faded(lacquer.bright, 0.3), 0.7);
  // The sheet leaves 2 free at the top and 5 at the bottom for its shadow. Taking that difference
  // of 3 off the height gives the lower corners the same distance to the sheet as the upper ones.
  corners(pen, width, height - 3, () => {
    meander(pen, 16, 15, 15);
    stroke(pen, faded(lacquer.bright, 0.45), 1.3);
  });
}

/**
 * A chosen row differs only in colour and in the strength of its lines. The boxes are the same, so
 * a row does not jump when it is switched on.
 */
function row(pen: Pen, { width, height, look }: Job) {
  const on = look === 'on';
  box(pen, 2, 1.5, width - 4, height - 5, 9);
  cast(pen, down(pen, 0, height, on ? ['#fff3cf', '#f6d893'] : ['#fffcf4', '#f7ecd5']), 2, 1.5, '#6b43224d');
  stroke(pen, on ? gold.dark : '#ddc59c', on ? 1.8 : 1.1);
  box(pen, 5.5, 5, width - 11, height - 12, 6);
  stroke(pen, faded(on ? gold.dark : gold.base, on ? 0.6 : 0.35), 0.8);
}

/** Draws a dark band that fades out at both ends. */
function tip(pen: Pen, { width, height }: Job) {
  pen.beginPath();
  pen.rect(0, 2, width, height - 4);
  // The last two digits of each colour are its opacity: nothing at the ends, most in the middle.
  // The gold lines below fade out in the same way, or their ends would stick out of the band.
  fill(pen, across(pen, 0, width, ['#24171400', '#241714dd', '#241714ee', '#241714dd', '#24171400']));
  for (const y of [3, height - 3]) {
    lines(pen, [
      [0, y],
      [width, y],
    ]);
    stroke(
      pen,
      across(pen, 0, width, [faded(gold.base, 0), gold.base, gold.light, gold.base, faded(gold.base, 0)]),
      1.4,
    );
  }
}

/** Draws a speech bubble for a character at the lower left. */
function bubble(pen: Pen, { width, height }: Job) {
  // The lowest 16 belong to the tail and the shadow, so text has to end above this line.
  const bottom = height - 16;
  pen.beginPath();
  // The start is the left edge at 3 plus the radius of 13, which is exactly where the last arc
  // ends. The tail is part of the same outline, so the border and the shadow run around it without
  // a seam.
  pen.moveTo(16, 3);
  pen.arcTo(width - 3, 3, width - 3, bottom, 13);
  pen.arcTo(width - 3, bottom, 3, bottom, 13);
  pen.lineTo(34, bottom);
  pen.quadraticCurveTo(26, height - 6, 14, height - 4);
  pen.quadraticCurveTo(20, height - 10, 19, bottom);
  pen.arcTo(3, bottom, 3, 3, 13);
  pen.arcTo(3, 3, width, 3, 13);
  pen.closePath();
  cast(pen, '#fffbf1', 3, 1.5, '#4a2a1455');
  stroke(pen, '#c9a66f', 1.5);
}

function input(pen: Pen, { width, height }: Job) {
  box(pen, 1.5, 1.5, width - 3, height - 3, 8);
  // The darker colour at the top looks like a shadow from the upper edge, so the field seems
  // pressed into the paper.
  fill(pen, down(pen, 0, height, ['#e3cfa9', '#f3e5c9', '#f9efdc', '#faf1df']));
  stroke(pen, '#b9945f', 1.5);
  box(pen, 4, 4, width - 8, height - 8, 6);
  stroke(pen, '#ffffff88', 0.8);
}

/** Draws a gradient that lets scrolled content fade out at the lower end of its list. */
function fade(pen: Pen, { width, height, look }: Job) {
  pen.beginPath();
  pen.rect(0, 0, width, height);
  // The transparent end uses the same hue as the solid one, so only the opacity changes on the way
  // down. Paper becomes fully solid, while the dark kinds stop at 0.88 and 0.96. The hue has to
  // fit the background of the list.
  const colors =
    look === 'dusk'
      ? [0, 0.5, 0.8, 0.88].map((part) => faded('#2b0f0c', part))
      : look === 'dark'
        ? [0, 0.8, 0.96].map((part) => faded('#241714', part))
        : [faded(paper.base, 0), faded(paper.base, 0.8), paper.base];
  fill(pen, down(pen, 0, height, colors));
}

/**
 * Exported as `fill`, a name that the imported drawing function already uses here. Any `look`
 * other than "white" gives a dark, partly transparent layer.
 */
function flat(pen: Pen, { width, height, look }: Job) {
  pen.fillStyle = look === 'white' ? '#ffffff' : '#120a08a6';
  pen.fillRect(0, 0, width, height);
}

/** Draws the bright frame around a selected thing. */
function selected(pen: Pen, { width, height }: Job) {
  // The glow is made of three lines on the same edge, 14, 10 and 6 wide, which overlap and get
  // stronger towards the frame. The widest reaches 7 outwards, just as far as the box is away from
  // the edge of the picture.
  for (const [spread, alpha] of [
    [7, 0.12],
    [5, 0.2],
    [3, 0.3],
  ]) {
    box(pen, 7, 7, width - 14, height - 14, 10);
    stroke(pen, faded('#ffd35c', alpha), spread * 2);
  }
  box(pen, 7, 7, width - 14, height - 14, 10);
  stroke(pen, gold.deep, 4.6);
  stroke(pen, down(pen, 0, height, ['#fff6cf', '#ffdf85', '#f4b83c']), 3.2);
  corners(pen, width, height, () => {
    lines(pen, [
      [4, 22],
      [4, 10],
      [10, 4],
      [22, 4],
    ]);
    stroke(pen, '#fff3c0', 2.4);
  });
}

// ---- headings, bars and other screen parts

function title(pen: Pen, { width, height, look }: Job) {
  if (look === 'small') return smallTitle(pen, width, height);
  const middle = width / 2;
  const top = 7;
  const bottom = height - 9;
  // The wings come before the red board, because the board has to cover their inner ends at x =
  // 60.
  bothSides(pen, middle, () => titleWing(pen, height));
  // The board has a point at each end, at y = height / 2 - 1. That is the middle between the top
  // at 7 and the bottom at height - 9, not the middle of the picture.
  pen.beginPath();
  pen.moveTo(54, top);
  pen.lineTo(width - 54, top);
  pen.quadraticCurveTo(width - 50, height * 0.3, width - 34, height / 2 - 1);
  pen.quadraticCurveTo(width - 50, height * 0.68, width - 54, bottom);
  pen.lineTo(54, bottom);
  pen.quadraticCurveTo(50, height * 0.68, 34, height / 2 - 1);
  pen.quadraticCurveTo(50, height * 0.3, 54, top);
  pen.closePath();
  cast(pen, down(pen, top, bottom, [lacquer.light, lacquer.bright, lacquer.base, lacquer.dark]), 5, 3, '#2a0d08aa');
  gilded(pen, height, 2.6);
  const inner = (y: number) => {
    lines(pen, [
      [66, y],
      [width - 66, y],
    ]);
    stroke(pen, faded(gold.light, 0.55), 1);
  };
  inner(top + 6);
  inner(bottom - 6);
  bothSides(pen, middle, () => {
    ruyi(pen, 68, height / 2 - 1, 20);
    fill(pen, goldDown(pen, height / 2 - 12, height / 2 + 12));
    stroke(pen, gold.deep, 0.8);
  });
}

/** Draws the golden cloud behind the left end of a heading. */
function titleWing(pen: Pen, height: number) {
  // The same middle as that of the board in `title`; if one is moved, the other has to follow.
  const middle = height / 2 - 1;
  pen.beginPath();
  pen.moveTo(60, middle - 20);
  pen.bezierCurveTo(44, middle - 26, 34, middle - 20, 32, middle - 12);
  pen.bezierCurveTo(20, middle - 18, 8, middle - 10, 12, middle);
  pen.bezierCurveTo(4, middle + 2, 3, middle + 8, 8, middle + 10);
  pen.bezierCurveTo(20, middle + 15, 28, middle + 14, 34, middle + 12);
  pen.bezierCurveTo(38, middle + 22, 48, middle + 23, 60, middle + 20);
  pen.closePath();
  cast(pen, down(pen, middle - 24, middle + 24, [gold.pale, gold.light, gold.base, gold.dark]), 3, 2, '#2a0d0877');
  stroke(pen, gold.deep, 1);
  pen.lineCap = 'round';
  curl(pen, 22, middle - 2, 6.5, 1.2, Math.PI * 1.1);
  stroke(pen, faded(gold.deep, 0.8), 1.3);
  curl(pen, 42, middle - 11, 6, 1.2, Math.PI);
  stroke(pen, faded(gold.deep, 0.8), 1.3);
}

/**
 * Each side takes up about 93: lines that get stronger up to x = 74, then a diamond around x = 84.
 * The heading's text needs its place between the two diamonds, so the width must be well above
 * 186.
 */
function smallTitle(pen: Pen, width: number, height: number) {
  const middle = height / 2;
  bothSides(pen, width / 2, () => {
    lines(pen, [
      [6, middle],
      [74, middle],
    ]);
    stroke(pen, across(pen, 6, 74, [faded(lacquer.bright, 0), lacquer.bright]), 1.6);
    lines(pen, [
      [30, middle + 4.5],
      [70, middle + 4.5],
    ]);
    stroke(pen, across(pen, 30, 70, [faded(gold.dark, 0), gold.dark]), 1);
    aside(pen, () => {
      pen.translate(84, middle);
      // A square of 12 turned by 45 degrees is about 17 wide, so the diamond goes from about 75.5
      // to 92.5 and begins just after the line.
      pen.rotate(Math.PI / 4);
      box(pen, -6, -6, 12, 12, 1.5);
      fill(pen, lacquer.bright);
      stroke(pen, gold.base, 1.4);
      disc(pen, 0, 0, 2);
      fill(pen, gold.light);
    });
  });
}

/** Draws the bar along the top or the bottom edge of a screen. */
function bar(pen: Pen, { width, height, look }: Job) {
  const top = look === 'top';
  aside(pen, () => {
    // The lower bar is the upper one turned upside down, so its gold lines lie at its upper edge.
    // Everything below is written for a bar at the top: y = 0 becomes `height`, and `height - 10`
    // becomes 10.
    if (!top) {
      pen.translate(0, height);
      pen.scale(1, -1);
    }
    const edge = height - 10;
    const [from, to] = top ? [lacquer.dark, lacquer.base] : [lacquer.deep, lacquer.base];
    pen.beginPath();
    pen.rect(0, 0, width, edge);
    // The shadow's offset needs its own sign, because the canvas does not apply the flip to
    // shadows. With 3 in both cases, the lower bar's shadow would fall onto the bar's own side
    // instead of onto the screen above.
    cast(pen, down(pen, 0, edge, [from, to, lacquer.bright]), 5, top ? 3 : -3, '#1a070488');
    // Gold lines instead of a pattern, because a pattern would blur where the bar is stretched.
    for (const [y, thick] of [
      [edge - 1, 3],
      [edge - 9, 1],
    ]) {
      lines(pen, [
        [0, y],
        [width, y],
      ]);
      stroke(pen, gold.deep, thick + 1);
      stroke(pen, thick > 2 ? gold.light : gold.base, thick);
    }
    bothSides(pen, width / 2, () => {
      // The top bar has no pattern at its ends, because buttons are there.
      for (const [index, x] of (top ? [] : [10, 42, 74]).entries()) {
        // The patterns get fainter towards the middle, with an opacity of 0.5, 0.36 and 0.22, so
        // they fade into the plain part that can be stretched.
        meander(pen, x, edge - 36, 20);
        stroke(pen, faded(gold.light, 0.5 - index * 0.14), 1.6);
      }
    });
  });
}

function divider(pen: Pen, { width, height }: Job) {
  const middle = height / 2;
  lines(pen, [
    [0, middle],
    [width, middle],
  ]);
  stroke(pen, across(pen, 0, width, [faded(gold.dark, 0), gold.dark, gold.dark, gold.dark, faded(gold.dark, 0)]), 1.2);
  // The diamonds are always 100 from the ends, however long the line is, so stretching the middle
  // does not change them.
  bothSides(pen, width / 2, () => {
    aside(pen, () => {
      pen.translate(100, middle);
      pen.rotate(Math.PI / 4);
      box(pen, -2.6, -2.6, 5.2, 5.2);
      fill(pen, lacquer.bright);
    });
  });
}

function currencyBar(pen: Pen, { width, height, look }: Job) {
  const isPlain = look === 'plain';
  // The plain bar has no border and may use the whole area; the other keeps a margin for its gold
  // line. In both, the radius is half of the bar's height, which makes the ends round: 40 high
  // gives a bar of 32 and a radius of 16.
  if (isPlain) box(pen, 0, 0, width, height, height / 2);
  else box(pen, 3, 4, width - 6, height - 8, (height - 8) / 2);
  fill(pen, down(pen, 0, height, ['#1d1110d9', '#3b2420cc']));
  if (isPlain) return;
  stroke(pen, gold.deep, 2.2);
  stroke(pen, gold.base, 1.2);
}

function nameBar(pen: Pen, { width, height }: Job) {
  pen.beginPath();
  pen.rect(0, 2, width, height - 4);
  // With the transparent colour added below, the opacity goes 0, 0.9, 0.92, 0.9, 0, so the band is
  // nearly even behind the name and fades at both ends.
  const ends = [faded(lacquer.dark, 0), faded(lacquer.dark, 0.9), faded(lacquer.dark, 0.92), faded(lacquer.dark, 0.9)];
  fill(pen, across(pen, 0, width, [...ends, faded(lacquer.dark, 0)]));
  for (const y of [3, height - 3]) {
    lines(pen, [
      [0, y],
      [width, y],
    ]);
    stroke(pen, across(pen, 0, width, [faded(gold.base, 0), gold.light, gold.light, faded(gold.base, 0)]), 1);
  }
}

function progress(pen: Pen, { width, height, look }: Job) {
  // "bar" is the bright filling, and any other `look` is the dark groove around it. The filling
  // has no border, but a pale strip near the top that makes it look round.
  if (look === 'bar') {
    box(pen, 0.5, 0.5, width - 1, height - 1, height / 2 - 0.5);
    fill(pen, down(pen, 0, height, ['#ffe9a6', '#f7bf4d', '#e58f2a', '#c8641f']));
    box(pen, 6, 3, width - 12, 4, 2);
    fill(pen, '#fffbe299');
    return;
  }
  box(pen, 1.5, 1.5, width - 3, height - 3, height / 2 - 1.5);
  fill(pen, down(pen, 0, height, ['#2d1813', '#4b2b20', '#5b382a']));
  stroke(pen, gold.deep, 2.6);
  stroke(pen, goldDown(pen, 0, height), 1.5);
}

function slider(pen: Pen, { width, height, look }: Job) {
  // Here "bar" is the round knob, unlike in `progress`, where it is the filling. Any other `look`
  // draws the groove on which the knob moves.
  if (look !== 'bar') {
    box(pen, 1.5, 2.5, width - 3, height - 5, height / 2 - 2.5);
    fill(pen, down(pen, 0, height, ['#5b382a', '#8a5b3f']));
    stroke(pen, gold.dark, 1.4);
    return;
  }
  const middle = width / 2;
  // Both coordinates come from the width, so the picture should be square. At a width of 40, the
  // knob has its middle at (20, 19) and a radius of 16, which leaves 5 below it for the shadow.
  disc(pen, middle, middle - 1, middle - 4);
  cast(pen, round(pen, middle - 5, middle - 7, middle, ['#fffdf4', '#f3dfb4', gold.base]), 3, 2, '#2a0d0888');
  stroke(pen, gold.deep, 1.4);
  ruyi(pen, middle, middle - 1, 15);
  fill(pen, lacquer.bright);
}

/** Draws the dark background that fills the browser window around the game. A gold line runs along the game's edge. */
function wall(pen: Pen, { width, height, look }: Job) {
  pen.beginPath();
  pen.rect(0, 0, width, height);
  const colors = ['#1b0907', '#2c0f0b', '#3a140e'];
  // The brightest colour has to be next to the game. It is last in the list, which suits a wall
  // whose game edge is at the right or at the bottom; the lower wall touches the game with its
  // top, so its colours are reversed.
  if (look === 'side') fill(pen, across(pen, 0, width, colors));
  else fill(pen, down(pen, 0, height, look === 'lower' ? [...colors].reverse() : colors));
  for (let y = 12, row = 0; y < height; y += 48, row++) {
    // Odd rows start 24 further right, half of the step of 48. The limit at the right keeps room
    // for a whole pattern of 24, so none is cut off there.
    for (let x = row % 2 ? 36 : 12; x < width - 24; x += 48) {
      meander(pen, x, y, 24);
      stroke(pen, faded(gold.dark, 0.16), 1.6);
    }
  }
  // The line lies 3 inside the edge that touches the game, so its dark stroke of 6 ends exactly at
  // that edge. For "side" the number is an x, for the others a y; an unknown `look` is treated
  // like "lower".
  const edge = { side: width - 3, upper: height - 3, city: height - 3, lower: 3 }[look ?? ''] ?? 3;
  lines(
    pen,
    look === 'side'
      ? [
          [edge, 0],
          [edge, height],
        ]
      : [
          [0, edge],
          [width, edge],
        ],
  );
  stroke(pen, gold.deep, 6);
  stroke(pen, look === 'city' ? gold.light : gold.base, 3);
}

/** Draws an empty book, which screens show instead of an empty list. */
function empty(pen: Pen, { width, height }: Job) {
  const middle = width / 2;
  disc(pen, middle, height - 26, 84, 12);
  fill(pen, faded(ink.wash, 0.25));
  // One page is drawn to the left of the spine and mirrored. The shadow comes earlier, so that the
  // book stands on it.
  bothSides(pen, middle, () => {
    pen.beginPath();
    pen.moveTo(middle, 66);
    pen.quadraticCurveTo(middle - 34, 44, middle - 72, 62);
    pen.lineTo(middle - 72, height - 40);
    pen.quadraticCurveTo(middle - 34, height - 58, middle, height - 34);
    pen.closePath();
    fill(pen, across(pen, middle - 72, middle, ['#fffaf0', '#efe0c3']));
    stroke(pen, ink.wash, 1.6);
    for (const step of [0, 1, 2, 3]) {
      // The lines of writing go from the spine outwards, at 16, 30, 44 and 58 from the middle.
      // Each is 1 higher than the one before, which follows the slant of the page.
      const x = middle - 16 - step * 14;
      lines(pen, [
        [x, 70 - step],
        [x, height - 60 - step],
      ]);
      stroke(pen, faded(lacquer.bright, 0.35), 1);
    }
  });
  // The two wisps above the book are outside `bothSides`, because they differ in place and size
  // and must not be mirrored.
  curl(pen, middle + 20, 34, 10, 1.2);
  stroke(pen, faded(ink.wash, 0.6), 1.6);
  curl(pen, middle - 8, 24, 7, 1.1, Math.PI * 0.2);
  stroke(pen, faded(ink.wash, 0.4), 1.4);
}

export const frames: Record<string, Painter> = {
  frame,
  panel,
  paper: sheet,
  row,
  tip,
  bubble,
  input,
  fill: flat,
  fade,
  selected,
  title,
  bar,
  divider,
  currencyBar,
  nameBar,
  progress,
  slider,
  wall,
  empty,
};
