/** The levels of each card: what they cost, tell and give. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';
import type { Ranges } from '../soulmateStrength';

export interface SoulmateCardLevelRef extends Ranges {
  /** The card. */
  refId: number;
  level: number;
  /** Item strings. */
  cost: string;
  reward: string;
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

  /** The highest level of a card, 0 for one without levels. */
  getMaxLevel(cardRefId: number) {
    let level = 0;
    while (this.getSoulmateCardLevelRefById(cardRefId, level + 1)) level++;
    return level;
  }
}
