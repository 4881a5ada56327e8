/**
 * List entry with the daily rewards that the player missed in one feature (奖励找回). It is as high as its rewards need.
 */
import { FunctionOpenRefMgr } from '../../../core/config/FunctionOpenRefMgr';
import { eFnId } from '../../../core/defs/eFnId';
import type { CmdRetrieveVO } from '../../../gen/proto/retrieve_pb';
import { RewardRecoveryItemUI } from '../../../gen/ui/ui/rewardRecovery/RewardRecoveryItemUI';
import { ItemUtils } from '../../../model/item/ItemUtils';
import { ItemBox } from '../item/item/ItemBox';

/**
 * Names to show instead of a feature's own name, by feature id. `achieve` is shown as "daily tasks", because its list
 * entry only contains rewards for these tasks.
 */
const names: Record<number, string> = { [eFnId.achieve]: '每日任务' };
const A_ROW = 4;
const CELL = 136;

export class RewardRecoveryItem extends RewardRecoveryItemUI {
  setData({ fnId, days, rewards }: CmdRetrieveVO) {
    this.lbName.text = names[fnId] ?? FunctionOpenRefMgr.it.getFunctionOpenRefById(fnId)?.name ?? '';
    this.lbDays.text = `${days}天`;
    const items = ItemUtils.server2itemList(rewards);
    items.forEach((item, index) => {
      const cell = this.boxItems.addChild(new ItemBox());
      cell.setData(item);
      cell.pos((index % A_ROW) * CELL, Math.floor(index / A_ROW) * CELL);
    });
    this.height += (Math.ceil(items.length / A_ROW) - 1) * CELL;
  }
}
