/**
 * Functions for all cross-server contests (跨服冲榜), between players or between guilds: the settings in use, ranges of
 * ranks, and the time for claiming rewards.
 */
import { Lang } from '../../core/text/Lang';
import { TimerUtils } from '../../core/util/TimerUtils';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import type { DynamicActivityVO } from '../activity/DynamicActivityVO';

/**
 * Returns the contest's current settings: the row with the lowest `refId` among those that are switched on. Sorts a
 * copy of `rows`, because other code needs their original order.
 */
export const rowInUse = <Row extends { refId: number; open: number }>(rows: readonly Row[]): Row | undefined =>
  [...rows].sort((a, b) => a.refId - b.refId).find(({ open }) => open === 1);

export const ofGroup = <Row extends { group: number }>(rows: readonly Row[], group: number | undefined) =>
  rows.filter((row) => row.group === group);

/** Returns the first and the last rank of a range such as "4_10". */
export function placesOfTier({ rank }: { rank: string }): [first: number, last: number] {
  const [first, last = first] = rank.split('_').map(Number);
  return [first, last];
}

export const isInTiers = (tiers: readonly { rank: string }[], place: number) =>
  tiers.some((tier) => {
    const [first, last] = placesOfTier(tier);
    return first <= place && place <= last;
  });

/** Returns true while players can claim the rewards for their ranks. */
export function isAwardTime({ awardStartTime, awardEndTime }: DynamicActivityVO) {
  const now = TimerUtils.serverTime;
  return awardStartTime <= now && now < awardEndTime;
}

/** Opens a dialog with advice on how to get a better rank. Its links open the screens that help with it. */
export function showStrategy(row: { getAway: string; desc: string; name: string } | null) {
  if (!row) return;
  const ways = row.getAway.split(',').map(Number).filter(Boolean);
  ViewMgr.it.pushByName('GetWayDescDialog', [ways, row.desc, row.name + Lang.p175]);
}
