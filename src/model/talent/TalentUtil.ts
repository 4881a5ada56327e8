/** Functions for screens about talents (staff members): the battle team, recruiting, costs, refunds and attributes. */
import { PlayerLevelRefMgr } from '../../core/config/PlayerLevelRefMgr';
import { VipLevelRefMgr } from '../../core/config/VipLevelRefMgr';
import { TalentNameOrderColor } from '../../core/defs/Colors';
import { eAttributeType } from '../../core/defs/eAttributeType';
import { eBUILDING_DIRECTION } from '../../core/defs/eBUILDING_DIRECTION';
import { Lang } from '../../core/text/Lang';
import { CommonSortUtil } from '../../core/util/CommonSortUtil';
import { StringUtil } from '../../core/util/StringUtil';
import type { Image, Label, Node } from '../../engine';
import { PathUtil } from '../../runtime/assets/PathUtil';
import { SdkUtils } from '../../sdk/SdkUtils';
import { ItemProxy } from '../item/ItemProxy';
import { ItemVO } from '../item/ItemVO';
import { GlobalData } from '../player/GlobalData';
import { battlePlaces, vipBonus } from './battleSlots';
import { CurrShowVO } from './CurrShowVO';
import { type SkillConfigRef, SkillConfigRefMgr } from './config/SkillConfigRefMgr';
import { TalentLevelRefMgr } from './config/TalentLevelRefMgr';
import { type TalentRef, TalentRefMgr } from './config/TalentRefMgr';
import { TalentStarRefMgr } from './config/TalentStarRefMgr';
import { FightAttributionVO } from './FightAttributionVO';
import { FightUtil } from './FightUtil';
import { skillKinds } from './skillKinds';
import { sourcesOf } from './sourcesOf';
import { commonSources } from './strengthOf';
import { TalentInfoVO } from './TalentInfoVO';
import { TalentProxy } from './TalentProxy';
import type { Stacks } from './TalentRefund';
import { TalentSkillVO } from './TalentSkillVO';
import { fragmentOf } from './TalentTables';
import { talentRefund, talentRules } from './talentRules';
import { breakdown, type PropDict } from './talentSources';

const { operate, minAtk, maxAtk, minHp, maxHp } = eAttributeType;
const LOCKED = -1;

/** Controls of a talent's card on the screen. `setBase` fills them. */
export interface TalentCard extends Node {
  imgQualityBg: Image;
  imgCharacter: Image;
  imgBottomBg: Image;
  lbName: Label;
  lbStar: Label;
  boxStar: Node;
}

export class TalentUtil {
  // ---- battle team

  /**
   * Returns the battle team with its free slots and the next locked slot. If `onBattle` is false, returns all other
   * talents.
   */
  static battleTalents(onBattle: boolean): TalentInfoVO[] {
    const talents = TalentProxy.re.getTypeTalentInfoVOs(onBattle);
    const ofLevel = placesOfLevel();
    if (!onBattle || !ofLevel) return talents;
    const places = placesOnBattle();
    while (talents.length < places) talents.push(new TalentInfoVO());
    if (places < TalentUtil.getMaxIdentityNum())
      talents.push(Object.assign(TalentInfoVO.of(LOCKED), { unlockString: unlockText(ofLevel) }));
    return talents;
  }

  /**
   * Returns how many slots the VIP level adds to the battle team, and the next VIP level that adds more (-1 for none).
   */
  static vipUnlock(ofLevel: number): [bonus: number, next: number] {
    const rows = VipLevelRefMgr.it.getAllRefs();
    return vipBonus(rows, GlobalData.player.vipLevel, ofLevel, TalentUtil.getMaxIdentityNum());
  }

  /** Returns how many slots the battle team has at the highest player level. */
  static getMaxIdentityNum(): number {
    return PlayerLevelRefMgr.it.getPlayerLevelRefList().at(-1)?.maxTalentNum ?? 0;
  }

  /** Maps each size of the battle team to the data row of the lowest player level that allows this size. */
  static tip() {
    const rows = [...PlayerLevelRefMgr.it.getPlayerLevelRefList()].sort((a, b) => b.level - a.level);
    return new Map(rows.map((row) => [row.maxTalentNum, row]));
  }

  /** Returns how many slots of the battle team are free. */
  static getLeftOnBattleCount(): number {
    return placesOfLevel() ? Math.max(0, placesOnBattle() - TalentProxy.re.getTalentNum()) : 0;
  }

  /** Returns true if the battle team is full. */
  static isUpBattle(): boolean {
    return !placesOfLevel() || TalentProxy.re.getTalentNum() >= placesOnBattle();
  }

  // ---- lists of talents

  /** Returns the talents that the player doesn't have yet. Those with the most fragments come first. */
  static showAllTalents(): TalentInfoVO[] {
    const rows = TalentRefMgr.it
      .getAllRefs()
      .filter(({ available, talentId }) => available && !TalentProxy.re.getTalentInfoVO(talentId));
    const talents = rows.map((row) => {
      const fragment = fragmentOf(row);
      return Object.assign(TalentInfoVO.of(row.talentId), {
        showTotalNum: fragment?.count ?? 0,
        currTotalNum: fragment ? ItemProxy.re.getItemCountFromRefId(fragment.refId) : 0,
      });
    });
    return CommonSortUtil.sortTwoKey(talents, [true, true, false]);
  }

  /** Returns the talent to which an arrow of the detail screen leads. After the last talent, the first one follows. */
  static getSwitchTalent(talentRefId: number, direction: eBUILDING_DIRECTION): TalentInfoVO | null {
    const proxy = TalentProxy.re;
    const onBattle = !!proxy.getTalentInfoVO(talentRefId)?.onBattle;
    const snapshot = onBattle ? proxy.onBattleTalentInfoList : proxy.downBattleTalentInfoList;
    const list = snapshot.length ? snapshot : proxy.getTypeTalentInfoVOs(onBattle);
    const at = Math.max(
      0,
      list.findIndex((talent) => talent.talentRefId === talentRefId),
    );
    const next = list.at((at + (direction === eBUILDING_DIRECTION.right ? 1 : -1)) % list.length);
    // The talent in the list can be out of date, because the list is only made when the detail screen opens.
    return next ? (proxy.getTalentInfoVO(next.talentRefId) ?? next) : null;
  }

  /** Returns true if the arrows of the detail screen lead to another talent. */
  static hasNeighbour(talentRefId: number): boolean {
    return TalentUtil.getSwitchTalent(talentRefId, eBUILDING_DIRECTION.right)?.talentRefId !== talentRefId;
  }

  // ---- costs of upgrades, and refunds

  static getTalentLevelCostNum(growingType: number, level: number, order: number): number {
    return TalentLevelRefMgr.it.getTalentLevelOrderRefs(growingType, level, order)?.cost ?? 0;
  }

  static getRebuildReward(talentRefId: number): ItemVO[] {
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId);
    return talent ? itemsOf(talentRefund().all(talent)) : [];
  }

  static getTrainingRebuildReward(talent: TalentInfoVO): ItemVO[] {
    return itemsOf(talentRefund().training(talent));
  }

  // ---- skills and stars

  /** Returns a talent's skills at their present levels, or all at `level` if the player doesn't have the talent. */
  static getTalentSkill(talentRefId: number, level = 1): TalentSkillVO[] {
    const row = TalentRefMgr.it.getTalentRefById(talentRefId);
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId);
    return skillKinds.flatMap(({ type, column }) => {
      const id = row?.[column];
      // Skills that the talent's data doesn't contain are at level 1.
      return id ? [new TalentSkillVO(id, type, talent ? Math.max(1, talent.getSkillLevel(type)) : level)] : [];
    });
  }

  /** Returns lines that show each attribute of a talent twice: with `star` stars, and with one star more. */
  static getBookStarCountByStar(talentRefId: number, star: number): CurrShowVO[] {
    const rows = [star, star + 1].map((lv) => TalentStarRefMgr.it.getTalentStarRef2ById(talentRefId, lv));
    const now = FightAttributionVO.parseByArr(rows[0]?.effect);
    const next = rows[1] ? FightAttributionVO.parseByArr(rows[1].effect) : now;
    const value = (set: FightAttributionVO, type: number) => set.getFightAttrValue(type) || now.getFightAttrValue(type);
    const range = (set: FightAttributionVO, from: number, to: number) => `${value(set, from)}-${value(set, to)}`;
    const percent = (set: FightAttributionVO, type: number) => set.getAttrVOByType(type).tenThousandString();
    return [
      new CurrShowVO(range(now, minHp, maxHp), range(next, minHp, maxHp), '', `${Lang.p145}:`),
      new CurrShowVO(range(now, minAtk, maxAtk), range(next, minAtk, maxAtk), '', `${Lang.p146}:`),
      new CurrShowVO(percent(now, minHp), percent(next, minHp), '', `${Lang.p147}:`),
      new CurrShowVO(percent(now, minAtk), percent(next, minAtk), '', `${Lang.p148}:`),
    ];
  }

  /** Returns the pictures for a row of five stars. From the sixth star on, the row starts again in another colour. */
  static getStarArrCommon1(stars: number): { skin: string; alpha: number }[] {
    const isFull = stars > 0 && stars % 5 === 0;
    const tier = Math.floor(stars / 5) + (isFull ? 0 : 1);
    const lit = isFull ? 5 : stars % 5;
    const icon = `ui/common/com_icon_stars_0${tier}`;
    return Array.from({ length: 5 }, (_, index) =>
      index < lit ? { skin: `${icon}.png`, alpha: 1 } : { skin: `${icon}_1.png`, alpha: 0.5 },
    );
  }

  // ---- fragments that unlock talents

  static getFragmentFindTalentRefId(itemRefId: number) {
    return TalentRefMgr.it.getCostTalentRef(itemRefId)?.talentId;
  }

  static getFragmentByTalentRefId(talentRefId: number): ItemVO | null {
    const row = TalentRefMgr.it.getTalentRefById(talentRefId);
    const fragment = row && fragmentOf(row);
    return fragment && new ItemVO(fragment.refId, fragment.count);
  }

  // ---- cards that show a talent

  static setBase(card: TalentCard, talent: TalentInfoVO, stars = 0) {
    if (card.destroyed) return;
    fillCard(card, talent.ref, talent.order);
    card.lbStar.text = `x${stars}`;
    card.boxStar.visible = true;
    card.cached = true;
  }

  static setDefaultBase(card: TalentCard, talentRefId: number) {
    const row = TalentRefMgr.it.getTalentRefById(talentRefId);
    if (card.destroyed || !row) return;
    fillCard(card, row, row.order);
    card.cached = true;
  }

  static clearBase(card: TalentCard) {
    card.cached = false;
    card.imgQualityBg.skin = 'ui/talent/partner_window_08_6.png';
    card.imgCharacter.skin = '';
    for (const node of [card.lbName, card.imgBottomBg, card.boxStar]) node.visible = false;
  }

  // ---- attributes of a talent by source

  static getTalentBasicsAttr(talent: TalentInfoVO) {
    return FightUtil.getRefAttr(TalentRefMgr.it.getRefsDic(), talent.talentRefId);
  }

  static getTalentAttrUpgrade(talent: TalentInfoVO) {
    return talentRules().level(talent);
  }

  static getTalentStar(talent: TalentInfoVO) {
    return talentRules().star(talent);
  }

  static getAureoleAdd(talent: TalentInfoVO) {
    return talentRules().aureole(talent);
  }

  static getPotentialAttr(talent: Pick<TalentInfoVO, 'proficiencyLevel'>) {
    return talentRules().potential(talent);
  }

  static activationFettersNum(talent: TalentInfoVO) {
    return TalentUtil.activationFetters(talent).length;
  }

  static activationFetters(talent: TalentInfoVO) {
    return talentRules().activeFetters(talent, (id) => !!TalentProxy.re.getTalentInfoVO(id));
  }

  static getFetterAttr(ids: readonly number[]) {
    return talentRules().fetters(ids);
  }

  /** Returns the attributes that a talent gets from its own skills and from the skills of all other talents. */
  static getPassiveSklillAdd(talentRefId: number) {
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId);
    return talent
      ? talentRules().skills(talent, talentRules().team(TalentProxy.re.talentInfoVOs))
      : new FightAttributionVO();
  }

  /** Returns the attributes that a skill of `owner` adds to the talent with the id `targetId`. */
  static getPassiveSkill(owner: TalentInfoVO, row: SkillConfigRef, targetId: number) {
    return talentRules().lent(owner, row, targetId) ?? new FightAttributionVO();
  }

  /** Returns attack and health by attribute type, calculated only from the talent's data row, level and stars. */
  static getTalentBaseTotal(talentRefId: number): number[] {
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId);
    if (!talent) return [];
    const rules = talentRules();
    const sets = [rules.table(talent), rules.level(talent), rules.star(talent)];
    const totals: number[] = [];
    for (const type of [minAtk, maxAtk, minHp, maxHp])
      totals[type] = sets.reduce((sum, set) => sum + set.getFightAttrValue(type), 0);
    return totals;
  }

  /** Returns for each attribute how much medicines have raised it (`value`) and can raise it at most (`cap`). */
  static getTrainingData(talentRefId: number): [type: number, value: number, cap: number][] | null {
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId);
    const caps = talent?.getTrainingRef();
    if (!talent || !caps) return null;
    const all: [number, number][] = [
      [operate, caps.operate],
      [maxAtk, caps.atkUpperLimitMax],
      [minAtk, caps.atkLowerLimitMax],
      [minHp, caps.hpLowerLimitMax],
      [maxHp, caps.hpUpperLimitMax],
    ];
    return all.map(([type, cap]) => [type, Math.min(talent.getValueOfAttr(type), cap), cap]);
  }

  /** Returns how much each source, such as the talent's level or vehicle, contributes to the talent's attributes. */
  static getPropDict(talentRefId: number): PropDict {
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId);
    return breakdown(talent ? sourcesOf(talent, commonSources()) : {});
  }

  /** Returns the power that a talent has before the player improves it. */
  static getTalentAttributionVO(talentRefId: number): number {
    const row = TalentRefMgr.it.getTalentRefById(talentRefId);
    if (!row) return 0;
    const [onBattle, battle, passive] = [row.onBattleSkill, row.battleSkill, row.passiveSkill].map((id) =>
      SkillConfigRefMgr.it.getSkillConfigRefById(id, 1),
    );
    const talent = TalentInfoVO.of(talentRefId);
    const own = talentRules().lent(talent, passive, talentRefId);
    const values = FightAttributionVO.sum([talentRules().table(talent), own]);
    return (onBattle?.combat ?? 0) + (battle?.combat ?? 0) + talentRules().weigh(values);
  }
}

const placesOfLevel = () => PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)?.maxTalentNum ?? 0;

function placesOnBattle() {
  const rows = VipLevelRefMgr.it.getAllRefs();
  return battlePlaces(rows, GlobalData.player.vipLevel, placesOfLevel(), TalentUtil.getMaxIdentityNum());
}

/** Returns a text that tells which player level or VIP level unlocks the next slot of the battle team. */
function unlockText(ofLevel: number) {
  const level = TalentUtil.tip().get(ofLevel + 1)?.level;
  const byLevel = level ? StringUtil.format(Lang.p37, level) : '';
  const vip = TalentUtil.vipUnlock(ofLevel)[1];
  if (SdkUtils.hideRecharge || vip < 0) return byLevel + Lang.p39;
  return `${byLevel && byLevel + Lang.p133}VIP${vip}\n${Lang.p39}`;
}

const itemsOf = (stacks: Stacks) => stacks.map(([refId, count]) => new ItemVO(refId, count));

function fillCard(card: TalentCard, row: TalentRef, order: number) {
  card.imgQualityBg.skin = PathUtil.getCharacterQualityBg(order);
  card.imgCharacter.skin = PathUtil.getPaintingBgOfCfg(row);
  card.imgBottomBg.skin = PathUtil.getCharacterBottomQualityBg(order);
  card.lbName.text = row.name;
  card.lbName.color = TalentNameOrderColor[order];
  card.lbName.visible = card.imgBottomBg.visible = true;
}
