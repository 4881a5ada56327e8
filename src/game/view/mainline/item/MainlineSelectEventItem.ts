/** List entry for one of the two options of a decision in the story, with its possible rewards. */
import { Lang } from '../../../../core/text/Lang';
import { MainlineSelectEventItemUI } from '../../../../gen/ui/ui/mainline/MainlineSelectEventItemUI';
import { ItemVO } from '../../../../model/item/ItemVO';
import type { Outcome } from '../../../../model/mainline/config/StageEventRefMgr';
import { listGoods } from '../../item/item/listGoods';

export class MainlineSelectEventItem extends MainlineSelectEventItemUI {
  setData(index: number, text: string, outcomes: readonly Outcome[]) {
    this.lbSelect.text = index ? Lang.x240 : Lang.x239;
    this.lbDesc.text = text;
    const items = outcomes.map(([refId, , count]) => new ItemVO(Number(refId), Number(count)));
    listGoods(this.listReward, items);
  }
}
