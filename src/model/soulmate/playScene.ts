/** Plays a scene with a soulmate. */
import type { eBackgroundMusic } from '../../core/defs/eBackgroundMusic';
import { PlotUtil } from '../plot/PlotUtil';

/** Resolves at its end. */
export const playScene = (groupId: number, music: eBackgroundMusic, isKnown = false) =>
  new Promise<void>((ended) => PlotUtil.openPlotDialogView1(groupId, music, isKnown, () => ended()));
