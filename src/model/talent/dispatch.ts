/** Who may be sent for an errand, and with what prospects. */
import { PlayerLevelRefMgr } from '../../core/config/PlayerLevelRefMgr';
import { GlobalData } from '../player/GlobalData';
import { FightUtil } from './FightUtil';
import { prospects } from './prospects';
import type { TalentInfoVO } from './TalentInfoVO';

export interface DispatchFilter {
  /** 0 for any, as with the country. */
  gender: number;
  country: number;
}

export function fits({ ref }: TalentInfoVO, { gender, country }: DispatchFilter) {
  return (!gender || gender === ref.sex) && (!country || country === ref.country);
}

/** In percent, from "20" to "100". */
export function successRate(talent: TalentInfoVO, attrType: number): string {
  const row = PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level);
  const value = FightUtil.getTalentFightValue(talent.talentRefId, attrType);
  return String(prospects(value, attrType, row?.configValue));
}
