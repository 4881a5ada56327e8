/** State of a soulmate card (知己卡牌). Each of its levels has a story scene to read, and a reward. */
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

  /** Data row of the card's current level, or of its first level if the player hasn't reached any. */
  get cardLevelRef() {
    return this.levelRef(this.data.level || 1);
  }

  levelRef(level: number) {
    return SoulmateCardLevelRefMgr.it.getSoulmateCardLevelRefById(this.cardRefId, level);
  }

  get maxLevel() {
    return this.cardRef ? SoulmateCardLevelRefMgr.it.getMaxLevel(this.cardRefId) : NO_LEVELS;
  }

  /** Last level with a story scene. Cards with a second picture have one more level, which unlocks that picture. */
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

  /** True until the card has reached its highest level and the player has claimed the rewards for all levels. */
  get isUnFinish() {
    const { level, rewardedLevel } = this.data;
    return level < this.maxLevel || rewardedLevel.length < this.maxNormalLevel;
  }

  get isFinish() {
    return !this.isUnFinish;
  }
}
