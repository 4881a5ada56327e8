/** The main task has her buy a second shop; then its reward waits, and the next task. */
import { expect } from 'vitest';
import type { Player } from '../Player';

export async function walk(player: Player) {
  // Taps in a row count once, and the guide has just sent her here.
  await player.page.waitForTimeout(500);
  await player.taps('MainTaskView');
  await player.sees('MainTaskDialogView');
  const first = await player.text('lbDesc');
  await player.taps('btnGo');
  await player.sees('BuildingBuildlDialog');
  // The guide's hand may just come, and take a tap.
  await player.opens('btnBuild', 'BuildingBuySucDialog');
  await player.comesHome();
  await player.taps('MainTaskView');
  await player.sees('MainTaskDialogView');
  await player.taps('btnGo');
  await expect.poll(() => player.text('lbDesc')).not.toBe(first);
  await player.taps('btnClose');
}
