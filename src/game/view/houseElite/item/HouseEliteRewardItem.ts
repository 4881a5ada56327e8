/**
 * List entry for one item of a large reward in the club for paying players (贵客雅集). A tap claims the whole reward, or
 * shows details of the item if the player hasn't paid enough.
 */
import { NodeEvent } from '../../../../engine';
import { RPMgr } from '../../../../framework/RPMgr';
import { HouseEliteRewardItemUI } from '../../../../gen/ui/ui/houseElite/item/HouseEliteRewardItemUI';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { TaskState } from '../../../../runtime/net/protocol/enums';

interface Gift {
  item: ItemVO;
  state: TaskState;
  claim(): void;
}

export class HouseEliteRewardItem extends HouseEliteRewardItemUI {
  override $varName = 'HouseEliteRewardItem';
  private gift!: Gift;

  constructor() {
    super();
    this.on(NodeEvent.Tap, this, () => this.gift.claim());
  }

  setData(gift: Gift) {
    const { item, state } = gift;
    this.gift = gift;
    this.cell.setData(item);
    this.cell.showTipsEnable = state < TaskState.Achieved;
    this.lbName.text = item.itemName;
    this.imgGot.visible = state === TaskState.Finished;
    RPMgr.setIcon(state === TaskState.Achieved, this.cell);
  }
}
