/** Data table of the levels of soulmate cards (知己卡牌): price, story scene, reward and bonuses. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { Ranges } from '../soulmateStrength';

export interface SoulmateCardLevelRef extends Ranges {
  /** ID of the card. */
  refId: number;
  level: number;
  /** Price of the level, such as "1_100002_50" for 50 diamonds. */
  cost: string;
  /** Reward for reading the story scene of this card level, such as "1_100002_50" for 50 diamonds. */
  reward: string;
  /** ID of the story scene that the player reads. */
  dialogGroupRefId: number;
}

export class SoulmateCardLevelRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<SoulmateCardLevelRef>('SoulmateCardLevelRef', '${refId}_${level}');

  getSoulmateCardLevelRefById(cardRefId: number, level: number) {
    return this.rows.get(`${cardRefId}_${level}`);
  }

  /** Returns the highest level of a card, or 0 if the card has no levels. */
  getMaxLevel(cardRefId: number) {
    let level = 0;
    while (this.getSoulmateCardLevelRefById(cardRefId, level + 1)) level++;
    return level;
  }
}
