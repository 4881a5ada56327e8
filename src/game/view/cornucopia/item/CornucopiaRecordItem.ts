/** List entry in the history of a treasure pot (聚宝盆): diamonds that were added to the pot or taken out. */
import { TimerUtils } from '../../../../core/util/TimerUtils';
import type { CmdTreasurePotSaveHistory, CmdTreasurePotTakeHistory } from '../../../../gen/proto/treasurePot_pb';
import { CornucopiaRecordItemUI } from '../../../../gen/ui/ui/cornucopia/item/CornucopiaRecordItemUI';
import { PotType } from '../../../../model/cornucopia/treasurePotTables';

/**
 * Draws one record of either kind in the same layout. `setData` tells the kinds apart by their
 * fields, then shows the box for a top-up, for spending or for taking out, and fills in the texts.
 */
export type PotRecord = CmdTreasurePotSaveHistory | CmdTreasurePotTakeHistory;

/**
 * Tests whether the field exists, not its value, so a record with an `addCount` of 0 still counts
 * as saved.
 */
const isSaved = (record: PotRecord): record is CmdTreasurePotSaveHistory => 'addCount' in record;

export class CornucopiaRecordItem extends CornucopiaRecordItemUI {
  override $varName = 'CornucopiaRecordItem';

  setData(record: PotRecord) {
    const saved = isSaved(record) ? record : null;
    this.saveBox.visible = saved?.type === PotType.Recharge;
    this.consumeBox.visible = saved?.type === PotType.Spend;
    this.getBox.visible = !saved;
    // Records of taken diamonds have no such value. The empty text clears what an earlier record
    // may have left in this entry.
    this.lbVipExp.text = String(saved?.vipExp ?? '');
    this.lbCost.text = String(saved?.costCount ?? '');
    this.lbCount.text = isSaved(record) ? `+${record.addCount}` : String(record.count);
    this.lbTime.text = TimerUtils.format(Number(record.time));
  }
}
