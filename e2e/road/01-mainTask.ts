/** Main task: the player buys a second shop, claims the reward and gets the next task. */
import { expect } from 'vitest';
import type { Player } from '../Player';

export async function walk(player: Player) {
  await player.goesBy(['MainTaskView'], 'MainTaskDialogView');
  const first = await player.text('lbDesc');
  await player.opens('btnGo', 'BuildingBuildlDialog');
  // The hand with which the new-player guide points at controls may appear now and block a tap. So `opens` repeats the
  // tap.
  await player.opens('btnBuild', 'BuildingBuySucDialog');
  await player.comesHome();
  await player.goesBy(['MainTaskView'], 'MainTaskDialogView');
  await player.taps('btnGo');
  await expect.poll(() => player.text('lbDesc')).not.toBe(first);
  await player.taps('btnClose');
}
