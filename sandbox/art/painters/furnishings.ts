/**
 * Placeholder pictures for the furniture in players' shops, drawn by code.
 * A picture's name, such as `counterl_3_2_whole`, consists of the kind of furniture (`counter`), `l` or `r` (mirrored),
 * the shop's number, the quality, and the part that the picture shows.
 */
import { blossom, lantern, leaf, ruyi } from '../brush/ornaments';
import { amber, type Dye, dyes, gold, indigo, jade, lacquer, paper, peach, plum } from '../brush/palette';
import { aside, box, disc, down, faded, fill, type Job, lines, type Pen, round, stroke, svg } from '../brush/pen';
import { type Chance, chanceOf } from '../brush/random';
import { at, type Block, block, drum, Light, onFace, onSide, onTop, shadow } from './solids';
import { thingOf } from './thingOf';

/** Colours of the wood, from the lowest to the highest quality. */
const woods: readonly Dye[] = [
  { deep: '#94693c', base: '#cda06a', light: '#f0d2a0' },
  { deep: '#5b3620', base: '#96623b', light: '#cf9c68' },
  { deep: '#7b1b12', base: '#b93c2b', light: '#e8795a' },
  { deep: '#2a181f', base: '#5a3643', light: '#94666f' },
  { deep: '#c9808e', base: '#f6cdd2', light: '#fffafa' },
];

interface Trade {
  cloth: Dye;
  /** Names of the items that lie on the furniture. Their pictures are found by these names. */
  wares: readonly string[];
}

/** Items for sale in each shop, and the colours of the cloth on its furniture. The first entry is for shop 1. */
const trades: readonly Trade[] = [
  { cloth: peach, wares: ['胭脂', '香囊', '铜镜', '花露', '木梳', '牡丹'] },
  { cloth: plum, wares: ['绸缎', '荷包', '同心结', '团扇', '罗裙', '绣鞋'] },
  { cloth: dyes[7], wares: ['茶', '糕', '酒', '茶', '桃', '点心'] },
  { cloth: indigo, wares: ['锦缎', '长袍', '绸', '油纸伞', '纱', '折扇'] },
  { cloth: amber, wares: ['瓷瓶', '香炉', '宝匣', '珍珠', '铜镜', '瓶'] },
  { cloth: jade, wares: ['玉佩', '玉簪', '玉璧', '珍珠', '宝石', '玉佩'] },
  { cloth: dyes[8], wares: ['画卷', '古书', '湖笔', '印章', '画卷', '信笺'] },
  {
    cloth: { deep: lacquer.dark, base: lacquer.bright, light: '#eb9a7e' },
    wares: ['印章', '元宝', '香炉', '令牌', '宝石', '宝箱'],
  },
];

/** Everything that is needed to draw one piece of furniture. */
interface Make {
  pen: Pen;
  wood: Dye;
  /** Quality of the furniture, from 1 to 5. */
  tier: number;
  trade: Trade;
  light: Light;
  /**
   * Seeded from the form and the shop number only, so the quality and the part don't change the
   * seed. An icon draws its parts with one shared `chance`, so a later part continues the sequence
   * where the earlier part stopped.
   */
  chance: Chance;
}

type Draw = (make: Make) => void;

// ---- parts of several pieces of furniture

/** Draws one of the items that the shop sells. `place` is the point on which it stands. */
function ware({ pen, trade, chance }: Make, index: number, place: [number, number], size: number) {
  // The remainder makes the list repeat, so callers may pass an index beyond its end: with six
  // wares, index 7 shows the second one. The index must not be negative, because the remainder
  // would be negative too and find nothing.
  const look = trade.wares[index % trade.wares.length];
  aside(pen, () => {
    // `place` is where the item stands, so the pen's origin goes above it by 0.42 of the size,
    // which is 21 units for a size of 50.
    pen.translate(place[0], place[1] - size * 0.42);
    pen.scale(size / 100, size / 100);
    thingOf({ look, path: look }).draw(pen, dyes[(index * 3 + chance.below(2)) % dyes.length]);
  });
}

/** Draws gold lines along the edges of good furniture, and also flowers on the best. */
function trim({ pen, tier, light }: Make, solid: Block) {
  // Qualities 1 and 2 get no gold, so callers can call this for any quality.
  if (tier < 3) return;
  const { s, t, a, b, z = 0, h } = solid;
  const top = z + h;
  // Follows only the two upper edges that meet at the corner (`s + a`, `t + b`). The same path is
  // stroked twice: the light line is half as wide as the dark one, which leaves a dark border of
  // 0.9 on both sides.
  lines(pen, [at(s - a, t + b, top), at(s + a, t + b, top), at(s + a, t - b, top)]);
  stroke(pen, gold.dark, 3.6);
  lines(pen, [at(s - a, t + b, top), at(s + a, t + b, top), at(s + a, t - b, top)]);
  stroke(pen, gold.light, 1.8);
  void light;
  if (tier < 5) return;
  // Runs through -1, -0.5, 0, 0.5 and 1, which gives five flowers. `part % 1` is zero at the ends
  // and in the middle, so these three are large and pink, and the two between them are small and
  // white.
  for (let part = -1; part <= 1; part += 0.5) {
    const [x, y] = at(s + a, t + b * part, top);
    blossom(pen, x, y, part % 1 ? 7 : 10, part % 1 ? '#ffffff' : '#ee8097');
  }
}

/** Draws decorated panels on the front of a cupboard or shop counter. */
function panels({ pen, wood, tier }: Make, solid: Block, count: number) {
  onFace(pen, solid, (width, height) => {
    // Each panel is inset by 6 on both sides of its share of the width. With a width of 180 and
    // three panels, the shares are 60 wide, the boxes 48, and neighbouring boxes are 12 apart.
    const wide = width / count;
    for (let index = 0; index < count; index++) {
      box(pen, index * wide + 6, 8, wide - 12, height - 16, 3);
      fill(pen, down(pen, 0, height, [wood.deep, wood.base]));
      stroke(pen, tier > 2 ? gold.base : faded(wood.light, 0.7), 1.8);
      ruyi(pen, (index + 0.5) * wide, height / 2 - 2, Math.min(wide, height) * 0.42);
      fill(pen, tier > 2 ? gold.light : faded(wood.light, 0.75));
    }
  });
  onSide(pen, solid, (width, height) => {
    box(pen, 6, 8, width - 12, height - 16, 3);
    stroke(pen, tier > 2 ? gold.base : faded(wood.deep, 0.5), 1.8);
  });
}

/** Draws a strip of cloth over the middle of a table. Its ends hang down. */
function runner({ pen, trade, tier }: Make, top: Block, drop = 26) {
  if (tier < 2) return;
  const { cloth } = trade;
  const wide = top.b * 0.62;
  // Only `b` changes, so the strip lies at the same height as the table top and reaches across it
  // in the direction of `s`.
  const strip: Block = { ...top, b: wide };
  onTop(pen, strip, (width, depth) => {
    box(pen, 0, 0, width, depth);
    fill(pen, faded(cloth.light, 0.95));
    box(pen, 0, 5, width, depth - 10);
    stroke(pen, gold.base, 2);
  });
  // The bottom is chosen so that the upper edge of the hanging end meets the table top. For a top
  // that ends at height 62, a drop of 26 starts at 36. The sides stop at 70% of the drop and the
  // middle reaches its full length, which makes a point.
  onFace(pen, { ...strip, h: drop, z: (top.z ?? 0) + top.h - drop }, (width, height) => {
    lines(
      pen,
      [
        [0, 0],
        [width, 0],
        [width, height * 0.7],
        [width / 2, height],
        [0, height * 0.7],
      ],
      true,
    );
    fill(pen, down(pen, 0, height, [cloth.base, cloth.deep]));
    stroke(pen, gold.base, 2);
  });
}

/**
 * Legs stand on the floor, as a `z` in the given block is ignored. Their centres are 6 inside the
 * edges and they extend 4 from there, so they stay 2 within the outline. The leg with the lowest
 * `s` and `t` is painted first, so that nearer legs can cover it.
 */
function legs({ pen, wood, light }: Make, { s, t, a, b, h }: Block) {
  for (const [ds, dt] of [
    [-1, -1],
    [1, -1],
    [-1, 1],
    [1, 1],
  ]) {
    block(pen, { s: s + ds * (a - 6), t: t + dt * (b - 6), a: 4, b: 4, h }, wood, light, 1);
  }
}

/** Draws a table with some of the shop's items on it. */
function deskWith(make: Make, { s, t, a, b, h }: Block, count: number, size: number, first = 0) {
  // `h` is the height of the finished table, including its top. With 62, the legs reach from 0 to
  // 56, the apron from 44 to 56 and the top from 55 to 62. The overlap of 1 leaves no gap under
  // the top. Below 18, the apron would start beneath the floor.
  const { pen, wood, light } = make;
  shadow(pen, s, t, a, b);
  legs(make, { s, t, a, b, h: h - 6 });
  const apron: Block = { s, t, a: a - 5, b: b - 5, z: h - 18, h: 12 };
  block(pen, apron, wood, light, 1);
  const top: Block = { s, t, a, b, z: h - 7, h: 7 };
  block(pen, top, wood, light);
  trim(make, top);
  runner(make, top);
  for (let index = 0; index < count; index++) {
    // Spreads the items evenly from -0.5 to 0.5. A single item goes in the middle, since dividing
    // by `count - 1` would give 0 / 0. With `b` = 74, the outer items are about 54 from the
    // centre, and odd and even items alternate between two rows.
    const part = count > 1 ? index / (count - 1) - 0.5 : 0;
    ware(make, first + index, at(s + (index % 2 ? a * 0.3 : -a * 0.3), t + part * 1.45 * b, h), size);
  }
}

// ---- pieces of furniture

const forms: Record<string, Draw> = {
  counter_whole(make) {
    const { pen, wood, light, tier } = make;
    const desk: Block = { s: 64, t: 30, a: 26, b: 84, h: 76 };
    shadow(pen, desk.s, desk.t, 34, 90);
    block(pen, desk, wood, light);
    panels(make, desk, 3);
    const top: Block = { ...desk, a: 31, b: 90, z: 76, h: 8 };
    block(pen, top, wood, light);
    trim(make, top);
    // Unlike `ware`, this uses fixed items and the first dye, so the counter has the same things
    // in every shop. Only the quality changes two of them. The height of 84 is the desk's 76 plus
    // the 8 of its top.
    const stand = (word: string, t: number, size: number) =>
      aside(pen, () => {
        const [x, y] = at(desk.s, desk.t + t, 84);
        pen.translate(x, y - size * 0.36);
        pen.scale(size / 100, size / 100);
        thingOf({ look: word, path: word }).draw(pen, dyes[0]);
      });
    stand('账册', -64, 44);
    stand('算盘', -14, 56);
    stand(tier > 2 ? '元宝' : '铜钱', 34, 40);
    stand(tier > 3 ? '牡丹' : '茶', 68, 46);
  },

  shelf_whole(make) {
    const { pen, wood, light, tier } = make;
    const body: Block = { s: 0, t: 0, a: 26, b: 96, z: 10, h: 196 };
    shadow(pen, 0, 0, 34, 104);
    block(pen, { ...body, a: 30, b: 100, z: 0, h: 12 }, wood, light);
    block(pen, body, wood, light);
    const rows = 3;
    const columns = 4;
    onFace(pen, body, (width, height) => {
      for (let row = 0; row < rows; row++) {
        for (let column = 0; column < columns; column++) {
          // The 44 taken off the height leaves room for the row of drawers below the compartments.
          const [wide, high] = [(width - 12) / columns, (height - 44) / rows];
          box(pen, 8 + column * wide, 8 + row * high, wide - 5, high - 6, 2);
          fill(pen, down(pen, row * high, (row + 1) * high, ['#3b2119', '#6d4630']));
          stroke(pen, tier > 2 ? gold.base : faded(wood.light, 0.6), 1.4);
        }
      }
      for (let column = 0; column < columns; column++) {
        const wide = (width - 12) / columns;
        box(pen, 8 + column * wide, height - 32, wide - 5, 24, 2);
        fill(pen, down(pen, height - 32, height - 8, [wood.light, wood.base]));
        stroke(pen, faded(wood.deep, 0.8), 1.4);
        disc(pen, 8 + (column + 0.46) * wide, height - 20, 3.4);
        fill(pen, gold.light);
      }
    });
    for (let row = 0; row < rows; row++) {
      for (let column = 0; column < columns; column++) {
        // Row 0 is the highest: the rows stand at 152, 101 and 50. This step of 51 has to match
        // the height of the compartments drawn above. Indexes run from 0 to 7, so the last row
        // wraps around to the start of the list.
        ware(make, row * 2 + column, at(25, 70 - column * 46, 50 + (rows - 1 - row) * 51), 42);
      }
    }
    const crown: Block = { ...body, a: 32, b: 102, z: 206, h: 10 };
    block(pen, crown, wood, light);
    trim(make, crown);
    // Adding 66 keeps the index from being negative at `t` = -60. The indexes 6, 66 and 126 are
    // multiples of six, so the crown carries the shop's first item three times.
    if (tier > 3) for (const t of [-60, 0, 60]) ware(make, t + 66, at(0, t, 216), 46);
  },

  table_whole: (make) => deskWith(make, { s: 0, t: 0, a: 36, b: 74, h: 62 }, 4, 52),

  // Must stay before `bench_front`, because an icon paints the parts in the order of these keys
  // and the front has to cover the back. The same holds for the two tea parts.
  bench_back(make) {
    const { pen, wood, light } = make;
    const chest: Block = { s: -64, t: 0, a: 22, b: 70, h: 84 };
    shadow(pen, -64, 0, 28, 76);
    block(pen, chest, wood, light);
    panels(make, chest, 3);
    const top: Block = { ...chest, a: 26, b: 74, z: 84, h: 6 };
    block(pen, top, wood, light);
    trim(make, top);
    for (const [index, t] of [-50, -4, 44].entries()) ware(make, index + 1, at(-64, t, 90), 48);
  },
  bench_front: (make) => deskWith(make, { s: 56, t: 0, a: 27, b: 64, h: 56 }, 3, 46, 2),

  tea_back(make) {
    const { pen, wood, light, trade, tier } = make;
    const seat: Block = { s: -18, t: 0, a: 18, b: 60, h: 32 };
    shadow(pen, -18, 0, 24, 66);
    block(pen, seat, wood, light);
    onTop(pen, { ...seat, a: 14, b: 54 }, (width, depth) => {
      box(pen, 0, 0, width, depth, 5);
      fill(pen, trade.cloth.light);
      stroke(pen, trade.cloth.deep, 2);
    });
    const back: Block = { s: -38, t: 0, a: 3, b: 62, z: 30, h: 52 };
    block(pen, back, wood, light);
    panels({ ...make, tier: Math.max(tier, 2) }, back, 3);
    trim(make, back);
  },
  tea_front: (make) => deskWith(make, { s: 52, t: 0, a: 30, b: 50, h: 46 }, 3, 44),

  round_whole(make) {
    const { pen, wood, light, trade, tier } = make;
    shadow(pen, 0, 0, 62, 62);
    const stool = (s: number, t: number) => {
      shadow(pen, s, t, 18, 18);
      drum(pen, s, t, 0, 19, 30, wood, light);
      disc(pen, ...at(s, t, 30), 15, 7.5);
      fill(pen, trade.cloth.base);
    };
    // These two stools are behind the table and are painted before it. The other two are painted
    // at the end, so that they cover the table's edge.
    stool(-66, 0);
    stool(0, -66);
    drum(pen, 0, 0, 0, 26, 52, wood, light);
    drum(pen, 0, 0, 50, 72, 8, wood, light);
    const [x, y] = at(0, 0, 58);
    if (tier > 1) {
      disc(pen, x, y, 56, 28);
      fill(pen, trade.cloth.light);
      stroke(pen, tier > 2 ? gold.base : trade.cloth.deep, 2.4);
    }
    for (const [index, [s, t]] of [
      [-26, -26],
      [24, -28],
      [-28, 24],
      [22, 22],
    ].entries())
      ware(make, index, at(s, t, 58), 50);
    // The angle goes from 0 to 2.8 radians, where the sine is not negative, so the flowers follow
    // only the lower, front half of the table's rim.
    if (tier > 4)
      for (let turn = 0; turn < 9; turn++)
        blossom(pen, x + Math.cos(turn * 0.35) * 70, y + 4 + Math.sin(turn * 0.35) * 34, 8, '#ee8097');
    stool(66, 0);
    stool(0, 66);
  },

  plant_whole(make) {
    const { pen, wood, light, tier, chance } = make;
    shadow(pen, 0, 0, 34, 34);
    drum(pen, 0, 0, 0, 26, 26, wood, light);
    drum(pen, 0, 0, 26, 34, 26, tier > 2 ? { deep: '#36607d', base: '#7fb0c9', light: '#dff1f5' } : woods[1], light);
    pen.lineCap = 'round';
    svg(
      pen,
      'M0 -54C-18 -84 26 -96 4 -132C-8 -152 -2 -166 6 -184M6 -112C24 -120 34 -132 46 -140M-4 -92C-22 -100 -32 -108 -44 -112',
    );
    stroke(pen, '#4d2a19', 11);
    stroke(pen, '#7c4a2c', 7);
    for (const [x, y, size] of [
      [-48, -116, 30],
      [50, -146, 32],
      [-16, -152, 28],
      [10, -196, 38],
    ]) {
      disc(pen, x, y, size, size * 0.6);
      fill(pen, down(pen, y - size * 0.6, y + size * 0.6, ['#b4d489', '#6c9f58', '#3c6b40']));
      for (let spot = 0; spot < 9; spot++) {
        // Spots stay within the ellipse's box, slightly more above the centre than below: for size
        // 30, up to 24 sideways, 13.5 up and 10.5 down. Leaves take one more random number than
        // flowers, so the positions differ between low and high qualities.
        const [dx, dy] = [chance.between(-0.8, 0.8) * size, chance.between(-0.45, 0.35) * size];
        if (tier > 2) blossom(pen, x + dx, y + dy, tier > 4 ? 8 : 6, tier > 4 ? '#f28ba0' : '#ffe9ea');
        else leaf(pen, x + dx, y + dy, 9, chance() * 3, '#d2e6a6');
      }
    }
  },

  lamp_whole(make) {
    const { pen, wood, light } = make;
    shadow(pen, 0, 0, 16, 16);
    drum(pen, 0, 0, 0, 16, 7, wood, light);
    box(pen, -3, -96, 6, 90, 2);
    fill(pen, wood.base);
    lantern(pen, 0, -158, 56);
  },

  screen_whole(make) {
    const { pen, wood, light, tier, trade } = make;
    shadow(pen, 0, 0, 24, 104);
    for (let index = 0; index < 4; index++) {
      const fold = index % 2 ? 9 : -9;
      // The centres are 48 apart and each leaf extends 24 both ways, so the four leaves join edge
      // to edge from -96 to 96. The alternating `s` gives the zigzag of a folded screen.
      const leafOf: Block = { s: fold, t: -72 + index * 48, a: 3, b: 24, z: 6, h: 168 };
      block(pen, leafOf, wood, light);
      onFace(pen, leafOf, (width, height) => {
        box(pen, 5, 7, width - 10, height - 44, 2);
        fill(pen, down(pen, 0, height, [paper.light, paper.shade]));
        stroke(pen, tier > 2 ? gold.base : wood.deep, 2);
        svg(
          pen,
          `M6 ${height - 52}C14 ${height - 96} 24 ${height - 70} 42 ${height - 110 + index * 9}L42 ${height - 40}L6 ${height - 40}Z`,
        );
        fill(pen, faded(trade.cloth.base, 0.6));
        blossom(pen, 16 + (index % 2) * 14, 34 + index * 8, 8, tier > 3 ? '#ee8097' : faded(lacquer.bright, 0.8));
        box(pen, 5, height - 32, width - 10, 24, 2);
        fill(pen, wood.deep);
        ruyi(pen, width / 2, height - 21, 16);
        fill(pen, tier > 2 ? gold.light : wood.light);
      });
      trim(make, leafOf);
    }
  },
};

/** Draws the mark of an empty slot on the floor, where the player can place furniture. */
function plot(pen: Pen) {
  const place: Block = { s: 0, t: 0, a: 44, b: 72, h: 0 };
  onTop(pen, place, (width, depth) => {
    box(pen, 0, 0, width, depth, 14);
    fill(pen, '#fff3d644');
    pen.setLineDash([16, 10]);
    stroke(pen, '#fff3d6dd', 4);
    // The dash pattern stays set on the pen, so without this the plus sign below would be dashed
    // as well.
    pen.setLineDash([]);
  });
  const [x, y] = at(0, 0);
  disc(pen, x, y, 24, 12);
  fill(pen, '#8a2a1ccc');
  svg(pen, `M${x - 12} ${y}L${x + 12} ${y}M${x} ${y - 6}L${x} ${y + 6}`);
  stroke(pen, gold.light, 4);
}

function basket(pen: Pen, chance: Chance) {
  svg(pen, 'M-36 -34C-30 -96 30 -96 36 -34');
  stroke(pen, '#8a5330', 6);
  svg(pen, 'M-40 -36L40 -36L30 0L-30 0Z');
  fill(pen, down(pen, -36, 0, ['#d9a866', '#8f5c30']));
  stroke(pen, '#5b3620', 2);
  for (let index = 0; index < 11; index++) {
    // The first six flowers form the lower row, from -36 to 34 in steps of 14. The other five are
    // shifted by 7, so they sit above the gaps between them.
    const x = -36 + (index % 6) * 14 + (index > 5 ? 7 : 0);
    blossom(pen, x, index > 5 ? -54 : -38, 13, chance.pick(['#f28ba0', '#ffd3d4', '#f7b24e', '#ffffff']));
  }
}

/**
 * Returns the keys in `forms` of the parts that a picture shows. "benchl_3_2_back" shows only `bench_back`.
 * "benchl_3_2" is an icon and shows all parts of the bench.
 */
function partOf(name: string): string[] {
  const [form, , , part] = name.split('_');
  const kind = form.slice(0, -1);
  // The underscore in the prefix prevents a match with a longer kind that merely starts the same.
  // An unknown kind without a part gives an empty list, so nothing is drawn, but an unknown part
  // gives a key that `forms` lacks, and calling it throws.
  return part ? [`${kind}_${part}`] : Object.keys(forms).filter((key) => key.startsWith(`${kind}_`));
}

/** x and y of the middle of the floor in large pictures of furniture. Icons don't use this position. */
const ORIGIN = [200, 330] as const;

export const furnishings = {
  /** Draws a piece of furniture in full size, or smaller for its icon. */
  furnishing(pen: Pen, { width, height, look }: Job) {
    const [form, shop, tier] = look.split('_');
    aside(pen, () => {
      // Full size is 400 by 440. Pictures under half of that count as icons and are scaled; larger
      // ones keep the drawing's own size. An icon of 100 by 110 has a scale of 0.25 and is drawn
      // at 0.305.
      const scale = Math.min(width / 400, height / 440);
      const isIcon = scale < 0.5;
      if (isIcon) {
        pen.translate(width / 2, height * 0.74);
        pen.scale(scale * 1.22, scale * 1.22);
      } else pen.translate(...ORIGIN);
      // Has to come before `make`, because this name contains no shop or quality to look up.
      if (look === 'plot') return plot(pen);
      const mirrored = form.endsWith('r');
      // Flips around the origin set above, so the furniture stays in its place on the floor.
      // `Light` gets the same flag, because the flip affects the shading too.
      if (mirrored) pen.scale(-1, 1);
      const make: Make = {
        pen,
        wood: woods[Number(tier) - 1],
        tier: Number(tier),
        trade: trades[Number(shop) - 1],
        light: new Light(mirrored),
        chance: chanceOf(`${form} ${shop}`),
      };
      for (const part of partOf(look)) forms[part](make);
    });
  },

  flowerBasket(pen: Pen, { width, height, chance }: Job) {
    aside(pen, () => {
      pen.translate(width / 2, height * 0.9);
      // Only the width sets the scale, so the basket is drawn in units of a hundredth of the
      // width. The height just decides where it stands.
      pen.scale(width / 100, width / 100);
      disc(pen, 0, 0, 40, 8);
      fill(pen, round(pen, 0, 0, 40, ['#2a120a66', '#2a120a00']));
      basket(pen, chance);
    });
  },
};
