/** Plays a scene with a soulmate. */
import { REQ } from '../../core/defs/classes';
import type { eBackgroundMusic } from '../../core/defs/eBackgroundMusic';
import { callByName } from '../../framework/callByName';

/** Resolves at its end. */
export const playScene = (groupId: number, music: eBackgroundMusic, isKnown = false) =>
  new Promise<void>((ended) => {
    if (REQ('PlotUtil')) callByName('PlotUtil', 'openPlotDialogView1', groupId, music, isKnown, () => ended());
    else ended();
  });
