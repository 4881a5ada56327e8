/** Intimacy, clothes, cards and skills of a soulmate (知己). Soulmates are characters whose affection players win. */
import type { CmdSoulmateBiographyVO, CmdSoulmateIntimacyVO, CmdSoulmateVO } from '../../gen/proto/soulmate_pb';
import { SoulmateClothingRefMgr } from '../plot/config/SoulmateClothingRefMgr';
import { SoulmateRefMgr } from './config/SoulmateRefMgr';
import { SoulmateSkillRefMgr } from './config/SoulmateSkillRefMgr';
import { SoulmateCardVO } from './SoulmateCardVO';
import { SoulmateSkillInfoVO } from './SoulmateSkillInfoVO';
import { valuesOfRanges } from './soulmateStrength';

/**
 * Holds the client's record of one soulmate, built from a server message and then kept up to date
 * in small steps. `setSoulmateInfoVO` replaces all parts at once, while the other setters change a
 * single part after a reply or push. The bonuses of cards and clothes are calculated from the
 * current lists on each call, so there is no stored sum to refresh.
 */
export class SoulmateInfoVO {
  soulmateRefId = 0;
  /** Clothes that the soulmate wears. */
  clothingRefId = 0;
  soulmateIntimacyInfoVO = { level: 0, intimacy: 0 };
  cardVO: SoulmateCardVO[] = [];
  soulmateSkillInfoVO: SoulmateSkillInfoVO[] = [];
  /** IDs of the clothes that the player has unlocked for the soulmate to wear. */
  private clothes = new Set<number>();
  /** Intimacy levels whose reward has been claimed. */
  private rewardedLevels = new Set<number>();
  private biographies: CmdSoulmateBiographyVO[] = [];

  setSoulmateInfoVO(message: CmdSoulmateVO): this {
    const { soulmateRefId, clothingRefId, intimacy, card, skill, clothing, rewardedLevel, biography } = message;
    this.soulmateRefId = soulmateRefId;
    this.clothingRefId = clothingRefId;
    if (intimacy) this.setSoulmateIntimacyInfoVO(intimacy);
    this.cardVO = card.map((data) => new SoulmateCardVO(data, soulmateRefId));
    this.clothes = new Set(clothing);
    this.rewardedLevels = new Set(rewardedLevel);
    this.biographies = [...biography];
    // Creates an entry for each skill that the config lists for this soulmate, including those
    // that the player has not unlocked, so that locked skills can be shown too.
    this.soulmateSkillInfoVO = SoulmateSkillRefMgr.it
      .getAllRefs()
      .filter((row) => row.soulmateRefId === soulmateRefId)
      .map((row) => new SoulmateSkillInfoVO(row));
    // Has to follow the creation of the list, because `learn` only changes entries that it finds
    // there.
    for (const { skillRefId, level } of skill) this.learn(skillRefId, level);
    return this;
  }

  get ref() {
    return SoulmateRefMgr.it.getSoulmateRefById(this.soulmateRefId);
  }

  // ---- intimacy and rewards for it

  setSoulmateIntimacyInfoVO({ level, intimacy }: CmdSoulmateIntimacyVO) {
    // Stores a new object instead of changing the old one, so a caller that kept the earlier
    // object still has the earlier values to compare with.
    this.soulmateIntimacyInfoVO = { level, intimacy: Number(intimacy) };
  }

  getAddRewardedIntimacyLevel(level: number) {
    this.rewardedLevels.add(level);
  }

  // ---- skills

  getSoulmateSkillInfoVO(skillRefId: number) {
    return this.soulmateSkillInfoVO.find((skill) => skill.skillRefId === skillRefId);
  }

  /** Unlocks a skill, or changes its level. */
  learn(skillRefId: number, level: number) {
    const skill = this.getSoulmateSkillInfoVO(skillRefId);
    // Changes the existing object, so references to the skill stay valid. A skill that is not in
    // the list is ignored.
    if (skill) Object.assign(skill, { locked: false, level });
  }

  // ---- clothes, cards and their bonuses

  activeClothes(clothingRefId: number) {
    return this.clothes.has(clothingRefId);
  }

  updateCloth(clothingRefId: number) {
    this.clothingRefId = clothingRefId;
  }

  getCard(cardRefId: number) {
    return this.cardVO.find((card) => card.cardRefId === cardRefId);
  }

  getAttrOfCard() {
    return valuesOfRanges(this.cardVO.map((card) => card.levelRef(card.data.level)));
  }

  getAttrOfClothes() {
    // Counts all unlocked clothes, not just the ones worn, so a change of clothes leaves this
    // bonus as it is.
    return valuesOfRanges([...this.clothes].map((id) => SoulmateClothingRefMgr.it.getSoulmateClothingRefById(id)));
  }

  // ---- life story

  getBiographyVOs(): readonly CmdSoulmateBiographyVO[] {
    return this.biographies;
  }

  updateBiographyVO({ refId, state }: CmdSoulmateBiographyVO) {
    const entry = this.biographies.find((entry) => entry.refId === refId);
    // Only the state of a known part changes. Parts that did not come with the soulmate's message
    // are not added.
    if (entry) entry.state = state;
  }
}
