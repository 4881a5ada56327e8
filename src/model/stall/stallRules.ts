/**
 * Decides which areas with market stalls (摆摊) a player has unlocked, and which teams they can send there. Client and
 * server both use these functions.
 */
import type { StallAreaRef } from './StallAreaRefMgr';
import type { StallTeamRef } from './StallTeamRefMgr';

export function isAreaOpen(row: Pick<StallAreaRef, 'level' | 'vip'>, level: number, vipLevel: number) {
  if (row.level <= 0 && row.vip <= 0) return true;
  return (row.level > 0 && row.level <= level) || (row.vip > 0 && row.vip <= vipLevel);
}

/** Data about the player that decides which teams are unlocked. */
export interface TeamOwner {
  level: number;
  vipLevel: number;
  /** Sum of all payments by the player, in yuan. */
  accCharge: number;
  hasPrivilege: boolean;
}

export function isTeamOpen(row: StallTeamRef, { level, vipLevel, accCharge, hasPrivilege }: TeamOwner) {
  const asked: [needed: number, isMet: boolean][] = [
    [row.level, row.level <= level],
    [row.vip, row.vip <= vipLevel],
    [row.unlockAmount, row.unlockAmount <= accCharge],
    [row.privilegeEffectRefId, hasPrivilege],
  ];
  const conditions = asked.filter(([needed]) => needed > 0);
  return !conditions.length || conditions.some(([, isMet]) => isMet);
}
