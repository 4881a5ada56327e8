/** Dialog with the earlier lines of a story scene, scrolled to the last one. */
import { ePlotTalent } from '../../../core/defs/ePlotTalent';
import { type Callback, runCallback, timer } from '../../../engine';
import { PlotReviewDialogUI } from '../../../gen/ui/ui/plot/PlotReviewDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import type { DialogueRef } from '../../../model/plot/config/DialogueRefMgr';
import { PlotReviewItem } from './item/PlotReviewItem';

declare global {
  interface ScreenArgs {
    /** The dialog removes choices from `lines`, so pass a copy. */
    PlotReviewDialog: readonly [lines: DialogueRef[], closed?: Callback | null];
  }
}

export class PlotReviewDialog extends BaseMediator<PlotReviewDialogUI> {
  static override readonly NAME = 'PlotReviewDialog';
  override readonly layout = PlotReviewDialogUI;

  private closed: Callback | null = null;

  /**
   * Stacks one item for each remaining line from top to bottom; each starts where the one before
   * it ends.
   */
  override onInitUI() {
    const [lines, closed = null] = this.getArgs<'PlotReviewDialog'>();
    this.closed = closed;
    // Goes from the last line to the first, because `splice` moves later entries forward. In
    // ascending order, the second of two neighbouring choices would be skipped.
    for (let index = lines.length - 1; index >= 0; index--)
      if (Number(lines[index].talentPos) === ePlotTalent.option) lines.splice(index, 1);
    let y = 0;
    for (const row of lines) {
      const item = new PlotReviewItem();
      item.setData(row);
      this.view.list.addChild(item.pos(0, y));
      y += item.height;
    }
    // Scrolling waits until this method has ended, so that it applies to the filled list.
    timer.callLater(this, this.showLast);
  }

  private showLast() {
    const { vScrollBar } = this.view.list;
    if (vScrollBar) vScrollBar.value = vScrollBar.max;
  }

  override finalClose() {
    // The callback gets its chance here, however the dialog was closed. Clearing the field
    // afterwards keeps a repeated call from running it twice.
    runCallback(this.closed);
    this.closed = null;
  }
}
