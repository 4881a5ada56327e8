/** What the design workshop makes: whole suits, piece by piece. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface DesignWorkshopSuitRef {
  suitRefId: number;
  /** The player's level that unlocks it. */
  level: number;
  lockDesc: string;
}

export interface DesignWorkshopMakeRef {
  refId: number;
  suitRefId: number;
  /** Its first item is the garment. */
  reward: string;
  cost: string;
  /** The row that has to be made before, or 0. */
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

  /** In the order in which they are shown. */
  getMakeClothesRefs(suitRefId: number) {
    return this.pieces.values().filter((piece) => piece.suitRefId === suitRefId);
  }

  getPreMakeParts(refId: number) {
    return this.pieces.get(this.pieces.get(refId)?.preRefId ?? 0);
  }
}
