/** Data table of talents (门客): staff members who work and fight for the player. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../FightAttributionVO';
import { fragmentOf } from '../TalentTables';

export interface TalentRef {
  talentId: number;
  name: string;
  /** Text about the talent's character and past. */
  desc: string;
  /** File name of the portrait. */
  imgTalentBg: string;
  /** Quality, from 1 for the most common talents. */
  order: number;
  /** Decides how far the talent's skills and attributes can be trained. */
  qualification: number;
  /**
   * Tells which attributes grow fastest (`TalentGrowingType`). It is also the `refId` of the data rows in
   * `TalentLevelRef` that contain the price of each level.
   */
  growingType: number;
  /** The `refId` of the data rows in `TalentLevelRef` that contain the talent's attributes at each level. */
  lvId: number;
  /** The `refId` of the talent's stars in `TalentStarRef`. */
  starLvId: number;
  /** Fragments that the player needs to get the talent, written as "type_id_count". */
  activeCost: string;
  /** 0 if players can't get the talent. */
  available: number;
  /** 1 for men, 2 for women. */
  sex: number;
  /** Country that the talent comes from: a key of `Country`, which contains the names. */
  country: number;
  /** Ids of the talent's bonds in `FettersSkillRef`, joined by commas. */
  fettersList: string;
  makeMoneySkill: number;
  buildingMoneySkillId: number;
  battleSkill: number;
  passiveSkill: number;
  onBattleSkill: number;
  operateBuildingSkill: number;
  effect: EffectRow[];
  maxLevel: number;
  /** Id of the shop that suits the talent best, 0 if all shops do. */
  recommendBuild: number;
  /** File name of the picture of the recommended shop, in "ui/building/". */
  recommendBuildPic: string;
  /** Ids of the talent's character traits in `TalentLabelRef`, joined by commas. */
  partnerLabel: string;
  /** Text that tells where players get the talent. */
  obtainId: string;
}

export class TalentRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<TalentRef>('TalentRef', '${talentId}');
  private readonly all = this.rows.values();
  private readonly levelIds = new Map(this.all.map((row) => [row.talentId, [row.lvId, row.starLvId] as const]));

  getTalentRefById(talentId: number) {
    return this.rows.get(talentId);
  }

  getAllRefs() {
    return this.all;
  }

  getRefsDic() {
    return this.rows;
  }

  /** Returns the talent's `lvId` and `starLvId`. */
  getStarRefByTalentId(talentId: number) {
    return this.levelIds.get(talentId);
  }

  /** Returns the talent to which a fragment belongs. */
  getCostTalentRef(itemRefId: number) {
    return this.all.find((row) => fragmentOf(row)?.refId === itemRefId) ?? null;
  }
}
