/** Placeholder pictures for pets, their eggs and their nest, drawn by code. */
import { type Column, is, type Rule } from '../looks';

/**
 * A single-digit egg folder and the frame name form the look: `pet2/5.png` gives `2 5`. The big
 * egg uses look 4 and caps the frame at 7, so frame 9 gives `4 7`.
 */
export const rules: readonly Rule[] = [
  [/^ui\/item\/pet_\d/, (name) => is('pet', 96, 96, name)],
  [/^effect\/pet\/pet\d\/\d+\.png$/, (name, path) => is('petEgg', 220, 220, `${/pet(\d)/.exec(path)?.[1]} ${name}`)],
  [/^effect\/pet\/petBigEgg\/\d+\.png$/, (name) => is('petEgg', 640, 460, `4 ${Math.min(7, Number(name))}`)],
  [/^ui\/pet\/nest\.png$/, () => is('petNest', 640, 460)],
  [/^icon\/pet\//, (name) => is('pet', 340, 340, name)],
];

export const columns: readonly Column[] = [
  ['PetRef', 'icon', 'icon/pet/*.png'],
  ['PetSkillRef', 'icon', 'icon/petSkill/*.png'],
];
