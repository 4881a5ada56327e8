/** Helper functions for pets (灵宠): strength, texts, costs and skills. Also opens the screens about pets. */
import { eAttributeType } from '../../core/defs/eAttributeType';
import { eItem } from '../../core/defs/eItem';
import { WishType } from '../../core/defs/WishType';
import { Lang } from '../../core/text/Lang';
import { MathUtil } from '../../core/util/MathUtil';
import { type Box, Image, type Label, type Node } from '../../engine';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { PathUtil } from '../../runtime/assets/PathUtil';
import { ItemUtils } from '../item/ItemUtils';
import { ItemVO } from '../item/ItemVO';
import { getLotteryCost } from '../lottery/lotteryCost';
import type { FightAttrVO } from '../talent/FightAttrVO';
import { FightUtil } from '../talent/FightUtil';
import { PetLevelRefMgr } from './config/PetLevelRefMgr';
import { PetRefMgr } from './config/PetRefMgr';
import type { PetSkillRef } from './config/PetSkillRefMgr';
import { PetStarRefMgr } from './config/PetStarRefMgr';
import { PetProxy } from './PetProxy';
import { capOf } from './PetStrength';
import { getCommonSortResult, getPetAttribution, getPetPower, type Pet } from './petPower';
import { petRules } from './petRules';

const { minAtk, maxAtk, minHp, maxHp } = eAttributeType;
/** Attributes with a minimum and a maximum: attack and health. */
const ranges: readonly number[] = [minAtk, maxAtk, minHp, maxHp];
const upperEnds: readonly number[] = [maxAtk, maxHp];
const PICTURE_BOTTOM = 170;

export class PetUtil {
  static readonly PetDetailTypeInfo = 0;
  static readonly PetDetailTypeUpgrade = 1;
  static readonly PetDetailTypeInject = 2;
  static readonly PetDetailTypeBreak = 3;
  static readonly PetDetailTypeBook = 4;

  static readonly lotteryTicketId = eItem.PET_TICKET;
  static readonly upgradeItemId = eItem.PetExp;
  static readonly injectItemId = eItem.PetInjectCost;
  static readonly lotteryId = WishType.PET;
  /** ID of the prize pool that guarantees one of its pets after a certain number of draws. */
  static readonly lotteryPoolId = 407;

  // ---- attributes and power of pets

  static readonly getPetAttribution = getPetAttribution;
  static readonly getPetPower = getPetPower;
  static readonly getCommonSortResult = getCommonSortResult;

  static getPetAttrVO(itemRefId: number, type: number, pet?: Pet | null) {
    return getPetAttribution(itemRefId, pet).getAttrVOByType(type);
  }

  // ---- texts about attributes

  static getPetAttrChineseName(type: number): string {
    if (type === minAtk || type === maxAtk) return Lang.p405;
    return type === minHp || type === maxHp ? Lang.p406 : FightUtil.type2ChineseName(type);
  }

  /** Removes the maximum values of attack and health, because the screens show only the minimum values. */
  static filterAttrMax(entries: readonly FightAttrVO[]) {
    return entries.filter(({ attrRefId }) => !upperEnds.includes(attrRefId));
  }

  static getPetAttrShowStr({ attrRefId, attrNum, tenThousand }: FightAttrVO, isPercent = false) {
    return write(attrRefId, isPercent ? tenThousand : attrNum, isPercent);
  }

  /** Returns how much an attribute rises from `now` to `next`, as text. */
  static getPetNextAddAttrShowStr(now: FightAttrVO, next: FightAttrVO, isPercent = false) {
    const more = isPercent ? next.tenThousand - now.tenThousand : next.attrNum - now.attrNum;
    return write(next.attrRefId, more, isPercent);
  }

  /** Shows an attribute's name, current value and next value in the labels of `box`. */
  static setBox(box: Node, name: string, current: string, next: string) {
    const texts = { txtName: name, txtCur: current, txtNext: next };
    for (const [label, text] of Object.entries(texts)) {
      const node = box.getChildByName(label) as Label | null;
      if (node) node.text = text;
    }
  }

  /** Returns the column of `PetSoulRef` that limits how far injections (附灵) can raise this attribute. */
  static getInjectTableKey(type: number) {
    return capOf[type];
  }

  // ---- costs of upgrades and hatching

  static getUpgradeCost(itemRefId: number, from: number, to = from + 1): ItemVO | null {
    if (to <= from) return null;
    let count = 0;
    for (let level = from; level < to; level++) {
      const [cost] = ItemUtils.design2itemList(PetLevelRefMgr.it.getPetLevelRef(itemRefId, level)?.cost);
      count += cost?.count ?? 0;
    }
    return new ItemVO(PetUtil.upgradeItemId, count);
  }

  /** Returns all items that the player has spent on the pet's injections (附灵). */
  static getInjectCost(uniqueId: number): ItemVO[] {
    return ItemUtils.server2itemList(PetProxy.re.getPetInfoByUniqueId(uniqueId)?.injectionInfo?.cost);
  }

  /** Returns what it costs to raise a new pet to this number of stars. */
  static getBreakCost(itemRefId: number, stars: number): ItemVO[] {
    const costs: ItemVO[] = [];
    const most = Math.min(stars, PetStarRefMgr.it.getPetMaxStar(itemRefId));
    for (let star = 0; star < most; star++)
      ItemUtils.addItem(costs, ItemUtils.design2itemList(PetStarRefMgr.it.getPetStarRef(itemRefId, star)?.cost));
    return costs;
  }

  static readonly getLotteryCost = getLotteryCost;

  // ---- skills

  static getPetSkill(itemRefId: number, stars = 0): PetSkillRef | null {
    return petRules().skill(itemRefId, stars);
  }

  /** Returns the part of a skill's description that names its effect. It begins at the first HTML tag. */
  static getSkillGains({ desc }: PetSkillRef) {
    return desc.slice(Math.max(0, desc.indexOf('<')));
  }

  /** Returns the skill's next level, and how many stars the pet needs for it. If there is none, returns null and 0. */
  static findNextSkill(itemRefId: number, stars: number, level: number): { skill: PetSkillRef | null; star: number } {
    for (let star = stars + 1; ; star++) {
      const skill = PetUtil.getPetSkill(itemRefId, star);
      if (!skill) return { skill, star: 0 };
      if (skill.level !== level) return { skill, star };
    }
  }

  // ---- opening screens about pets

  /**
   * Opens a screen where the player chooses a pet for a talent (staff member). Calls `chosen` with the ID of the pet.
   */
  static showPetSelectView(talentRefId: number, chosen: (uniqueId: number) => unknown, equipMode?: unknown) {
    ViewMgr.it.pushByName('PetListView', [talentRefId, chosen, equipMode]);
  }

  static selectPetAndEquip(talentRefId: number, equipMode?: unknown) {
    const putOn = (uniqueId: number) => {
      if (uniqueId > 0) PetProxy.re.requestPetPutOnOrTakeOff(talentRefId, uniqueId, true);
    };
    PetUtil.showPetSelectView(talentRefId, putOn, equipMode);
  }

  static showPetDetailView(uniqueId: number, isWorn = false) {
    const pet = PetProxy.re.getPetInfoByUniqueId(uniqueId);
    const row = pet && PetRefMgr.it.getPetRefById(pet.itemRefId);
    if (row) ViewMgr.it.pushByName('PetDetailView', [PetUtil.PetDetailTypeUpgrade, row, pet, isWorn]);
  }

  static showPetPreviewView(itemRefId: number) {
    const row = PetRefMgr.it.getPetRefById(itemRefId);
    if (row) ViewMgr.it.pushByName('PetPreviewView', [PetUtil.PetDetailTypeInfo, row]);
  }

  static showPetBookView(itemRefId: number) {
    const row = PetRefMgr.it.getPetRefById(itemRefId);
    if (row) ViewMgr.it.pushByName('PetPreviewView', [PetUtil.PetDetailTypeBook, row]);
  }

  static putPetIntoContainer(itemRefId: number, container: Box, scale = 1) {
    const image = new Image(PathUtil.getPetPath(itemRefId));
    Object.assign(image, { anchorX: 0.5, anchorY: 1 });
    image.scale.set(scale);
    container.destroyChildren();
    container.addChild(image).pos(container.width / 2, container.height + PICTURE_BOTTOM);
  }
}

function write(type: number, value: number, isPercent: boolean) {
  if (isPercent) return `${MathUtil.toFixed(value / 100, 2)}%`;
  return ranges.includes(type) ? MathUtil.brief(value) : FightUtil.getAttrShowValue(type, value);
}
