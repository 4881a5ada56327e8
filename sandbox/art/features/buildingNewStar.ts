/**
 * Placeholder pictures for the star tower (players win roles in theatre plays), drawn by code. `theatre.ts` contains
 * the posters of the plays, and the plates that show how famous a player is.
 */
import { type Column, type Composed, is, item, numbered, type Pictures } from '../looks';

export const pictures: Pictures = {
  'ui/buildingNewStar': {
    'stage.jpg': is('honourStage', 750, 1624, '0.6'),
    hall: is('pavilion', 300, 240),
    pavilion: is('pavilion', 300, 240),
    mask: is('feature', 112, 112, 'mask'),
    road: is('feature', 96, 96, 'trophy'),
    over: is('seal', 150, 150, '已截止'),
    act_dress: is('tag', 92, 38, 'pink:'),
    act_plot: is('tag', 92, 38, 'blue:'),
    shadow: is('unknownStar', 300, 720),
    ...numbered('label', 6, (number) => is('dressTag', 84, 38, `label ${number}`)),
  },
  'ui/item': { 100093: item('奖杯', 96), 100124: is('sign', 96, 96, 'fire') },
};

export const columns: readonly Column[] = [
  ...['imgBG', 'imgItem', 'imgBG1'].map((field): Column => ['BuildingStarLevelRef', field, 'ui/buildingStar/*.png']),
  ['TalentLabelRef', 'labelBg', 'ui/buildingNewStar/*.png'],
  ['DialogueOtherRef', 'bg', 'ui/bg/*.jpg'],
];

export const composed: Composed = { 'ui/buildingNewStar/poster*.png': [1, 2, 3, 4] };
