/** The player's progress with one suit in the design workshop (设计工坊), where players make suits piece by piece. */
import type { CmdDesignWorkShopSuitInfo } from '../../gen/proto/designWorkshop_pb';
import { ItemUtils } from '../item/ItemUtils';
import { DesignWorkshoRefMgr } from './DesignWorkshoRefMgr';

export class DesignWorkshopVO {
  suitRefId = 0;
  unlock = false;
  /** IDs of the pieces that the player has made. */
  makeRefIds: readonly number[] = [];

  setData({ suitRefId, unlock, makeRefIds }: CmdDesignWorkShopSuitInfo) {
    this.suitRefId = suitRefId;
    this.unlock = unlock;
    this.makeRefIds = makeRefIds ?? [];
  }

  isAlreadyMake(refId: number) {
    return this.makeRefIds.includes(refId);
  }

  /** Returns true if the piece can be made next, because the player has made the one before it. */
  isNext(refId: number) {
    const before = DesignWorkshoRefMgr.it.getPreMakeParts(refId);
    return this.unlock && !this.isAlreadyMake(refId) && (!before || this.isAlreadyMake(before.refId));
  }

  /** Returns true if the piece can be made next, and the player has the materials for it. */
  isCanMake(refId: number) {
    const row = DesignWorkshoRefMgr.it.getMakeClothesRef(refId);
    return !!row && this.isNext(refId) && ItemUtils.isCostEnough(row.cost);
  }
}
