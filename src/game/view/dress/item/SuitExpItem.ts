/** List entry for a material that raises a suit's level. The player chooses how many to use. */
import { type Callback, NodeEvent, runCallback } from '../../../../engine';
import { SuitExpItemUI } from '../../../../gen/ui/ui/dress/item/SuitExpItemUI';
import { expOf } from '../../../../model/dress/SuitProxy';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../model/item/ItemVO';
import { showCustomItemDetail } from '../../../../model/item/itemDetails';

/**
 * Turns taps on the minus, plus and max buttons into a new amount of one material and reports it
 * through `changed`. The entry neither stores the new amount nor redraws itself: label and buttons
 * change at the next `setData`, which is up to the receiver.
 */
export interface ExpChoice {
  itemId: number;
  count: number;
  /** Highest allowed `count`: what the player owns, or less if the suit needs less experience. */
  most: number;
  changed: Callback;
}

export class SuitExpItem extends SuitExpItemUI {
  override $varName = 'SuitExpItem';
  private choice: ExpChoice | null = null;

  constructor() {
    super();
    this.btnMinus.on(NodeEvent.Tap, this, () => this.change((count) => count - 1));
    this.btnPlus.on(NodeEvent.Tap, this, () => this.change((count) => count + 1));
    this.btnMax.on(NodeEvent.Tap, this, () => this.change((_, most) => most));
    this.imgIcon.on(NodeEvent.Tap, this, () => {
      if (this.choice) showCustomItemDetail(new ItemVO(this.choice.itemId, 1));
    });
  }

  setData(choice: ExpChoice) {
    this.choice = choice;
    const item = new ItemVO(choice.itemId, 1);
    this.imgIcon.skin = item.getItemIcon();
    this.lbName.text = item.itemName;
    this.lbWorth.text = `经验+${expOf(choice.itemId)}`;
    // The second number is the amount owned, which can exceed `most`: with 5 chosen, 10 owned and
    // a limit of 5, the label says 5/10 and plus is already grey.
    this.lbCount.text = `${choice.count}/${ItemUtils.getResItemNum(choice.itemId)}`;
    this.btnMinus.gray = !choice.count;
    this.btnPlus.gray = choice.count >= choice.most;
  }

  private change(to: (count: number, most: number) => number) {
    const { choice } = this;
    if (!choice) return;
    // Keeps the result within 0 and `most`. With a limit of 5, plus at 5 asks for 6 and gets 5, so
    // the count is unchanged and nothing is reported.
    const count = Math.min(Math.max(0, to(choice.count, choice.most)), choice.most);
    if (count !== choice.count) runCallback(choice.changed, choice.itemId, count);
  }
}
