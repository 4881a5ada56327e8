/** Simple skeleton files for tests: dressed characters, and the garments that they wear. */
import type { RawSkeleton } from '../engine/anim/dragonBones';
import { slotNames } from '../model/dress/figure';

const GARMENT = /^dress\/newClothes\/(\d+)\/sk\.txt$/;
const WOMAN = /^dress\/newModelFemale\/sk\.txt$/;
const MAN = /^dress\/modelMale\//;

/** Returns the skeleton file for a path. Null if the path belongs neither to a character nor to a garment. */
export function figureFile(path: string): RawSkeleton | null {
  const id = GARMENT.exec(path)?.[1];
  if (id) return figure({ [slotNames[Math.floor(Number(id) / 1000) % 100]]: id });
  if (!WOMAN.test(path) && !MAN.test(path)) return null;
  const slots = Object.fromEntries(slotNames.filter(Boolean).map((slot) => [slot, '']));
  return figure({ hidden_0_01: 'hidden_0', hidden_1_01: 'hidden_1', ...slots });
}

/** Creates a skeleton file. `shown` contains the name of the picture in each slot, or an empty text for no picture. */
function figure(shown: Record<string, string>): RawSkeleton {
  const slots = Object.entries(shown);
  const names = Object.values(shown).filter(Boolean);
  return {
    armature: [
      {
        bone: [{ name: 'root' }],
        slot: slots.map(([name, picture]) => ({ name, parent: 'root', displayIndex: picture ? 0 : -1 })),
        skin: [{ slot: slots.map(([name, picture]) => ({ name, display: picture ? [{ name: picture }] : [] })) }],
        animation: [{ name: 'idle', duration: 24 }],
      },
    ],
    textureAtlas: [
      { imagePath: 'sk.png', SubTexture: names.map((name, x) => ({ name, x, y: 0, width: 1, height: 1 })) },
    ],
  };
}
