/** How far the player is with a suit of the workshop. */
import type { CmdDesignWorkShopSuitInfo } from '../../gen/proto/designWorkshop_pb';
import { ItemUtils } from '../item/ItemUtils';
import { DesignWorkshoRefMgr } from './DesignWorkshoRefMgr';

export class DesignWorkshopVO {
  suitRefId = 0;
  unlock = false;
  makeRefIds: readonly number[] = [];

  setData({ suitRefId, unlock, makeRefIds }: CmdDesignWorkShopSuitInfo) {
    this.suitRefId = suitRefId;
    this.unlock = unlock;
    this.makeRefIds = makeRefIds ?? [];
  }

  isAlreadyMake(refId: number) {
    return this.makeRefIds.includes(refId);
  }

  /** Its turn has come: what comes before it is made. */
  isNext(refId: number) {
    const before = DesignWorkshoRefMgr.it.getPreMakeParts(refId);
    return this.unlock && !this.isAlreadyMake(refId) && (!before || this.isAlreadyMake(before.refId));
  }

  isCanMake(refId: number) {
    const row = DesignWorkshoRefMgr.it.getMakeClothesRef(refId);
    return !!row && this.isNext(refId) && ItemUtils.isCostEnough(row.cost);
  }
}
