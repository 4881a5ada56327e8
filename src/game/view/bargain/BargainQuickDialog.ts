/** Dialog for quick clears: the player chooses how many times to get the rewards of a passed bargaining stage. */
import { NodeEvent } from '../../../engine';
import { BargainQuickDialogUI } from '../../../gen/ui/ui/bargain/BargainQuickDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { BargainProxy } from '../../../model/bargain/BargainProxy';

declare global {
  interface ScreenArgs {
    BargainQuickDialog: readonly [most: number, stageRefId: number];
  }
}

export class BargainQuickDialog extends BaseMediator<BargainQuickDialogUI> {
  static override readonly NAME = 'BargainQuickDialog';
  override readonly layout = BargainQuickDialogUI;

  private count = 1;

  override onInitUI() {
    const { view } = this;
    const [most, stageRefId] = this.getArgs<'BargainQuickDialog'>();
    view.btnDec.on(NodeEvent.Tap, this, () => this.show(Math.max(1, this.count - 1)));
    view.btnInc.on(NodeEvent.Tap, this, () => this.show(this.count < most ? this.count + 1 : 1));
    view.btnMax.on(NodeEvent.Tap, this, () => this.show(Math.max(1, most)));
    view.btnOK.on(NodeEvent.Tap, this, () => {
      // Closes the dialog even if the request fails, because the player can open it again.
      BargainProxy.re.send3602(stageRefId, this.count);
      this.destroy();
    });
    this.show(Math.min(1, most));
  }

  private show(count: number) {
    this.count = count;
    this.view.txtNum.text = String(count);
    this.view.lbCost.text = `${count}/${this.getArgs<'BargainQuickDialog'>()[0]}`;
  }
}
