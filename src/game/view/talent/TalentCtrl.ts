/**
 * Badges (red dots) for talents (staff members). Shown if the player can recruit or improve a talent, fill a free slot
 * in the battle team, or upgrade something in the talent book or the zodiac.
 */
import { ItemRefMgr } from '../../../core/config/ItemRefMgr';
import { PlayerLevelRefMgr } from '../../../core/config/PlayerLevelRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import { eITEM_TYPE } from '../../../core/defs/eITEM_TYPE';
import { eItem } from '../../../core/defs/eItem';
import { Global } from '../../../core/defs/Global';
import { GameUtil } from '../../../core/util/GameUtil';
import { timer } from '../../../engine';
import { eRpSkinType } from '../../../framework/RPFactory';
import { ItemProxy } from '../../../model/item/ItemProxy';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { GlobalData } from '../../../model/player/GlobalData';
import { TalentAureoleRefMgr } from '../../../model/talent/config/TalentAureoleRefMgr';
import { TalentProficiencyRefMgr } from '../../../model/talent/config/TalentProficiencyRefMgr';
import { TalentStarMapRefMgr } from '../../../model/talent/config/TalentStarMapRefMgr';
import { TalentStarRefMgr } from '../../../model/talent/config/TalentStarRefMgr';
import { RPTalentPath } from '../../../model/talent/RPTalentPath';
import { skillKindOf } from '../../../model/talent/skillKinds';
import { TalentBookMgr } from '../../../model/talent/TalentBookMgr';
import type { TalentInfoVO } from '../../../model/talent/TalentInfoVO';
import { TalentProxy } from '../../../model/talent/TalentProxy';
import { costsOf } from '../../../model/talent/TalentRefund';
import { fragmentOf } from '../../../model/talent/TalentTables';
import { TalentUtil } from '../../../model/talent/TalentUtil';
import { trainedAttributes } from '../../../model/talent/trainedAttributes';
import { ZodiacMgr } from '../../../model/zodiac/ZodiacMgr';
import { type Follows, itemCount } from '../../../redpoint/follows';
import { RPBaseCtrl } from '../../../redpoint/RPBaseCtrl';
import { RPBaseFn } from '../../../redpoint/RPBaseFn';
import { RPCtrlCollectVO } from '../../../redpoint/RPCtrlCollectVO';
import { RPPathMgr } from '../../../redpoint/RPPathMgr';

const { upType, defalut } = eRpSkinType;
/** Frames to wait before badges are checked, so that several changes cause only one check. */
const DELAY = 16;
/**
 * The talent book is walked country by country, so an entry gets a badge from checkBookRedPoint
 * just if its country is in this list.
 */
const COUNTRIES = [1, 2, 3, 4];

/**
 * Bundles the checks that depend on the player's talents into one throttled pass. Talent book and
 * zodiac are not part of it: they run from init, and the zodiac also through follows. Each check
 * tests for itself whether its features are open, so the pass can call them without conditions.
 */
class TalentFn extends RPBaseFn<TalentCtrl> {
  protected override onCheck() {
    const { owner } = this;
    owner.checkTalentFreeRP();
    owner.checkTalentStarRP();
    owner.checkAllTraining();
    owner.checkTalentRecruitRP();
    owner.checkTalentLevelUpRP();
    owner.checkSkillRedPoint();
    owner.checkTalentAureole();
    owner.checkTalentProficiencyRP();
    return true;
  }
}

class TalentCtrl extends RPBaseCtrl {
  /**
   * Links a check, by its method name, to the events and item counts that should run it again.
   * Renaming one of these methods means renaming its key here, too.
   */
  override readonly follows: Follows<TalentCtrl> = {
    checkTalentFreeRP: ['VIP_LEVEL_CHANGE'],
    checkZodiacRedPoint: ['ZodiacInfo', 'ZodiacPointLevelUp', itemCount(200125), itemCount(200126)],
    checkSkillRedPoint: [
      itemCount(eItem.BiTong),
      itemCount(eItem.ZhangPu),
      itemCount(eItem.Miji),
      itemCount(eItem.BaoDian),
    ],
  };
  private readonly fn = new TalentFn(this, eFnId.talent);

  /**
   * When one of the growth features opens, the whole talent pass is scheduled, because several
   * checks need two features at once. Training, for example, needs both talent and talentTraining,
   * whichever opens last.
   */
  override collect() {
    const wishes = new RPCtrlCollectVO(true);
    const growth = [eFnId.talent, eFnId.talentFormation, eFnId.talentTraining, eFnId.talentAureole];
    for (const fnId of growth) wishes.uiFnOpen?.set(fnId, () => this.throttleMain());
    wishes.uiSwitch?.set(eFnId.talent, (open) => this.fn.checkByUI(open));
    return wishes;
  }

  /**
   * The talent pass is throttled and comes later, while the book, zodiac and recruiting badges are
   * set directly. Recruiting is therefore checked here and once more in the pass, which does no
   * harm because it sets its badges from scratch.
   */
  override init() {
    this.throttleMain();
    this.checkBookRedPoint();
    this.checkZodiacRedPoint();
    this.checkTalentRecruitRP();
  }

  throttleMain() {
    this.fn.throttle();
  }

  // ---- badges for improvements of talents

  checkTalentLevelUpRP() {
    timer.frameOnce(DELAY, this, this.checkLevels);
  }

  private checkLevels() {
    // Without a row for the player's level the cap is 0, so no talent has room and the level
    // badges go out.
    const cap = PlayerLevelRefMgr.it.getPlayerLevelRefById(GlobalData.player.level)?.maxTalentLevel ?? 0;
    const silver = ItemProxy.re.getCount(eItem.GOLD);
    this.eachTalent([eFnId.talent], ({ talentRefId, ref, level, order, onBattle }) => {
      // Both the player's level and the talent itself limit the level. With a cap of 100 and a
      // maxLevel of 80, a talent at 79 has room and one at 80 has none.
      const hasRoom = level < Math.min(cap, ref.maxLevel);
      // The cost is looked up last, so it isn't needed for talents outside the team or at their
      // limit.
      const isOn = onBattle && hasRoom && silver >= TalentUtil.getTalentLevelCostNum(ref.growingType, level, order);
      this.set(isOn, RPTalentPath.talentOnBattleLevelUpPath(talentRefId), upType);
    });
  }

  checkTalentStarRP() {
    this.eachTalent([eFnId.talent], ({ talentRefId, starRefId, levelCost }) => {
      // Star rows of a talent are numbered consecutively, so a missing row after the current one
      // means that the last star is reached. Unlike the level check, this one doesn't ask for
      // onBattle.
      const next = TalentStarRefMgr.it.getTalentStarRef2ById(talentRefId, starRefId + 1);
      this.set(!!next && isOwned(levelCost), RPTalentPath.talentOnBattleStarPath(talentRefId));
    });
  }

  checkSkillRedPoint() {
    this.eachTalent([eFnId.talent], ({ talentRefId, maxRef, onBattle }) => {
      for (const skill of TalentUtil.getTalentSkill(talentRefId)) {
        const cost = skill.getTalentSkillVORef()?.cost;
        // The limit depends on the kind of skill: skillKindOf names the field of maxRef that holds
        // it. If there is no maxRef, the limit is 0 and the badge stays off.
        const cap = maxRef?.[skillKindOf(skill.typeSkill).cap] ?? 0;
        const isOn = onBattle && !!cost && skill.level < cap && isOwned(cost);
        this.set(isOn, RPTalentPath.talentOnBattleSkillPath(talentRefId, skill.skillId), upType);
      }
    });
  }

  checkAllTraining() {
    this.eachTalent([eFnId.talent, eFnId.talentTraining], (talent) => {
      const caps = talent.getTrainingRef();
      // One trainable attribute is enough for the badge. Without a limits row the test fails for
      // each attribute, so caps[cap] isn't read from a missing object.
      const isTrainable = trainedAttributes.some(
        ({ type, cap }) => !!caps && this.checkTraining(talent.talentRefId, type, caps[cap]),
      );
      const isOn = talent.onBattle && isTrainable;
      const path = RPTalentPath.talentOnBattleTrainingPath(talent.talentRefId);
      // The badge is set on a path below the talent's training path. The test reads the upper path
      // and finds it lit, so moving the badge to another branch would change what is seen there.
      this.set(isOn, RPPathMgr.p2(path, RPPathMgr.ComBtn), upType);
    });
  }

  /** Returns true if an attribute is below its limit, and the player has a medicine that raises it. */
  checkTraining(talentRefId: number, attrType: number, cap: number) {
    // For a talent that the player doesn't have, the value falls back to the cap, so the result is
    // false. With a cap of 50, a value of 40 and one fitting medicine give true; a value of 50
    // gives false however many medicines there are.
    const value = TalentProxy.re.getTalentInfoVO(talentRefId)?.getValueOfAttr(attrType) ?? cap;
    const medicines = TalentProxy.re.trainingVector.get(attrType) ?? [];
    return value < cap && medicines.some((refId) => ItemProxy.re.getCount(refId) > 0);
  }

  checkTalentProficiencyRP() {
    // An empty feature list passes isOpen as long as badges are enabled globally. Whether
    // potential is available is decided per talent in canAwaken.
    this.eachTalent([], (talent) => {
      this.set(canAwaken(talent), RPTalentPath.talentOnBattleBasePotentialPath(talent.talentRefId), upType);
    });
  }

  checkTalentAureole() {
    timer.frameOnce(DELAY, this, this.checkAureoles);
  }

  private checkAureoles() {
    // The lowest talent level for this badge comes from the constants table as text or number. If
    // it can't be read as a number, the comparison with NaN is false and the badges stay off.
    const from = Number(GameUtil.getConstantRefValue('AureoleUnlock'));
    this.eachTalent([eFnId.talentAureole], ({ talentRefId, ref, level, onBattle, aureole }) => {
      // Inside this callback, level is the level of the single aureole and hides the talent's own
      // level, which is compared with the unlock level further down.
      const canRise = aureole.some(({ refId, level }) => {
        // The cost of a step is stored in the row of the current level. The row above is looked up
        // just to prove that there is a next level: an aureole at 3 needs rows 3 and 4, and pays
        // the cost of row 3.
        const [now, next] = [level, level + 1].map((at) => TalentAureoleRefMgr.it.getRefById(ref.order, refId, at));
        return !!now?.cost && !!next && ItemUtils.isCostEnough(now.cost);
      });
      const isOn = onBattle && level >= from && canRise;
      this.set(isOn, RPTalentPath.talentAureolePath(talentRefId), upType);
      this.set(isOn, RPTalentPath.talentAureoleLevelUpPath(talentRefId), upType);
    });
  }

  // ---- badges for recruiting and the battle team

  checkTalentRecruitRP() {
    if (!this.isOpen([eFnId.talent])) return;
    // Badges are cleared for the full list of ids first, because the loop below touches just the
    // talents that showAllTalents returns. A talent that has dropped out of that list would
    // otherwise keep an old badge. For those listed, 100 of 100 fragments lights the badge and 99
    // doesn't.
    for (const id of TalentProxy.re.getTalentRefIds()) this.set(false, RPTalentPath.talentRecruitPath(id));
    for (const { talentRefId, currTotalNum, showTotalNum } of TalentUtil.showAllTalents())
      this.set(currTotalNum >= showTotalNum, RPTalentPath.talentRecruitPath(talentRefId));
  }

  checkTalentFreeRP() {
    if (!this.isOpen([eFnId.talent, eFnId.talentFormation])) return;
    // The argument false selects the talents outside the battle team.
    const isAnybodyFree = TalentProxy.re.getTypeTalentInfoVOs1(false).length > 0;
    const places = TalentUtil.battleTalents(true);
    // Goes through every slot that the battle team can ever have, to remove the badges of slots that aren't in `places`
    // any more.
    for (let index = 0; index <= TalentUtil.getMaxIdentityNum(); index++)
      this.set(places[index]?.talentRefId === 0 && isAnybodyFree, RPTalentPath.talentFreePath(index));
  }

  // ---- badges for talent book and zodiac

  /** Updates the badge for one talent's entry in the talent book, or for all entries if there is no id. */
  checkBookRedPoint(talentRefId?: number) {
    if (!this.isOpen([eFnId.talentBook])) return;
    for (const country of COUNTRIES) {
      for (const entry of TalentBookMgr.ins().getTalentsOfCountry(country)) {
        // Skips other entries if an id was given. An id of 0 counts as no id and updates the whole
        // book.
        if (talentRefId && entry.talentRefId !== talentRefId) continue;
        const isOn = entry.isCanActive() || entry.isCanLevelUp();
        this.set(isOn, RPTalentPath.bookCountryTalentPath(country, entry.talentRefId));
      }
    }
  }

  checkZodiacRedPoint() {
    if (!this.isOpen([eFnId.Zodiac])) return;
    for (const { zodiacId, country, canUp } of ZodiacMgr.it.zodiacDic.values())
      this.set(canUp, RPTalentPath.zodiacCountryPath(zodiacId, country), upType);
  }

  // ---- items that the badges depend on

  getLevelUpItemRefIds() {
    return [eItem.GOLD];
  }

  getStarItemRefIds() {
    // Talents without a next star add nothing, and neither do those without a fragment item,
    // because flatMap drops the empty arrays. The result follows the current stars, so it must be
    // asked for again after a star is gained.
    return TalentProxy.re.talentInfoVOs.flatMap(({ talentRefId, starRefId, ref }) =>
      TalentStarRefMgr.it.getTalentStarRef2ById(talentRefId, starRefId + 1) ? (fragmentOf(ref)?.refId ?? []) : [],
    );
  }

  getTrainingItemRefIds() {
    return idsOfType(eITEM_TYPE.training);
  }

  recruitItemRefIds() {
    // Covers the fragments of the talents shown for recruiting, while getStarItemRefIds covers
    // those of talents the player already has.
    return TalentUtil.showAllTalents().flatMap(({ ref }) => fragmentOf(ref)?.refId ?? []);
  }

  getVehicleItemRefIds() {
    return idsOfType(eITEM_TYPE.vehicle);
  }

  getAureoleItemRefIds() {
    return costItems(TalentAureoleRefMgr.it.getAllRefs());
  }

  getProficiencyItemRefIds() {
    return costItems(TalentProficiencyRefMgr.it.getAllRefs());
  }

  // ---- helpers

  private eachTalent(fnIds: readonly eFnId[], check: (talent: TalentInfoVO) => void) {
    if (!this.isOpen(fnIds)) return;
    for (const talent of TalentProxy.re.talentInfoVOs) if (talent.ref) check(talent);
  }

  private isOpen(fnIds: readonly eFnId[]) {
    // With an empty list, every() is true and just the global switch counts.
    return Global.rpMediatorEnable && fnIds.every((id) => this.isUse(id));
  }

  /**
   * Passes the skin with each change, so a badge for an upgrade has to name upType; the others get
   * the default skin.
   */
  private set(isOn: boolean, path: string, skinType = defalut) {
    this.toggle(isOn, path, { skinType });
  }
}

/** Returns true if the player has enough of the first item in an item string, such as "1_100002_50" for 50 diamonds. */
function isOwned(cost: string) {
  // Just the first item counts, which suits costs of a single item. For "1_100002_50" the player
  // needs at least 50 of item 100002. A cost without an item gives false, so something without a
  // price isn't reported as affordable.
  const [item] = costsOf(cost);
  return !!item && ItemUtils.getResItemNum(item[0]) >= item[1];
}

/** Returns true if the player can unlock the next star of the talent's potential (潜能). */
function canAwaken({ talentRefId, ref, star, onBattle, proficiencyLevel }: TalentInfoVO) {
  // Levels of potential are consecutive ids, so a missing next row means that the highest level is
  // reached.
  const next = TalentProficiencyRefMgr.it.getTalentProficiencyRefById(proficiencyLevel + 1);
  if (!onBattle || !next || !TalentProxy.re.isPotentialEnable(talentRefId)) return false;
  const map = TalentStarMapRefMgr.it.getTalentStarMapRefById(next.starMap);
  // A star map can demand a number of stars from the talent. Without a map, or without such a
  // number, the demand is 0.
  if ((map?.unlockStar ?? 0) > star) return false;
  const fragment = fragmentOf(ref);
  // The talent's own fragments aren't in the table's cost, since they differ per talent, so they
  // are appended as another item. A cost of "1_100002_50" plus 20 fragments with id 910002 becomes
  // "1_100002_50,1_910002_20", and isCostEnough checks both together.
  const own = next.costFragment > 0 && fragment ? `,1_${fragment.refId}_${next.costFragment}` : '';
  return ItemUtils.isCostEnough(next.cost + own);
}

const idsOfType = (type: eITEM_TYPE) => (ItemRefMgr.it.getItemRefs(type) ?? []).map(({ refId }) => refId);

/**
 * Collects the item ids from the cost strings of the rows. The Set removes repeats, since many
 * levels can cost the same item.
 */
const costItems = (rows: readonly { cost: string }[]) => [
  ...new Set(rows.flatMap(({ cost }) => costsOf(cost).map(([refId]) => refId))),
];

/**
 * One shared instance, created when the module is loaded. Nothing is checked before init or
 * another check is called.
 */
export const talentCtrlFn = new TalentCtrl();
