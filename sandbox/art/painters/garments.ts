/**
 * Placeholder pictures for garments, suits and the tabs of the wardrobe, drawn by code.
 * This file also draws characters in their clothes. Each garment consists of layers, which are drawn between the layers
 * of the body.
 */
import { createCanvas } from '@napi-rs/canvas';
import { slotNames } from '../../../src/model/dress/figure';
import { type Garment, suitsOfClothes, garments as wardrobe } from '../../tables/support/garments';
import { dyes, gold, lacquer, paper } from '../brush/palette';
import { aside, disc, down, fill, type Job, type Painter, type Pen, stroke } from '../brush/pen';
import { chanceOf } from '../brush/random';
import { clothingOf } from '../names';
import { type Frame, type Layer, ownOf } from '../own';
import { kinds } from '../wardrobe';
import type { Parts } from './bearing';
import { alone } from './clothes/alone';
import { umbrellaBehind } from './clothes/around';
import { cloakBehind, type Draw } from './clothes/robes';
import { bodice, body, type Cloth, faceHeight, hand, petticoat } from './figure';
import { hairBefore, hairBehind } from './hair';
import { face, type Person, personOf, playerFace } from './head';

/** Garments are drawn smaller by this factor when their size is measured, because that is faster. */
const GRID = 2;
// Types of garments, then variants (`cut`) of these types: a cloak is a variant of `COAT`, an umbrella is a variant of
// `HELD` (things in the hand).
const [HAIR, COAT, HELD] = [1, 7, 12];
const [CLOAK, UMBRELLA] = [2, 1];

const atHead = (draw: (pen: Pen, person: Person) => void, person: Person) => (pen: Pen) =>
  aside(pen, () => {
    pen.translate(0, -faceHeight);
    draw(pen, person);
  });

/** Layers of a dressed character, from back to front. Most layers except `body`, `hands` and `face` are garments. */
export const layerOrder = [
  'bj',
  'wt_back',
  'sc_back',
  'fx_back',
  'body',
  'hidden_1_01',
  'hidden_0_01',
  'wz',
  'xie',
  'sz',
  'xz',
  'cq',
  'ys',
  'wt',
  'xl',
  'pb',
  'hands',
  'sc',
  'face',
  'zr',
  'hd',
  'es',
  'fx',
  'ts',
  'qj',
];

/** Layers of a character that move with the head, such as hair and earrings. */
export const inHead = new Set(['fx', 'fx_back', 'face', 'ts', 'es', 'zr', 'hd']);

/** Returns the type and the cloth of a garment. If no data table has the garment, it is a dress with random colours. */
function madeOf(id: string) {
  const chance = chanceOf(`cloth ${id}`);
  const { type, cut, dye, trim, pattern, collection } = clothingOf(id) ?? {
    type: 6,
    cut: chance.below(6),
    dye: chance.below(dyes.length),
    trim: chance.below(dyes.length),
    pattern: chance.below(5),
    collection: 0,
  };
  const cloth: Cloth = { dye: dyes[dye], trim: dyes[trim], pattern, cut };
  return { type, cloth, collection };
}

/** Returns the layers that a garment adds to a character, from back to front. */
export function layersOf(id: string): readonly Layer[] {
  const own = ownOf(`garment/${id}`)?.layers;
  if (own) return own;
  const { type, cloth, collection } = madeOf(id);
  const { cut } = cloth;
  const slot = slotNames[type];
  if (type === HAIR) {
    const person = { ...personOf(chanceOf(`hair ${collection}`), false, 0.2), style: cut };
    return [
      { slot: `${slot}_back`, frame: [-124, -1020, 248, 420], draw: atHead(hairBehind, person) },
      { slot, frame: [-76, -974, 152, 160], draw: atHead(hairBefore, person) },
    ];
  }
  const { draws, frame } = kinds[type];
  const layer = (name: string, place: Frame, draw: Draw) => ({
    slot: name,
    frame: place,
    draw: (pen: Pen) => draw(pen, cloth),
  });
  const front = layer(slot, frame, draws[cut]);
  if (type === COAT && cut === CLOAK) return [layer(`${slot}_back`, frame, cloakBehind), front];
  if (type === HELD && cut === UMBRELLA) return [layer(`${slot}_back`, [-270, -1080, 400, 230], umbrellaBehind), front];
  return [front];
}

/** Moves and scales the pen so that the given area fills the picture, then calls `draw`. */
function place(pen: Pen, { width, height }: Job, [left, up, wide, tall]: Frame, draw: () => void) {
  const scale = Math.min((width * 0.94) / wide, (height * 0.94) / tall);
  aside(pen, () => {
    pen.translate(width / 2, height / 2);
    pen.scale(scale, scale);
    pen.translate(-(left + wide / 2), -(up + tall / 2));
    draw();
  });
}

/** Draws a single garment as large as the picture allows. */
function garment(pen: Pen, job: Job) {
  const worn = layersOf(job.look);
  const { type, cloth } = madeOf(job.look);
  const layers = ownOf(`garment/${job.look}`) ? worn : alone(worn, type, cloth);
  place(pen, job, paintedPart(layers), () => {
    for (const { draw } of layers) draw(pen);
  });
}

/** Returns the area where a garment is visible. It can be smaller than the frames of the garment's layers. */
function paintedPart(layers: readonly Layer[]): Frame {
  const left = Math.min(...layers.map(({ frame }) => frame[0]));
  const up = Math.min(...layers.map(({ frame }) => frame[1]));
  const wide = Math.max(...layers.map(({ frame }) => frame[0] + frame[2])) - left;
  const tall = Math.max(...layers.map(({ frame }) => frame[1] + frame[3])) - up;
  const pen = createCanvas(wide / GRID, tall / GRID).getContext('2d');
  pen.scale(1 / GRID, 1 / GRID);
  pen.translate(-left, -up);
  for (const { draw } of layers) draw(pen);
  const { data, width, height } = pen.getImageData(0, 0, Math.floor(wide / GRID), Math.floor(tall / GRID));
  const [columns, rows]: [number[], number[]] = [[], []];
  for (let index = 0; index < width * height; index++) {
    if (data[index * 4 + 3] < 40) continue;
    columns.push(index % width);
    rows.push(Math.floor(index / width));
  }
  if (!rows.length) return [left, up, wide, tall];
  const [first, last] = ends(columns);
  const [top, bottom] = ends(rows);
  return [left + first * GRID, up + top * GRID, (last - first + 1) * GRID, (bottom - top + 1) * GRID];
}

const ends = (places: readonly number[]) =>
  places.reduce(([low, high], at) => [Math.min(low, at), Math.max(high, at)], [Infinity, 0]);

/** Face and hair of the player's character. */
const me = { ...playerFace(chanceOf('me')), style: 0, mark: 3 };

/** Draws a character in a whole suit. Small pictures show a larger head, so that the face is visible. */
function suit(pen: Pen, job: Job) {
  const id = Number(job.look.replace(/\D/g, ''));
  const pieces = suitsOfClothes.find((collection) => collection.id === id)?.garments ?? [];
  if (job.height > 200) return place(pen, job, [-190, -1024, 380, 1050], () => dressed(pen, idsOf(pieces)));
  // An umbrella would hide the enlarged head.
  const worn = pieces.filter(({ type, cut }) => type !== HELD || cut !== UMBRELLA);
  place(pen, job, [-130, -270, 260, 276], () => dressed(pen, idsOf(worn), inSmall));
}

const idsOf = (pieces: readonly Garment[]) => pieces.map(({ refId }) => refId);

/** Moves or scales the pen before a slot is drawn. A slot is one layer of a character, such as the hair. */
type Place = (pen: Pen, slot: string) => void;

/** Slots for scenery behind and in front of the character. */
const scenery = new Set(['bj', 'qj']);

/** For small pictures: shrinks the body more than the head, and hides the scenery. */
const inSmall: Place = (pen, slot) => {
  if (scenery.has(slot)) return pen.scale(0, 0);
  if (!inHead.has(slot)) return pen.scale(0.43, 0.2);
  pen.translate(0, -161);
  pen.scale(0.55, 0.55);
  pen.translate(0, 820);
};

/** Draws the player's character in the given clothes. */
export function dressed(pen: Pen, clothes: readonly number[], goTo: Place = () => {}) {
  const layers = clothes.flatMap((refId) => layersOf(String(refId)));
  const worn = new Set(layers.map(({ slot }) => slot));
  const own: Record<string, (pen: Pen) => void> = {
    fx_back: (pen) => worn.has('fx') || atHead(hairBehind, me)(pen),
    body: (pen) => body(pen, me),
    hidden_1_01: (pen) => worn.has('xz') || worn.has('cq') || petticoat(pen),
    hidden_0_01: (pen) => worn.has('sz') || worn.has('cq') || bodice(pen),
    hands: (pen) => {
      for (const side of [1, -1])
        aside(pen, () => {
          pen.scale(side, 1);
          hand(pen, me);
        });
    },
    face: atHead(face, me),
    fx: (pen) => worn.has('fx') || atHead(hairBefore, me)(pen),
  };
  for (const name of layerOrder) {
    aside(pen, () => {
      goTo(pen, name);
      own[name]?.(pen);
      for (const { slot, draw } of layers) if (slot === name) draw(pen);
    });
  }
}

/** Returns the player's character in the given clothes, divided into the parts of an animated character. */
export function playerParts(clothes: readonly number[]): Parts {
  const only = (isShown: (slot: string) => boolean) => (pen: Pen) =>
    dressed(pen, clothes, (_, slot) => {
      if (!isShown(slot) || scenery.has(slot)) pen.scale(0, 0);
    });
  return {
    behind: only((slot) => slot === 'fx_back'),
    robe: only((slot) => !inHead.has(slot)),
    face: only((slot) => slot === 'face'),
    asleep: atHead((pen) => face(pen, me, true), me),
    before: only((slot) => inHead.has(slot) && slot !== 'fx_back' && slot !== 'face'),
  };
}

/** Garment on the icon of each tab in the wardrobe. Tabs that are missing here show a whole suit. */
const tabs: Readonly<Record<string, readonly [type: number, cut: number]>> = {
  '1': [1, 2],
  '2': [3, 1],
  '3': [6, 0],
  '4': [7, 0],
  '5': [9, 2],
  '6': [13, 1],
  '7': [15, 0],
};

/** Draws the icon of a tab in the wardrobe. `look` is the tab's number, followed by "on" if the tab is selected. */
function dressTab(pen: Pen, job: Job) {
  const [tab, on] = job.look.split(' ');
  const { width, height } = job;
  const radius = Math.min(width, height) * 0.48;
  disc(pen, width / 2, height / 2, radius);
  fill(pen, down(pen, 0, height, on ? [gold.pale, gold.light, gold.base] : [paper.light, paper.shade]));
  stroke(pen, on ? lacquer.bright : gold.dark, on ? 3.4 : 1.6);
  const [type, cut] = tabs[tab] ?? [];
  const sample = wardrobe.find((one) => one.type === type && one.cut === cut);
  aside(pen, () => {
    pen.translate(width * 0.12, height * 0.12);
    const inner = { ...job, width: width * 0.76, height: height * 0.76 };
    if (sample) garment(pen, { ...inner, look: String(sample.refId) });
    else suit(pen, { ...inner, look: String(suitsOfClothes[0].id) });
  });
}

export const garments: Record<string, Painter> = { garment, suit, dressTab };
