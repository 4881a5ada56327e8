/** Functions for the chapters, presents, greetings and bonuses of soulmates (知己), whose affection players win. */
import { ESoulmateId } from '../../core/defs/ESoulmateId';
import { eSoulmateStageType } from '../../core/defs/eSoulmateStageType';
import { GameUtil } from '../../core/util/GameUtil';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { ItemProxy } from '../item/ItemProxy';
import { ItemVO } from '../item/ItemVO';
import { SoulmateClothingRefMgr } from '../plot/config/SoulmateClothingRefMgr';
import { FightAttributionVO } from '../talent/FightAttributionVO';
import { SoulmateGiftRefMgr } from './config/SoulmateGiftRefMgr';
import { SoulmateRefMgr } from './config/SoulmateRefMgr';
import { SoulmateSkillRefMgr } from './config/SoulmateSkillRefMgr';
import { SoulmateStageRefMgr } from './config/SoulmateStageRefMgr';
import { SoulmateProxy } from './SoulmateProxy';
import { valuesOfSkills } from './soulmateStrength';

/**
 * Item ID of the last entry in the list of presents for a soulmate. A tap on this entry shows other ways to increase
 * the intimacy.
 */
export const MORE_WAYS = -1;

/** How many greetings a soulmate can use at intimacy level 0. Each level adds one more. */
const FIRST_GREETINGS = 2;

/** Soulmates whose chapters can be opened by a link. The keys are the links' values in `eGetWay`. */
const clubs: Partial<Record<number, ESoulmateId>> = {
  38: ESoulmateId.MY,
  294: ESoulmateId.SGMY,
  295: ESoulmateId.LY,
  296: ESoulmateId.STH,
};

export class SoulmateUtil {
  // ---- soulmate chapters

  /** Returns the outfit contests of a chapter, in their order. Players earn stars only in these stages. */
  static getChapterStageTotalStars(chapterRefId: number) {
    return SoulmateStageRefMgr.it
      .getAllRefs()
      .filter((stage) => stage.chapterRefId === chapterRefId && stage.type === eSoulmateStageType.reloading)
      .sort((a, b) => a.sort - b.sort);
  }

  /** Returns the stages of a chapter that have a leaderboard. These are its outfit contests. */
  static getChapterStage(chapterRefId: number) {
    return SoulmateUtil.getChapterStageTotalStars(chapterRefId);
  }

  static getSoulmateIdByGetWay(getWayId: number) {
    return clubs[getWayId] ?? 0;
  }

  // ---- clothes, skills, presents and greetings

  static getSoulmateClothingRef(soulmateRefId: number) {
    return SoulmateClothingRefMgr.it.getAllRefs().filter((row) => row.soulmateRefId === soulmateRefId);
  }

  static getSoulmateSkill(soulmateRefId: number) {
    return SoulmateSkillRefMgr.it.getAllRefs().filter((row) => row.soulmateRefId === soulmateRefId);
  }

  /**
   * Returns the presents for a soulmate: first those that the player owns, then all others. In both groups, the
   * soulmate's favourites come first. The last entry stands for other ways to raise the intimacy.
   */
  static giftList(soulmateRefId: number): ItemVO[] {
    const rank = (refId: number, soulmateIds: readonly number[]) =>
      (ItemProxy.re.getCount(refId) ? 0 : 2) + (soulmateIds.includes(soulmateRefId) ? 0 : 1);
    const gifts = SoulmateGiftRefMgr.it
      .getAllRefs()
      .map(({ refId, soulmateIds }) => ({ refId, rank: rank(refId, soulmateIds) }))
      .sort((a, b) => a.rank - b.rank);
    return [...gifts.map(({ refId }) => new ItemVO(refId, ItemProxy.re.getCount(refId))), new ItemVO(MORE_WAYS)];
  }

  /** Returns a random greeting. The higher the intimacy level, the more greetings there are. */
  static getSoulmateGreetingWord(soulmateRefId: number): string {
    const level = SoulmateProxy.re.getSoulmateInfo(soulmateRefId)?.soulmateIntimacyInfoVO.level ?? 0;
    const greetings = SoulmateRefMgr.it.getSoulmateRefById(soulmateRefId)?.greetings ?? [];
    return GameUtil.getRandomOne(greetings.slice(0, FIRST_GREETINGS + level)) ?? '';
  }

  // ---- bonuses for talents

  /** Returns the bonuses that a talent (staff member) gets from the skills and clothes of all soulmates. */
  static getSkillAttr({ ref }: { ref: { country: number } }) {
    const skills = SoulmateProxy.re
      .getSoulmateInfos()
      .flatMap(({ soulmateSkillInfoVO }) => soulmateSkillInfoVO)
      .filter(({ locked }) => !locked)
      .map(({ skillRef, soulmateSkillLevelRef }) => ({ skill: skillRef, row: soulmateSkillLevelRef }));
    return FightAttributionVO.sum([valuesOfSkills(skills, ref.country), SoulmateProxy.re.getClothesAttr()]);
  }

  // ---- screens

  /** Opens the screen with all soulmates. */
  static openSoulmateMainView(_opener?: string) {
    ViewMgr.it.pushByName('SoulmateDialog');
  }
}
