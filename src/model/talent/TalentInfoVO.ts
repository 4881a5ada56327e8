/**
 * One of the player's talents (门客, staff members), as the server last sent it.
 * Lists also use this class for a free slot in the battle team (id 0), for a locked slot (id -1), and for talents that
 * the player doesn't have yet.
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
  /** Id of the shop in which the talent works, 0 for none. */
  buildingRefId = 0;
  carUniqueId = 0;
  petUniqueId = 0;
  assistantUniqueId = 0;
  /** Slot of the talent in the old city (楼兰古城), 0 for none. */
  oldCityIndex = 0;
  serverOrder = 0;

  /** Text that tells how to unlock the slot, if this object represents a locked slot of the battle team. */
  unlockString = '';
  /** How many fragments the player needs to get this talent. */
  showTotalNum = 0;
  /** How many fragments of this talent the player has. */
  currTotalNum = 0;
  /** Chance of success in percent, if the talent can be sent on a mission. */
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

  /** The talent's data as the server sent it. */
  getData() {
    return this.data;
  }

  get power() {
    return this._power;
  }

  /** Ignores 0, so that the last known power stays. */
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

  // ---- the talent's rows in data tables

  /** Data row of the talent. Undefined if this object represents a free or locked slot of the battle team. */
  get ref() {
    return TalentRefMgr.it.getTalentRefById(this.talentRefId) as TalentRef;
  }

  get order() {
    return Math.max(this.ref?.order ?? 0, this.serverOrder);
  }

  get starRef() {
    return TalentStarRefMgr.it.getTalentStarRef2ById(this.talentRefId, this.starRefId);
  }

  /**
   * Price of the next star, such as "1_100002_50" for 50 diamonds. If the talent has all stars, the price of the last
   * one.
   */
  get levelCost() {
    const [kind, itemId] = (this.ref?.activeCost ?? '').split('_');
    const next = TalentStarRefMgr.it.getTalentStarRef2ById(this.talentRefId, this.starRefId + 1) ?? this.starRef;
    return itemId ? `${kind}_${itemId}_${next?.cost ?? 0}` : '';
  }

  /** Highest levels that the talent's skills can reach with its present stars. */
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

  /** Changes the level of a skill, or adds the skill if the talent's data doesn't contain it yet. */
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

  /** Returns the data row of a skill. Skills that the talent's data doesn't contain are at level 1. */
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

  /** Returns true if the player can pay for a higher level of one of the talent's skills. */
  showSkillRed() {
    return skillKinds.some((kind) => {
      const id = this.ref[kind.column];
      const level = Math.max(1, this.getSkillLevel(kind.type));
      const cost = id && SkillConfigRefMgr.it.getSkillConfigRefById(id, level)?.cost;
      const [item] = ItemUtils.design2itemList(cost || '');
      return !!item && level < (this.maxRef?.[kind.cap] ?? 0) && ItemUtils.getResItemNum(item.itemRefId) >= item.count;
    });
  }

  /** Returns true if the talent works in this shop. */
  isBuilding(buildingRefId: number): boolean {
    const industry = BuildingProxy.re.getIndustryInfoVO(buildingRefId);
    return !!industry?.getTalentRef(this.talentRefId);
  }

  // ---- sort keys for talents that the player doesn't have yet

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
