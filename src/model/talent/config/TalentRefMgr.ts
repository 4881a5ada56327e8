/** The talents there are. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { EffectRow } from '../FightAttributionVO';
import { fragmentOf } from '../TalentTables';

export interface TalentRef {
  talentId: number;
  name: string;
  /** What there is to tell about the person. */
  desc: string;
  /** The picture's name. */
  imgTalentBg: string;
  order: number;
  qualification: number;
  /** One of `TalentGrowingType`; also the rows of `TalentLevelRef` that tell what levels cost. */
  growingType: number;
  /** The rows of `TalentLevelRef` that tell what levels give. */
  lvId: number;
  starLvId: number;
  /** The fragments that activate it, as an item string. */
  activeCost: string;
  /** 0 for one who is never offered. */
  available: number;
  /** 1 for men, 2 for women. */
  sex: number;
  /** One of `Country`. */
  country: number;
  /** Ids of `FettersSkillRef` with commas between them. */
  fettersList: string;
  makeMoneySkill: number;
  buildingMoneySkillId: number;
  battleSkill: number;
  passiveSkill: number;
  onBattleSkill: number;
  operateBuildingSkill: number;
  effect: EffectRow[];
  maxLevel: number;
  /** The shop it does best in, 0 for any. */
  recommendBuild: number;
  /** That shop's picture below "ui/building/". */
  recommendBuildPic: string;
  /** Ids of personality labels with commas between them. */
  partnerLabel: string;
  /** Where it is to be had, in words. */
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

  /** The talent's rows among the levels and the stars. */
  getStarRefByTalentId(talentId: number) {
    return this.levelIds.get(talentId);
  }

  /** Whose fragment an item is. */
  getCostTalentRef(itemRefId: number) {
    return this.all.find((row) => fragmentOf(row)?.refId === itemRefId) ?? null;
  }
}
