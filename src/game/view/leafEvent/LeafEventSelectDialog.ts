/** Dialog where the player chooses one of two ways to help a visitor of the council hall (议事堂). */
import { Lang } from '../../../core/text/Lang';
import { GameUtil } from '../../../core/util/GameUtil';
import type { Node, PointerEvent } from '../../../engine';
import { LeafEventSelectDialogUI } from '../../../gen/ui/ui/leafEvent/LeafEventSelectDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ClickEffect } from '../../../mg/view/common/ClickEffect';
import { BuildingProxy } from '../../../model/building/BuildingProxy';
import type { ChooseEvent } from '../../../model/building/visitors';
import { ItemUtils } from '../../../model/item/ItemUtils';

/**
 * Shows a visitor's request with its two options, and sends the one that the player taps. A tap
 * passes through `onTap()` to `choose()`, which checks the cost, sends the option's number and
 * closes the dialog. The outcome isn't shown here.
 */
declare global {
  interface ScreenArgs {
    LeafEventSelectDialog: readonly [event: ChooseEvent];
  }
}

export class LeafEventSelectDialog extends BaseMediator<LeafEventSelectDialogUI> {
  static override readonly NAME = 'LeafEventSelectDialog';
  override readonly layout = LeafEventSelectDialogUI;

  private isSent = false;

  private get event() {
    return this.getArgs<'LeafEventSelectDialog'>()[0];
  }

  override onInitUI() {
    const { view, event } = this;
    view.lbInfo.text = event.eventRef.title;
    const cells = [
      { box: view.option0, label: view.lbOption0, text: view.htmlOption0 },
      { box: view.option1, label: view.lbOption1, text: view.htmlOption1 },
    ];
    // `event.options` needs an entry for both cells, as each is read without a check. An option
    // with no text hides its box, which leaves a single choice.
    cells.forEach(({ box, label, text }, index) => {
      const option = event.options[index];
      box.visible = !!option.text;
      label.text = Lang.p280 + GameUtil.numberToChinese(index + 1);
      text.html = option.text;
      this.onTap(box, (click) => this.choose(index, click));
    });
  }

  private onTap(box: Node, choose: (click: PointerEvent) => void) {
    box.$varName = 'itemEvent';
    ClickEffect.onTap(box, this, choose);
  }

  private choose(index: number, click: PointerEvent) {
    const { event } = this;
    // The order matters: after a choice is sent, another tap stops before the cost check and can't
    // show its message. If the cost can't be paid, `isSent` stays false, so the player can still
    // tap the other option.
    if (this.isSent || !ItemUtils.checkAndShowConsumeEnoughWithLog(event.options[index].cost, click)) return;
    this.isSent = true;
    // The server counts options from 1: the first box has index 0 and sends 1, the second sends 2.
    BuildingProxy.re.sendBuildingRandomEventComplete(0, event.eventRef.id, index + 1);
    this.destroy();
  }
}
