/** List entry for a garment that players get for their payments, in the club for paying players. */
import { Lang } from '../../../../core/text/Lang';
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { HouseEliteClothingItemUI } from '../../../../gen/ui/ui/houseElite/item/HouseEliteClothingItemUI';
import type { HouseEliteTaskRef } from '../../../../model/houseElite/HouseEliteActivityVO';
import { HouseEliteProxy } from '../../../../model/houseElite/HouseEliteProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { TaskState } from '../../../../runtime/net/protocol/enums';
import { stateOf } from '../sub/HouseElitePage';

/**
 * Shows a garment's icon, price and claim state, and claims it when tapped. The tap handler is
 * added once and works on the task from the latest setData, so that must run before the first tap.
 */
export class HouseEliteClothingItem extends HouseEliteClothingItemUI {
  override $varName = 'HouseEliteClothingItem';
  private task!: HouseEliteTaskRef;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, this.claim);
  }

  setData(task: HouseEliteTaskRef) {
    this.task = task;
    const state = stateOf(task.refId);
    this.imgIcon.skin = ItemUtils.design2itemList(task.reward)[0]?.getItemIcon() ?? '';
    this.lbNeed.text = `${task.needCount}${Lang.local_money_name}`;
    // At most one of the two marks is visible. A garment that isn't paid for yet shows neither.
    this.imgGot.visible = state === TaskState.Finished;
    this.imgReady.visible = state === TaskState.Achieved;
    RPMgr.setIcon(state === TaskState.Achieved, this);
  }

  private claim() {
    // Asks for the current state, so a tap after the claim has been recorded sends nothing.
    if (stateOf(this.task.refId) !== TaskState.Achieved) return;
    HouseEliteProxy.re.sendHouseEliteReward(this.task.refId);
  }
}
