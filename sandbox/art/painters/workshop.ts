/** Placeholder pictures for the product development feature, drawn by code. They show how a product is made. */
import { lantern, lattice } from '../brush/ornaments';
import { amber, type Dye, gold, indigo, jade, lacquer, peach, plum } from '../brush/palette';
import { aside, box, cast, disc, down, faded, fill, type Painter, round, stroke } from '../brush/pen';
import { chanceOf } from '../brush/random';
import { figure } from './bearing';
import { lookOf } from './cast';
import { thingOf } from './thingOf';

/**
 * For each kind of product: the colours of the room where it is made, the person who works there, and the things in
 * each picture.
 */
const rooms: Record<string, { dye: Dye; master: string; isMan: boolean; things: readonly (readonly string[])[] }> = {
  1: {
    dye: peach,
    master: 'soapmaker',
    isMan: false,
    things: [
      ['花束', '药'],
      ['瓷瓶', '宝盆'],
      ['炉', '宝盆'],
      ['露', '宝盆'],
      ['匣', '印章'],
      ['香胰子', '礼盒'],
    ],
  },
  2: {
    dye: indigo,
    master: 'glassblower',
    isMan: true,
    things: [
      ['星砂', '宝盆'],
      ['宝石', '粉'],
      ['炉'],
      ['炉', '宝盆'],
      ['珍珠', '炉'],
      ['琉璃灯'],
      ['琉璃盏', '笔'],
      ['炉', '琉璃灯'],
      ['琉璃盏'],
    ],
  },
  3: {
    dye: plum,
    master: 'perfumer',
    isMan: false,
    things: [
      ['花束'],
      ['花束', '花篮'],
      ['宝盆', '花束'],
      ['炉'],
      ['露', '炉'],
      ['瓷瓶', '花束'],
      ['露', '瓷瓶'],
      ['陶'],
      ['扇', '露'],
      ['露', '结'],
    ],
  },
  4: {
    dye: jade,
    master: 'brewer',
    isMan: true,
    things: [
      ['宝盆'],
      ['蒸笼'],
      ['粉', '宝盆'],
      ['陶'],
      ['酒'],
      ['花束', '酒'],
      ['茶'],
      ['酒', '宝盆'],
      ['酒', '炉'],
      ['酒', '礼盒'],
    ],
  },
  5: {
    dye: amber,
    master: 'carver',
    isMan: true,
    things: [
      ['宝石', '袋'],
      ['灯', '琥珀'],
      ['图', '宝石'],
      ['琥珀', '木锤'],
      ['琥珀', '粉'],
      ['琥珀', '茶'],
      ['镜', '琥珀'],
      ['琥珀', '笔'],
      ['琥珀', '印章'],
      ['琥珀', '云锦'],
      ['琥珀', '钥'],
      ['琥珀', '露'],
      ['琥珀', '丝'],
      ['琥珀坠', '匣'],
    ],
  },
};

/** Draws one step of making a product. `look` is the kind of product and the index of the step, such as "1 0". */
const scene: Painter = (pen, { width, height, look }) => {
  // A kind without an entry in `rooms` makes the next line throw, because there is nothing to
  // destructure.
  const [kind, index] = look.split(' ');
  const { dye, master, isMan, things } = rooms[kind];
  // Step numbers past the end start again from the first: kind 2 has nine lists, so "2 10" shows
  // the list at index 1.
  const shown = things[Number(index) % things.length];
  // The random values depend on the whole look, so two steps that share the same things after the
  // wrap still have their own seed text.
  const chance = chanceOf(`workshop ${look}`);
  pen.beginPath();
  pen.rect(0, 0, width, height);
  fill(pen, down(pen, 0, height, [faded(dye.deep, 1), dye.base, dye.light]));

  // Window. Its position is different in each picture.
  const left = chance.between(0.5, 0.68) * width;
  // The window starts at 68% of the width at most and is 26% wide, so it ends at 94% or earlier
  // and stays inside the picture.
  box(pen, left, height * 0.1, width * 0.26, height * 0.4, 8);
  cast(pen, down(pen, height * 0.1, height * 0.5, ['#fff6d8', '#ffe3a6', '#ffd17c']), 18, 0, '#ffe9b0aa');
  lattice(pen, left, height * 0.1, width * 0.26, height * 0.4, 40, lacquer.deep, 5);
  lantern(pen, width * chance.between(0.06, 0.14), 0, 74);

  // The person is drawn after the window and before the table, so the table top hides whatever
  // reaches below 74% of the height.
  aside(pen, () => {
    pen.translate(width * chance.between(0.28, 0.36), height * 1.72);
    // Both directions use the height for their scale, so a wide picture does not stretch the
    // person.
    pen.scale(height / 620, height / 620);
    figure(pen, lookOf(master, isMan));
  });

  const top = height * 0.74;
  // The table is wider than the picture by 10 on each side and runs past the bottom, which leaves
  // only its upper edge in view.
  box(pen, -10, top, width + 20, height, 0);
  cast(pen, down(pen, top, height, [lacquer.light, lacquer.base, lacquer.deep]), 16, -6);
  pen.beginPath();
  pen.rect(0, top, width, 8);
  fill(pen, gold.light);

  const size = width / 260;
  shown.forEach((word, place) => {
    aside(pen, () => {
      // The first thing is at 62% of the width and the second at 86%. A third would be at 110%,
      // outside the picture, so the lists in `rooms` hold two words at most.
      pen.translate(width * (0.62 + 0.24 * place), top - 6 - 20 * size);
      // The shadow is 44 units below the middle of the thing, which puts it just under the table's
      // edge, as if the thing stood there.
      disc(pen, 0, 44 * size, 48 * size, 9 * size);
      fill(pen, '#2a0d0855');
      disc(pen, 0, 0, 74 * size);
      fill(pen, round(pen, 0, 0, 74 * size, [faded('#fff2c4', 0.6), '#fff2c400']));
      // The scale comes after the shadow and the glow because their measures are already
      // multiplied by `size`. Moving it up would scale them twice.
      pen.scale(size, size);
      thingOf({ look: word, path: word }).draw(pen, dye);
    });
  });
  // The frame comes last so that nothing covers it. Its line is centred on the edge of the
  // picture, so only the inner half, 3 wide, is visible.
  pen.beginPath();
  pen.rect(0, 0, width, height);
  stroke(pen, faded(gold.deep, 0.9), 6);
};

export const workshop: Record<string, Painter> = { workshop: scene };
