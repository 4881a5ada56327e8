/** Plain skeleton files of the dressed figure and its garments, for tests: every slot is there, every part has a name. */
import type { RawSkeleton } from '../engine/anim/dragonBones';
import { slotNames } from '../model/dress/figure';

const GARMENT = /^dress\/newClothes\/(\d+)\/sk\.txt$/;
const WOMAN = /^dress\/newModelFemale\/sk\.txt$/;
const MAN = /^dress\/modelMale\//;

export function figureFile(path: string): RawSkeleton | null {
  const id = GARMENT.exec(path)?.[1];
  if (id) return figure({ [slotNames[Math.floor(Number(id) / 1000) % 100]]: id });
  if (!WOMAN.test(path) && !MAN.test(path)) return null;
  const slots = Object.fromEntries(slotNames.filter(Boolean).map((slot) => [slot, '']));
  return figure({ hidden_0_01: 'hidden_0', hidden_1_01: 'hidden_1', ...slots });
}

/** What each slot shows; empty for nothing of its own. */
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
