/** The main task has her buy a second shop; then its reward waits, and the next task. */
import { expect } from 'vitest';
import type { Player } from '../Player';

export async function walk(player: Player) {
  await player.goesBy(['MainTaskView'], 'MainTaskDialogView');
  const first = await player.text('lbDesc');
  await player.opens('btnGo', 'BuildingBuildlDialog');
  // The guide's hand may just come, and take a tap.
  await player.opens('btnBuild', 'BuildingBuySucDialog');
  await player.comesHome();
  await player.goesBy(['MainTaskView'], 'MainTaskDialogView');
  await player.taps('btnGo');
  await expect.poll(() => player.text('lbDesc')).not.toBe(first);
  await player.taps('btnClose');
}
