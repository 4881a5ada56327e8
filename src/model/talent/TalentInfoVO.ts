/**
 * One of the player's talents, as the server last sent it. In lists it also stands for a free place on battle (id 0), a
 * locked one (id -1), and a talent that she could recruit.
 */
import { create } from '@bufbuild/protobuf';
import { longToNumber } from '../../core/util/longToNumber';
import {
  type CmdTalentInfoVO,
  CmdTalentInfoVOSchema,
  CmdTalentSkillVOSchema,
  type CmdTalentTrainingVO,
} from '../../gen/proto/talent_pb';
import { CmdTalentSkillType } from '../../runtime/net/protocol/enums';
import { BuildingProxy } from '../building/BuildingProxy';
import { ItemUtils } from '../item/ItemUtils';
import { SkillConfigRefMgr } from './config/SkillConfigRefMgr';
import { TalentMaxRefMgr } from './config/TalentMaxRefMgr';
import { type TalentRef, TalentRefMgr } from './config/TalentRefMgr';
import { TalentStarRefMgr } from './config/TalentStarRefMgr';
import { TalentTrainingRefMgr } from './config/TalentTrainingRefMgr';
import type { FightAttributionVO } from './FightAttributionVO';
import { skillKindOf, skillKinds } from './skillKinds';
import { talentRules } from './talentRules';

export class TalentInfoVO {
  talentRefId = 0;
  level = 0;
  star = 0;
  starRefId = 0;
  onBattle = false;
  /** The shop that it works in, 0 for none. */
  buildingRefId = 0;
  carUniqueId = 0;
  petUniqueId = 0;
  assistantUniqueId = 0;
  /** Its post in the ancient city, 0 for none. */
  oldCityIndex = 0;
  serverOrder = 0;

  /** What the locked place waits for. */
  unlockString = '';
  /** Fragments that activate it, and those owned. */
  showTotalNum = 0;
  currTotalNum = 0;
  /** In percent, where somebody is sent for an errand. */
  successRate = '0';
  fightAttributionValueVO: FightAttributionVO | null = null;

  private data = create(CmdTalentInfoVOSchema);
  private _power = 0;

  static of(talentRefId: number) {
    return Object.assign(new TalentInfoVO(), { talentRefId });
  }

  static from(record: CmdTalentInfoVO) {
    const talent = new TalentInfoVO();
    talent.setTalentInfoVO(record);
    return talent;
  }

  setTalentInfoVO(record: CmdTalentInfoVO) {
    this.data = record;
    this.talentRefId = record.talentRefId;
    this.level = record.level;
    this.star = record.star;
    this.starRefId = record.starRefId;
    this.onBattle = record.onBattle;
    this.buildingRefId = record.buildingRefId;
    this.carUniqueId = record.carUniqueId;
    this.petUniqueId = record.petUniqueId;
    this.assistantUniqueId = record.assistantUniqueId;
    this.oldCityIndex = record.oldCityIndex;
    this.serverOrder = record.order;
    this.power = longToNumber(record.power);
  }

  /** The server's record. */
  getData() {
    return this.data;
  }

  get power() {
    return this._power;
  }

  /** 0 leaves it as it was. */
  set power(power) {
    if (power) this._power = power;
  }

  get qualification() {
    return this.data.qualification;
  }

  set qualification(qualification) {
    this.data.qualification = qualification;
  }

  get proficiencyLevel() {
    return this.data.proficiencyLevel;
  }

  set proficiencyLevel(level) {
    this.data.proficiencyLevel = level;
  }

  get trainingInfo(): readonly CmdTalentTrainingVO[] {
    return this.data.trainingInfo;
  }

  get skillInfos() {
    return this.data.skillInfos;
  }

  get aureole() {
    return this.data.aureole;
  }

  updateTrainingInfo(list: CmdTalentTrainingVO[]) {
    this.data.trainingInfo = list;
  }

  // ---- its rows in the tables

  /** Lists have none but talents of the table here, or places that nobody asks for theirs. */
  get ref() {
    return TalentRefMgr.it.getTalentRefById(this.talentRefId) as TalentRef;
  }

  get order() {
    return Math.max(this.ref?.order ?? 0, this.serverOrder);
  }

  get starRef() {
    return TalentStarRefMgr.it.getTalentStarRef2ById(this.talentRefId, this.starRefId);
  }

  /** What the next star costs, as an item string; at the last star what that one cost. */
  get levelCost() {
    const [kind, itemId] = (this.ref?.activeCost ?? '').split('_');
    const next = TalentStarRefMgr.it.getTalentStarRef2ById(this.talentRefId, this.starRefId + 1) ?? this.starRef;
    return itemId ? `${kind}_${itemId}_${next?.cost ?? 0}` : '';
  }

  /** How far its skills go at its star. */
  get maxRef() {
    return TalentMaxRefMgr.it.getTalentMaxRefById(this.ref.qualification, this.star);
  }

  getTrainingRef() {
    return TalentTrainingRefMgr.it.getTalentTrainingRefById(this.level, this.ref.qualification);
  }

  // ---- skills and training

  getSkillLevel(skillType: number) {
    return this.skillInfos.find((skill) => skill.skillType === skillType)?.level ?? -1;
  }

  /** The record may list a skill only once it has been raised. */
  setSkillLevel(skillType: number, level: number) {
    const entry = this.skillInfos.find((skill) => skill.skillType === skillType);
    if (entry) entry.level = level;
    else this.skillInfos.push(create(CmdTalentSkillVOSchema, { skillType, level }));
  }

  getPassiveSklillAdd() {
    return this.skillRow(CmdTalentSkillType.passiveSkill);
  }

  getOnBattlePassiveSklillAdd() {
    return this.skillRow(CmdTalentSkillType.onBattleSkill);
  }

  getOperateBuildingSklillAdd() {
    return this.skillRow(CmdTalentSkillType.operateBuildingSkill);
  }

  /** A skill that the record doesn't list is at its first level. */
  private skillRow(type: CmdTalentSkillType) {
    const id = this.ref?.[skillKindOf(type).column];
    return id ? SkillConfigRefMgr.it.getSkillConfigRefById(id, Math.max(1, this.getSkillLevel(type))) : null;
  }

  getValueOfAttr(attrType: number) {
    return this.trainingInfo.find((entry) => entry.attr === attrType)?.value ?? 0;
  }

  getValues() {
    return talentRules().training(this);
  }

  /** Whether one of its skills can be raised now. */
  showSkillRed() {
    return skillKinds.some((kind) => {
      const id = this.ref[kind.column];
      const level = Math.max(1, this.getSkillLevel(kind.type));
      const cost = id && SkillConfigRefMgr.it.getSkillConfigRefById(id, level)?.cost;
      const [item] = ItemUtils.design2itemList(cost || '');
      return !!item && level < (this.maxRef?.[kind.cap] ?? 0) && ItemUtils.getResItemNum(item.itemRefId) >= item.count;
    });
  }

  /** Whether that shop lists it among its staff. */
  isBuilding(buildingRefId: number): boolean {
    const industry = BuildingProxy.re.getIndustryInfoVO(buildingRefId);
    return !!industry?.getTalentRef(this.talentRefId);
  }

  // ---- the order of recruits

  getSortKey() {
    return this.currTotalNum;
  }

  getSortKey1() {
    return this.ref.order;
  }

  getSortKey2() {
    return this.ref.talentId;
  }
}
