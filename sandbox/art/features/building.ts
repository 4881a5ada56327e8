/** Placeholder pictures for the player's shops and their furniture, drawn by code. */
import { type Column, type Composed, is, item, type Pictures, type Rule } from '../looks';
import { buildingName, shopName } from '../names';

export const pictures: Pictures = {
  'ui/building': { festival: is('festival', 520, 180) },
  // Icons for two items whose names don't lead to a fitting icon. For most other items, the name decides.
  'ui/item': { 100009: item('算盘', 96), 200012: item('金钱袋', 96) },
};

export const rules: readonly Rule[] = [
  [/^single\/industry\/zcm_(09|10)_0\d/, (name) => is('word', 260, 60, `red:${shopName(name) ?? ''}`)],
  [/^ui\/building\//, () => is('building', 150, 155)],
  [/^(ui|wx)\/(bg|mapHouse)\/.*\.png$/, (name) => is('building', 300, 310, buildingName(name))],
  [/^icon\/industryDecorate\/flower/, () => is('flowerBasket', 130, 130)],
  [/^icon\/industryDecorate\/(\w+[lr]_\d|plot)/, (name) => is('furnishing', 400, 440, name)],
  [/^icon\/industryDecorate\/area/, () => is('closedArea', 1440, 800)],
  [/^icon\/furnitureIcon\/\w+[lr]_\d/, (name) => is('furnishing', 160, 150, name)],
  [/^icon\/(industryDecorate|furnitureIcon)\//, () => is('furniture', 120, 120)],
];

export const columns: readonly Column[] = [
  ['IndustryFurnitureRef', 'icon', 'icon/furnitureIcon/*.png'],
  ['IndustryFurnitureRef', 'resUrl', 'icon/industryDecorate/*.png'],
  ['IndustryDecorateRef', 'resUrl', 'icon/industryDecorate/*.png'],
  ['IndustryFurnitureSlotRef', 'icon', 'icon/industryDecorate/*.png'],
  ['BuildingRef', 'imgBuilding', 'ui/bg/*.png'],
];

export const composed: Composed = {
  'effect/market/firework_*.sk': ['big', 1, 3, 5],
  'bin/sound/*.mp3': ['qingdian'],
};
