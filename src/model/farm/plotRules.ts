/** Which plots a player may unlock: the client offers them by the rules by which the server sells them. */

interface Plot {
  refId: number;
  /** Either opens it; 0 asks for nothing. */
  level: number;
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

/** One after another; 0 once there is none for her. */
export function nextPlot(plots: readonly Plot[], farmer: Farmer, isUnlocked: (refId: number) => boolean) {
  const inOrder = [...plots].sort((a, b) => a.level - b.level || a.vip - b.vip);
  return inOrder.find((plot) => mayUnlock(plot, farmer) && !isUnlocked(plot.refId))?.refId ?? 0;
}
