/** What the soulmates' tables say, as their screens and other features ask for it. */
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

/** The place in a list of gifts that leads to more. */
export const MORE_WAYS = -1;

/** What a stranger hears; each level of intimacy adds a greeting. */
const FIRST_GREETINGS = 2;

/** Jumps to the honey clubs. */
const clubs: Partial<Record<number, ESoulmateId>> = {
  38: ESoulmateId.MY,
  294: ESoulmateId.SGMY,
  295: ESoulmateId.LY,
  296: ESoulmateId.STH,
};

export class SoulmateUtil {
  // ---- honey clubs

  /** The stages that earn stars, in their order. */
  static getChapterStageTotalStars(chapterRefId: number) {
    return SoulmateStageRefMgr.it
      .getAllRefs()
      .filter((stage) => stage.chapterRefId === chapterRefId && stage.type === eSoulmateStageType.reloading)
      .sort((a, b) => a.sort - b.sort);
  }

  /** The stages that players are ranked in. */
  static getChapterStage(chapterRefId: number) {
    return SoulmateUtil.getChapterStageTotalStars(chapterRefId);
  }

  static getSoulmateIdByGetWay(getWayId: number) {
    return clubs[getWayId] ?? 0;
  }

  // ---- what belongs to a soulmate

  static getSoulmateClothingRef(soulmateRefId: number) {
    return SoulmateClothingRefMgr.it.getAllRefs().filter((row) => row.soulmateRefId === soulmateRefId);
  }

  static getSoulmateSkill(soulmateRefId: number) {
    return SoulmateSkillRefMgr.it.getAllRefs().filter((row) => row.soulmateRefId === soulmateRefId);
  }

  /** What can be given to him: what she owns first, then what he likes best; the last place leads to more. */
  static giftList(soulmateRefId: number): ItemVO[] {
    const rank = (refId: number, soulmateIds: readonly number[]) =>
      (ItemProxy.re.getCount(refId) ? 0 : 2) + (soulmateIds.includes(soulmateRefId) ? 0 : 1);
    const gifts = SoulmateGiftRefMgr.it
      .getAllRefs()
      .map(({ refId, soulmateIds }) => ({ refId, rank: rank(refId, soulmateIds) }))
      .sort((a, b) => a.rank - b.rank);
    return [...gifts.map(({ refId }) => new ItemVO(refId, ItemProxy.re.getCount(refId))), new ItemVO(MORE_WAYS)];
  }

  /** He has more to say the better he knows her. */
  static getSoulmateGreetingWord(soulmateRefId: number): string {
    const level = SoulmateProxy.re.getSoulmateInfo(soulmateRefId)?.soulmateIntimacyInfoVO.level ?? 0;
    const greetings = SoulmateRefMgr.it.getSoulmateRefById(soulmateRefId)?.greetings ?? [];
    return GameUtil.getRandomOne(greetings.slice(0, FIRST_GREETINGS + level)) ?? '';
  }

  // ---- strength

  /** What the soulmates lend to a talent by their skills and their clothes. */
  static getSkillAttr({ ref }: { ref: { country: number } }) {
    const skills = SoulmateProxy.re
      .getSoulmateInfos()
      .flatMap(({ soulmateSkillInfoVO }) => soulmateSkillInfoVO)
      .filter(({ locked }) => !locked)
      .map(({ skillRef, soulmateSkillLevelRef }) => ({ skill: skillRef, row: soulmateSkillLevelRef }));
    return FightAttributionVO.sum([valuesOfSkills(skills, ref.country), SoulmateProxy.re.getClothesAttr()]);
  }

  // ---- screens

  /** The list, from the main city. */
  static openSoulmateMainView(_opener?: string) {
    ViewMgr.it.pushByName('SoulmateDialog');
  }
}
