/** Plays a story scene with a soulmate. */
import type { eBackgroundMusic } from '../../core/defs/eBackgroundMusic';
import { PlotUtil } from '../plot/PlotUtil';

/** Resolves when the scene has ended. `isKnown` is true if the player has read the scene before. */
export const playScene = (groupId: number, music: eBackgroundMusic, isKnown = false) =>
  new Promise<void>((ended) => PlotUtil.openPlotDialogView1(groupId, music, isKnown, () => ended()));
