/** Tests how a leaderboard shows ranks: as a medal, as a number, or as a text if the player has no rank. */
import { expect, it } from 'vitest';
import { Image, Label } from '../../../engine';
import { showRank } from './showRank';

it.each([
  [-1, '', '未上榜'],
  [0, '', '未上榜'],
  [1, 'ui/rank/phb_pm_01.png', ''],
  [3, 'ui/rank/phb_pm_03.png', ''],
  [4, 'ui/rank/phb_pm_04.png', '4'],
  [12, 'ui/rank/phb_pm_04.png', '12'],
])('shows rank %i', (rank, picture, text) => {
  const [image, label] = [new Image(), new Label()];
  showRank(image, label, rank, { disc: true });
  expect([image.skin, label.text]).toEqual([picture, text]);
});
