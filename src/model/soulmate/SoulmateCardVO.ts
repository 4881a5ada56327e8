/** State of a soulmate card (知己卡牌): how many of its levels the player has read, and which rewards are left. */
import type { CmdSoulmateCardVO } from '../../gen/proto/soulmate_pb';
import { ItemProxy } from '../item/ItemProxy';
import { SoulmateCardLevelRefMgr } from './config/SoulmateCardLevelRefMgr';
import { SoulmateCardRefMgr } from './config/SoulmateCardRefMgr';
import { SoulmateRefMgr } from './config/SoulmateRefMgr';

const NO_LEVELS = 0;

export class SoulmateCardVO {
  constructor(
    readonly data: CmdSoulmateCardVO,
    readonly soulmateRefId: number,
  ) {}

  /** Returns the path of the card's picture, or of its second picture if `colorEggFlag` is true. */
  static skinOf(cardRefId: number, colorEggFlag = false) {
    return `ui/soulmateMeet/card/${cardRefId}${colorEggFlag ? '_1' : ''}.png`;
  }

  get cardRefId() {
    return this.data.cardRefId;
  }

  get cardRef() {
    return SoulmateCardRefMgr.it.getSoulmateCardRefById(this.cardRefId);
  }

  get soulmateName() {
    return SoulmateRefMgr.it.getSoulmateRefById(this.soulmateRefId)?.name ?? '';
  }

  /** Data row of the card's level. If the player hasn't read any level yet, that of the first level. */
  get cardLevelRef() {
    return this.levelRef(this.data.level || 1);
  }

  levelRef(level: number) {
    return SoulmateCardLevelRefMgr.it.getSoulmateCardLevelRefById(this.cardRefId, level);
  }

  get maxLevel() {
    return this.cardRef ? SoulmateCardLevelRefMgr.it.getMaxLevel(this.cardRefId) : NO_LEVELS;
  }

  /** Last level that has a story scene. If the card has a second picture, one more level follows, which unlocks it. */
  get maxNormalLevel() {
    return this.isHaveColorEgg() ? this.colorEggLevel - 1 : this.maxLevel;
  }

  /** Level that unlocks the card's second picture; 0 if there is none. */
  get colorEggLevel() {
    return this.cardRef?.colorEggLevel ?? 0;
  }

  isHaveColorEgg() {
    return this.colorEggLevel > 0;
  }

  getCardSkin() {
    return SoulmateCardVO.skinOf(this.cardRefId, this.data.colorEggFlag);
  }

  /** True if the player doesn't own the card. */
  get isLock() {
    return !ItemProxy.re.getCount(this.cardRefId);
  }

  /** True if the player still has levels to read or rewards to claim. */
  get isUnFinish() {
    const { level, rewardedLevel } = this.data;
    return level < this.maxLevel || rewardedLevel.length < this.maxNormalLevel;
  }

  get isFinish() {
    return !this.isUnFinish;
  }
}
