/** Data tables of the design workshop (设计工坊), where players make fine suits piece by piece. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface DesignWorkshopSuitRef {
  suitRefId: number;
  /** Player level that unlocks the suit. */
  level: number;
  lockDesc: string;
}

/** Piece of a suit, and the materials that players need for it. */
export interface DesignWorkshopMakeRef {
  refId: number;
  suitRefId: number;
  /**
   * Items that the player gets for making the piece: "1_100002_50" means 50 diamonds. The first item is the piece
   * itself.
   */
  reward: string;
  cost: string;
  /** ID of the piece that the player must make first, or 0 if there is none. */
  preRefId: number;
}

export class DesignWorkshoRefMgr {
  static get it() {
    return single(this);
  }

  private readonly suits = RefLoader.it.gainDict<DesignWorkshopSuitRef>('DesignWorkshopSuitRef', '${suitRefId}');
  private readonly pieces = RefLoader.it.gainDict<DesignWorkshopMakeRef>('DesignWorkshopMakeRef');

  getSuitUnlockRefs(): readonly DesignWorkshopSuitRef[] {
    return this.suits.values();
  }

  getMakeClothesRef(refId: number) {
    return this.pieces.get(refId);
  }

  /** Returns the pieces of a suit, in the order in which they are shown. */
  getMakeClothesRefs(suitRefId: number) {
    return this.pieces.values().filter((piece) => piece.suitRefId === suitRefId);
  }

  /** Returns the piece that the player must make before this one. */
  getPreMakeParts(refId: number) {
    return this.pieces.get(this.pieces.get(refId)?.preRefId ?? 0);
  }
}
