/** What pets give and cost, how that is written, and the ways to their screens. */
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
  /** The class of eggs that is sure to come in the end. */
  static readonly lotteryPoolId = 407;

  // ---- strength

  static readonly getPetAttribution = getPetAttribution;
  static readonly getPetPower = getPetPower;
  static readonly getCommonSortResult = getCommonSortResult;

  static getPetAttrVO(itemRefId: number, type: number, pet?: Pet | null) {
    return getPetAttribution(itemRefId, pet).getAttrVOByType(type);
  }

  // ---- as texts

  static getPetAttrChineseName(type: number): string {
    if (type === minAtk || type === maxAtk) return Lang.p405;
    return type === minHp || type === maxHp ? Lang.p406 : FightUtil.type2ChineseName(type);
  }

  /** So that force and stamina stand there once. */
  static filterAttrMax(entries: readonly FightAttrVO[]) {
    return entries.filter(({ attrRefId }) => !upperEnds.includes(attrRefId));
  }

  static getPetAttrShowStr({ attrRefId, attrNum, tenThousand }: FightAttrVO, isPercent = false) {
    return write(attrRefId, isPercent ? tenThousand : attrNum, isPercent);
  }

  static getPetNextAddAttrShowStr(now: FightAttrVO, next: FightAttrVO, isPercent = false) {
    const more = isPercent ? next.tenThousand - now.tenThousand : next.attrNum - now.attrNum;
    return write(next.attrRefId, more, isPercent);
  }

  static setBox(box: Node, name: string, current: string, next: string) {
    const texts = { txtName: name, txtCur: current, txtNext: next };
    for (const [label, text] of Object.entries(texts)) {
      const node = box.getChildByName(label) as Label | null;
      if (node) node.text = text;
    }
  }

  /** The column that says how far an attribute can be injected. */
  static getInjectTableKey(type: number) {
    return capOf[type];
  }

  // ---- costs

  static getUpgradeCost(itemRefId: number, from: number, to = from + 1): ItemVO | null {
    if (to <= from) return null;
    let count = 0;
    for (let level = from; level < to; level++) {
      const [cost] = ItemUtils.design2itemList(PetLevelRefMgr.it.getPetLevelRef(itemRefId, level)?.cost);
      count += cost?.count ?? 0;
    }
    return new ItemVO(PetUtil.upgradeItemId, count);
  }

  /** All that was injected into it. */
  static getInjectCost(uniqueId: number): ItemVO[] {
    return ItemUtils.server2itemList(PetProxy.re.getPetInfoByUniqueId(uniqueId)?.injectionInfo?.cost);
  }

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

  /** Its description from the first coloured words on: what it gives, without whom it helps. */
  static getSkillGains({ desc }: PetSkillRef) {
    return desc.slice(Math.max(0, desc.indexOf('<')));
  }

  /** At which star the skill changes next. */
  static findNextSkill(itemRefId: number, stars: number, level: number): { skill: PetSkillRef | null; star: number } {
    for (let star = stars + 1; ; star++) {
      const skill = PetUtil.getPetSkill(itemRefId, star);
      if (!skill) return { skill, star: 0 };
      if (skill.level !== level) return { skill, star };
    }
  }

  // ---- screens

  /** Has her choose a pet for a talent. */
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
