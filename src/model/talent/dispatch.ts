/** Rules for missions: which talents (staff members) can be sent, and how likely they are to succeed. */
import { PlayerLevelRefMgr } from '../../core/config/PlayerLevelRefMgr';
import { GlobalData } from '../player/GlobalData';
import { FightUtil } from './FightUtil';
import { prospects } from './prospects';
import type { TalentInfoVO } from './TalentInfoVO';

export interface DispatchFilter {
  /** Gender that the talent must have, 0 for any. */
  gender: number;
  /** Country that the talent must come from, 0 for any. */
  country: number;
}

export function fits({ ref }: TalentInfoVO, { gender, country }: DispatchFilter) {
  return (!gender || gender === ref.sex) && (!country || country === ref.country);
}

/** Returns the talent's chance of success in a mission, in percent from "20" to "100". */
export function successRate(talent: TalentInfoVO, attrType: number): string {
  const row = PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level);
  const value = FightUtil.getTalentFightValue(talent.talentRefId, attrType);
  return String(prospects(value, attrType, row?.configValue));
}
