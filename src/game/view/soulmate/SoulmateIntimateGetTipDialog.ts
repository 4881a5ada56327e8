/** Dialog that lists the soulmates who have become closer to the player, and how much intimacy each has gained. */
import { NotifyName } from '../../../core/defs/NotifyName';
import { NodeEvent } from '../../../engine';
import { EventCenter } from '../../../framework/EventCenter';
import { SoulmateIntimateGetTipDialogUI } from '../../../gen/ui/ui/soulmate/sub/SoulmateIntimateGetTipDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { intimacyGains } from '../../../model/soulmate/intimacyGains';
import { SoulmateIntimatePzItem } from './item/SoulmateIntimatePzItem';

/**
 * Heights in layout pixels: of the dialog without its list, and of one list entry. The list shows up to `MOST_ROWS`
 * entries without scrolling.
 */
const [FRAME, ROW, MOST_ROWS] = [154, 114, 3.2];

export class SoulmateIntimateGetTipDialog extends BaseMediator<SoulmateIntimateGetTipDialogUI> {
  static override readonly NAME = 'SoulmateIntimateGetTipDialog';
  static readonly intimateRefId = intimacyGains;
  override readonly layout = SoulmateIntimateGetTipDialogUI;

  override onInitUI() {
    EventCenter.ED.on(NotifyName.SOULMATE_INTIMATE_LIST, this, this.draw);
    this.view.on(NodeEvent.Tap, this, this.destroy);
    this.draw();
  }

  override onClose() {
    intimacyGains.length = 0;
  }

  private draw() {
    const { listIntimate } = this.view;
    intimacyGains.sort(([a], [b]) => a - b);
    listIntimate.itemRender = SoulmateIntimatePzItem;
    listIntimate.renderHandler = (item: SoulmateIntimatePzItem, index: number) =>
      item.setDataNoTween(...intimacyGains[index]);
    listIntimate.array = [...intimacyGains];
    this.view.height = FRAME + Math.min(intimacyGains.length, MOST_ROWS) * ROW;
  }
}
