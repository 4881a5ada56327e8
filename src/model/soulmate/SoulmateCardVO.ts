/** A soulmate's card: how far the player has read it, and what is left to do. */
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

  /** What it gives at its level; a card that she lacks shows the first. */
  get cardLevelRef() {
    return this.levelRef(this.data.level || 1);
  }

  levelRef(level: number) {
    return SoulmateCardLevelRefMgr.it.getSoulmateCardLevelRefById(this.cardRefId, level);
  }

  get maxLevel() {
    return this.cardRef ? SoulmateCardLevelRefMgr.it.getMaxLevel(this.cardRefId) : NO_LEVELS;
  }

  /** The last level before the one that brings the other picture. */
  get maxNormalLevel() {
    return this.isHaveColorEgg() ? this.colorEggLevel - 1 : this.maxLevel;
  }

  get colorEggLevel() {
    return this.cardRef?.colorEggLevel ?? 0;
  }

  isHaveColorEgg() {
    return this.colorEggLevel > 0;
  }

  getCardSkin() {
    return SoulmateCardVO.skinOf(this.cardRefId, this.data.colorEggFlag);
  }

  /** She doesn't own it. */
  get isLock() {
    return !ItemProxy.re.getCount(this.cardRefId);
  }

  /** A level or a reward is left. */
  get isUnFinish() {
    const { level, rewardedLevel } = this.data;
    return level < this.maxLevel || rewardedLevel.length < this.maxNormalLevel;
  }

  get isFinish() {
    return !this.isUnFinish;
  }
}
