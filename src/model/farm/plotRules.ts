/** Rules for unlocking plots of the farm. The client and the server both use them. */

interface Plot {
  refId: number;
  /** Player level that unlocks this plot of the farm, or 0 if no player level does. */
  level: number;
  /** VIP level that unlocks this plot of the farm, or 0 if no VIP level does. */
  vip: number;
}

interface Farmer {
  level: number;
  vipLevel: number;
}

export function mayUnlock(plot: Plot | null | undefined, { level, vipLevel }: Farmer) {
  if (!plot) return false;
  if (plot.level <= 0 && plot.vip <= 0) return true;
  return (plot.level > 0 && plot.level <= level) || (plot.vip > 0 && plot.vip <= vipLevel);
}

/** Returns the next plot that the player may unlock, or 0 if there is none. Plots are unlocked in a fixed order. */
export function nextPlot(plots: readonly Plot[], farmer: Farmer, isUnlocked: (refId: number) => boolean) {
  const inOrder = [...plots].sort((a, b) => a.level - b.level || a.vip - b.vip);
  return inOrder.find((plot) => mayUnlock(plot, farmer) && !isUnlocked(plot.refId))?.refId ?? 0;
}
