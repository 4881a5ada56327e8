/** Rules over the player's talents: places on battle, recruits, costs, refunds, and where a talent's strength comes from. */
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

/** A card that `setBase` fills. */
export interface TalentCard extends Node {
  imgQualityBg: Image;
  imgCharacter: Image;
  imgBottomBg: Image;
  lbName: Label;
  lbStar: Label;
  boxStar: Node;
}

export class TalentUtil {
  // ---- places on battle

  /** With `true` the places: those taken, the free ones, and the next that is locked. */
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

  /** What the VIP level adds, and the next one that adds more, -1 for none. */
  static vipUnlock(ofLevel: number): [bonus: number, next: number] {
    const rows = VipLevelRefMgr.it.getAllRefs();
    return vipBonus(rows, GlobalData.player.vipLevel, ofLevel, TalentUtil.getMaxIdentityNum());
  }

  static getMaxIdentityNum(): number {
    return PlayerLevelRefMgr.it.getPlayerLevelRefList().at(-1)?.maxTalentNum ?? 0;
  }

  /** The lowest level that has each number of places. */
  static tip() {
    const rows = [...PlayerLevelRefMgr.it.getPlayerLevelRefList()].sort((a, b) => b.level - a.level);
    return new Map(rows.map((row) => [row.maxTalentNum, row]));
  }

  static getLeftOnBattleCount(): number {
    return placesOfLevel() ? Math.max(0, placesOnBattle() - TalentProxy.re.getTalentNum()) : 0;
  }

  static isUpBattle(): boolean {
    return !placesOfLevel() || TalentProxy.re.getTalentNum() >= placesOnBattle();
  }

  // ---- lists of talents

  /** Those she could recruit, the most fragments first. */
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

  /** Who follows in the detail screen; after the last comes the first. */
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
    // The list keeps the order only: the talent may have grown since.
    return next ? (proxy.getTalentInfoVO(next.talentRefId) ?? next) : null;
  }

  /** Whether the arrows of her page lead to anybody else. */
  static hasNeighbour(talentRefId: number): boolean {
    return TalentUtil.getSwitchTalent(talentRefId, eBUILDING_DIRECTION.right)?.talentRefId !== talentRefId;
  }

  // ---- costs and refunds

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

  // ---- what is shown of a talent

  /** At the talent's levels, or all at the given one if she isn't hers. */
  static getTalentSkill(talentRefId: number, level = 1): TalentSkillVO[] {
    const row = TalentRefMgr.it.getTalentRefById(talentRefId);
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId);
    return skillKinds.flatMap(({ type, column }) => {
      const id = row?.[column];
      // A skill that the record doesn't list is at its first level.
      return id ? [new TalentSkillVO(id, type, talent ? Math.max(1, talent.getSkillLevel(type)) : level)] : [];
    });
  }

  /** What a star gives beside the next one. */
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

  /** Five stars: each five of them take the colour of the next tier. */
  static getStarArrCommon1(stars: number): { skin: string; alpha: number }[] {
    const isFull = stars > 0 && stars % 5 === 0;
    const tier = Math.floor(stars / 5) + (isFull ? 0 : 1);
    const lit = isFull ? 5 : stars % 5;
    const icon = `ui/common/com_icon_stars_0${tier}`;
    return Array.from({ length: 5 }, (_, index) =>
      index < lit ? { skin: `${icon}.png`, alpha: 1 } : { skin: `${icon}_1.png`, alpha: 0.5 },
    );
  }

  // ---- fragments

  static getFragmentFindTalentRefId(itemRefId: number) {
    return TalentRefMgr.it.getCostTalentRef(itemRefId)?.talentId;
  }

  static getFragmentByTalentRefId(talentRefId: number): ItemVO | null {
    const row = TalentRefMgr.it.getTalentRefById(talentRefId);
    const fragment = row && fragmentOf(row);
    return fragment && new ItemVO(fragment.refId, fragment.count);
  }

  // ---- cards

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

  // ---- what makes a talent strong, source by source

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

  /** What the skills of the whole staff give to a talent. */
  static getPassiveSklillAdd(talentRefId: number) {
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId);
    return talent
      ? talentRules().skills(talent, talentRules().team(TalentProxy.re.talentInfoVOs))
      : new FightAttributionVO();
  }

  /** What one skill of its owner gives to a talent. */
  static getPassiveSkill(owner: TalentInfoVO, row: SkillConfigRef, targetId: number) {
    return talentRules().lent(owner, row, targetId) ?? new FightAttributionVO();
  }

  /** Force and stamina by attribute type, of the table, the level and the stars. */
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

  /** What was trained, no further than the cap, and the cap. */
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

  /** The base values, ratios and added values of each attribute, by their sources' names. */
  static getPropDict(talentRefId: number): PropDict {
    const talent = TalentProxy.re.getTalentInfoVO(talentRefId);
    return breakdown(talent ? sourcesOf(talent, commonSources()) : {});
  }

  /** The power that anybody's talent begins with, by the tables alone. */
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

/** Which level, or which VIP level, opens the next place. */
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
