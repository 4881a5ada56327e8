/** Tests the list of ways to earn more coins. */
import { expect, it } from 'vitest';
import type { Panel } from '../../../engine';
import { tapNode } from '../../../engine';
import { game } from '../../../testing/game';
import type { MakeMoneyItem } from './item/MakeMoneyItem';

it('closes the list of ways to earn coins when the player opens a shop from there', async () => {
  const { player } = await game({ open: 'MainCityView', player: { level: 5 } });
  await player.open('MakeMoneyView');
  const rows = player.find<Panel>('panel').content.children as MakeMoneyItem[];
  expect(rows).toHaveLength(8);
  const seats = rows.find(({ $varName }) => $varName === 'MakeMoneyJZHBItem') as MakeMoneyItem;
  // One unlocked seat with nobody in it gives 0 of 1, so this shop also satisfies `hasFreeSeat`
  // and the tap below opens it.
  expect(seats.lbProgress.text).toBe('0/1');
  tapNode(seats);
  await player.wait(500);
  expect(player.screen).toBe('IndustryMain');
  // Closing the shop must lead straight to the city. If the list were still open underneath, it
  // would be the current screen here.
  await player.close();
  expect(player.screen).toBe('MainCityView');
});
