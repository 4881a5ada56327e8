/** Who may be sent for an errand, and with what prospects. */
import { PlayerLevelRefMgr } from '../../core/config/PlayerLevelRefMgr';
import { eAttributeType } from '../../core/defs/eAttributeType';
import { GlobalData } from '../player/GlobalData';
import { FightUtil } from './FightUtil';
import type { TalentInfoVO } from './TalentInfoVO';

export interface DispatchFilter {
  /** 0 for any, as with the country. */
  gender: number;
  country: number;
}

/** The attributes that a level's `configValue` sets standards for, in its order. */
const { operate, minAtk, maxAtk, minHp, maxHp, power } = eAttributeType;
const measured: readonly number[] = [operate, minAtk, maxAtk, minHp, maxHp, power];

export function fits({ ref }: TalentInfoVO, { gender, country }: DispatchFilter) {
  return (!gender || gender === ref.sex) && (!country || country === ref.country);
}

/** In percent, from "20" to "100". */
export function successRate(talent: TalentInfoVO, attrType: number): string {
  const row = PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level);
  const standard = Number(row?.configValue.split('_')[measured.indexOf(attrType)]);
  if (!standard) return '20';
  const value = attrType === power ? talent.power : FightUtil.getTalentFightValue(talent.talentRefId, attrType);
  const share = Math.min(1, Math.max(0.2, value / standard));
  // 0.29 × 100 is a little less than 29.
  return String(Math.floor(100 * share + 1e-6));
}
