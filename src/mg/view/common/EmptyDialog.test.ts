/*
 * Tries to close a dialog while the cover is shown, after `hide`, and after the player has left
 * with the cover still shown and entered again without `hide`.
 */
import { expect, it } from 'vitest';
import { game } from '../../../testing/game';
import { EmptyDialog } from './EmptyDialog';

it('blocks all taps until `EmptyDialog` is hidden or the player leaves the game', async () => {
  const { player } = await game({ open: 'ItemMoneyCardDialog' });
  EmptyDialog.ins().show();
  await expect(player.close()).rejects.toThrow("can't be closed");
  EmptyDialog.ins().hide();
  await player.close();
  EmptyDialog.ins().show();
  await player.leave();
  await player.enter('another');
  await player.open('ItemMoneyCardDialog');
  await player.close();
  expect(player.screen).toBe('');
});
