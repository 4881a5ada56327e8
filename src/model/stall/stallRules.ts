/** What opens the areas and the teams of stalls. The server asks the same. */
import type { StallAreaRef } from './StallAreaRefMgr';
import type { StallTeamRef } from './StallTeamRefMgr';

export function isAreaOpen(row: Pick<StallAreaRef, 'level' | 'vip'>, level: number, vipLevel: number) {
  if (row.level <= 0 && row.vip <= 0) return true;
  return (row.level > 0 && row.level <= level) || (row.vip > 0 && row.vip <= vipLevel);
}

/** Who wants to send a team. */
export interface TeamOwner {
  level: number;
  vipLevel: number;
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
