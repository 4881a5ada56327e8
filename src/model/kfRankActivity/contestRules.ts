/** What contests across servers have in common, those of players and those of guilds. */
import { Lang } from '../../core/text/Lang';
import { TimerUtils } from '../../core/util/TimerUtils';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';

/** The row of its settings that holds. The table keeps its order: its first row tells what the contest ranks. */
export const rowInUse = <Row extends { refId: number; open: number }>(rows: readonly Row[]): Row | undefined =>
  [...rows].sort((a, b) => a.refId - b.refId).find(({ open }) => open === 1);

export const ofGroup = <Row extends { group: number }>(rows: readonly Row[], group: number | undefined) =>
  rows.filter((row) => row.group === group);

/** Places are written as "4_10". */
export function placesOfTier({ rank }: { rank: string }): [first: number, last: number] {
  const [first, last = first] = rank.split('_').map(Number);
  return [first, last];
}

export const isInTiers = (tiers: readonly { rank: string }[], place: number) =>
  tiers.some((tier) => {
    const [first, last] = placesOfTier(tier);
    return first <= place && place <= last;
  });

/** Its places can be rewarded now. */
export function isAwardTime({ awardStartTime, awardEndTime }: DynamicActivityVO) {
  const now = TimerUtils.serverTime;
  return awardStartTime <= now && now < awardEndTime;
}

export function showStrategy(row: { getAway: string; desc: string; name: string } | null) {
  if (!row) return;
  const ways = row.getAway.split(',').map(Number).filter(Boolean);
  ViewMgr.it.pushByName('GetWayDescDialog', [ways, row.desc, row.name + Lang.p175]);
}
