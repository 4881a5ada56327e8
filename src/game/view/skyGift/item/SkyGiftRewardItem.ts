/** Chest of rewards in the sky gift, a timed activity. The player can open it after getting enough points for tasks. */
import { RPMgr } from '../../../../framework/RPMgr';
import { SkyGiftRewardItemUI } from '../../../../gen/ui/ui/skyGift/item/SkyGiftRewardItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { SkyGiftProxy } from '../../../../model/skyGift/SkyGiftProxy';
import type { SkyGiftActiveConfigRef } from '../../../../model/skyGift/skyGiftTables';

/**
 * Draws one chest from its table row and the player's record in the activity. The row is kept so
 * that the owner of the item can ask with `getRef` which chest this is; it is null until the first
 * data arrives.
 */
export class SkyGiftRewardItem extends SkyGiftRewardItemUI {
  override $varName = 'SkyGiftRewardItem';
  private row: SkyGiftActiveConfigRef | null = null;

  setActiveConfigData(row: SkyGiftActiveConfigRef, activityId: string) {
    this.row = row;
    const state = SkyGiftProxy.re.getSkyGiftActivityVO(activityId)?.getSkyGiftActiveInfoVO();
    const isTaken = !!state?.takeRefIds.includes(row.refId);
    this.lbValue.text = String(row.value);
    this.item.showTipsEnable = false;
    this.item.setData(ItemUtils.design2itemList(row.reward)[0]);
    this.item.gray = this.imgDone.visible = isTaken;
    // Marks a chest that can be opened now. At a value of 40, a total of 40 points is enough and
    // 39 is not, and a taken chest loses the mark. A missing record counts as 0 points.
    RPMgr.setIcon(!isTaken && (state?.totalValue ?? 0) >= row.value, this);
  }

  getRef() {
    return this.row;
  }
}
