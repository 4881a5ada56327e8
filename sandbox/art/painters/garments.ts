/** Each kind of clothing by itself, where it sits on the figure; as pictures, as icons and as parts of the figure. */
import { type Dye, dyes } from '../brush/palette';
import { aside, type Job, type Painter, type Pen } from '../brush/pen';
import { chanceOf } from '../brush/random';
import { clothingOf } from '../names';
import { type Frame, type Layer, ownOf } from '../own';
import { type ClothingKind, clothingKinds } from '../wardrobe';
import {
  type Cloth,
  clothOf,
  coat,
  dress,
  earrings,
  faceHeight,
  held,
  necklace,
  shawl,
  shoes,
  skirt,
  stockings,
  top,
} from './figure';
import { hairBefore, hairBehind, jewels, type Person, personOf } from './head';

const atHead = (pen: Pen, draw: (pen: Pen, person: Person) => void, person: Person) =>
  aside(pen, () => {
    pen.translate(0, -faceHeight);
    draw(pen, person);
  });

const frames: Record<ClothingKind['piece'], Frame> = {
  hair: [-90, -1016, 180, 350],
  dress: [-182, -820, 364, 830],
  coat: [-182, -820, 364, 830],
  top: [-182, -820, 364, 376],
  skirt: [-166, -732, 332, 732],
  stockings: [-48, -156, 96, 164],
  shoes: [-52, -38, 104, 48],
  shawl: [-206, -800, 412, 730],
  headdress: [-92, -1000, 184, 180],
  earrings: [-64, -870, 128, 46],
  necklace: [-44, -806, 88, 76],
  held: [-190, -720, 190, 260],
};

const simple: Partial<Record<ClothingKind['piece'], (pen: Pen, cloth: Cloth) => void>> = {
  dress,
  coat,
  top,
  skirt,
  stockings,
  shoes,
  shawl,
  earrings,
  necklace,
  held,
};

/** What a piece of clothing puts on the figure, from back to front. */
export function layersOf(id: string): readonly Layer[] {
  const own = ownOf(`garment/${id}`)?.layers;
  if (own) return own;
  const { kind, dye } = kindOf(id);
  const { slot, piece } = kind;
  const chance = chanceOf(`cloth ${id}`);
  const cloth = clothOf(chance);
  if (dye) cloth.dye = dye;
  const person = personOf(chance, false, 0.2);
  if (piece === 'hair') {
    return [
      { slot: `${slot}_back`, frame: frames.hair, draw: (pen) => atHead(pen, hairBehind, person) },
      { slot, frame: [-76, -974, 152, 160], draw: (pen) => atHead(pen, hairBefore, person) },
    ];
  }
  if (piece === 'headdress') return [{ slot, frame: frames.headdress, draw: (pen) => atHead(pen, jewels, person) }];
  return [{ slot, frame: frames[piece], draw: (pen) => simple[piece]!(pen, cloth) }];
}

const colors: readonly [words: RegExp, dye: Dye][] = [
  [/红|朱|绯|丹|霞/, dyes[0]],
  [/绿|青|翠|碧|竹/, dyes[1]],
  [/蓝|靛|海|夜/, dyes[2]],
  [/紫|葡|堇/, dyes[3]],
  [/粉|桃|樱/, dyes[4]],
  [/橙|橘|金/, dyes[5]],
  [/黄|杏|鹅/, dyes[6]],
  [/白|素|雪|月|梨/, dyes[9]],
];

/** By its row in the tables, or by chance for what is not in them. */
function kindOf(id: string): { kind: ClothingKind; dye?: Dye } {
  const row = clothingOf(id);
  const kind =
    clothingKinds.find(({ type }) => type === row?.type) ?? chanceOf(`kind ${id}`).pick(clothingKinds.slice(1, 8));
  return { kind, dye: colors.find(([words]) => words.test(row?.name ?? ''))?.[1] };
}

/** A piece of clothing as large as the picture allows. */
function garment(pen: Pen, { width, height, look }: Job) {
  const layers = layersOf(look);
  const [left, up, wide, tall] = layers[0].frame;
  const scale = Math.min((width * 0.94) / wide, (height * 0.94) / tall);
  aside(pen, () => {
    pen.translate(width / 2, height / 2);
    pen.scale(scale, scale);
    pen.translate(-(left + wide / 2), -(up + tall / 2));
    for (const { draw } of layers) draw(pen);
  });
}

export const garments: Record<string, Painter> = { garment };
