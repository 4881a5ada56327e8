/** Bubbles, sparks, petals, steam or glints that rise over a comic, which shows how a product is made (研制坊). */
import type { RawAnimation } from '../../src/engine/anim/dragonBones';
import { panelMotions } from '../../src/model/investment/panelMotions';
import { blossom } from './brush/ornaments';
import { gold } from './brush/palette';
import { disc, fill, type Pen, round, stroke } from './brush/pen';
import { chanceOf } from './brush/random';
import { build, type SkeletonFiles } from './rig';

const glow = (colors: [string, string, string]) => (pen: Pen) => {
  disc(pen, 0, 0, 26);
  fill(pen, round(pen, 0, 0, 26, colors));
};

/** For each type of product, draws one of the bubbles, sparks or petals that rise from the product's pictures. */
const drops: Record<number, (pen: Pen) => void> = {
  1: (pen) => {
    disc(pen, 0, 0, 24);
    fill(pen, round(pen, -8, -8, 30, ['#ffffffcc', '#dff3ff55', '#a9d3ee88']));
    stroke(pen, '#ffffffcc', 2);
  },
  2: glow(['#ffffff', '#ffb84fcc', '#ff6a2a00']),
  3: (pen) => blossom(pen, 0, 0, 20, '#f79aa6', gold.light),
  4: glow(['#ffffff99', '#ffffff44', '#ffffff00']),
  5: glow(['#fffbe6', '#ffd25ccc', '#ffb02a00']),
};

const COUNT = 14;
/** Length of the animations, in frames. The client plays them at five times the normal speed. */
const LENGTH = 110;
const white = { aM: 100 };
const gone = { aM: 0 };

export function workshopMotions(path: string, image: string): SkeletonFiles {
  const kind = Number(/investment\/(\d)/.exec(path)?.[1] ?? 1);
  const chance = chanceOf(path);
  const names = Array.from({ length: COUNT }, (_, index) => `drop${index}`);
  const rising: Omit<RawAnimation, 'name'> = {
    duration: LENGTH,
    bone: names.map((name) => {
      const [x, size] = [chance.between(20, 250), chance.between(0.5, 1.6)];
      return {
        name,
        translateFrame: [
          { duration: LENGTH - 1, tweenEasing: 1, x, y: chance.between(60, 130) },
          { duration: 0, x: x + chance.between(-60, 60), y: chance.between(-200, -90) },
        ],
        scaleFrame: [
          { duration: LENGTH - 1, tweenEasing: 0, x: size * 0.4, y: size * 0.4 },
          { duration: 0, x: size, y: size },
        ],
      };
    }),
    slot: names.map((name) => ({
      name,
      colorFrame: [
        { duration: 20, tweenEasing: 0, value: gone },
        { duration: LENGTH - 50, tweenEasing: 0, value: white },
        { duration: 30, tweenEasing: 0, value: white },
        { duration: 0, value: gone },
      ],
    })),
  };
  const motions = new Set(panelMotions[kind].flat().filter(Boolean));
  return build({
    image,
    bones: [{ name: 'root', x: 0, y: 0 }, ...names.map((name) => ({ name, parent: 'root', x: 0, y: 0 }))],
    slots: names.map((name) => ({ name, bone: name, shows: ['drop'], additive: kind !== 3 })),
    pictures: [{ name: 'drop', frame: [-28, -28, 56, 56], draw: drops[kind] }],
    motions: [...motions].map((name) => ({ name, ...rising })),
  });
}
