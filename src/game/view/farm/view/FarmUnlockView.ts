/** Dialog that asks whether the player wants to pay for another plot on the farm. */
import { eItem } from '../../../../core/defs/eItem';
import { type Callback, NodeEvent } from '../../../../engine';
import { FarmUnlockViewUI } from '../../../../gen/ui/ui/farm/FarmUnlockViewUI';
import { BaseMediator } from '../../../../mg/view/common/BaseMediator';
import type { ItemVO } from '../../../../model/item/ItemVO';
import { showStack } from '../../common/component/showStack';

type Args = readonly [price: ItemVO, confirm: Callback];

/**
 * Adds the arguments of this screen to the shared interface, under the name of the screen, so that
 * getArgs returns them with their types.
 */
declare global {
  interface ScreenArgs {
    FarmUnlockView: Args;
  }
}

const [ENOUGH, MISSING] = ['#5a3a22', '#b23a22'];

export class FarmUnlockView extends BaseMediator<FarmUnlockViewUI> {
  static override readonly NAME = 'FarmUnlockView';
  override readonly layout = FarmUnlockViewUI;

  override onInitUI() {
    const { view } = this;
    const [price, confirm] = this.getArgs<'FarmUnlockView'>();
    // A price without an item ID is shown as gold.
    view.viewRes.dataSource = price.itemRefId || eItem.GOLD;
    showStack(view.imgPrice, view.lbPrice, price);
    // The colour is only a hint. The confirm button works either way, and the callback from
    // FarmView checks the cost again.
    view.lbPrice.color = price.isEnough ? ENOUGH : MISSING;
    view.btnCancel.on(NodeEvent.Tap, this, this.destroy);
    view.btnConfirm.on(NodeEvent.Tap, this, () => {
      // The callback is started before the dialog destroys itself.
      this.runForOpener(confirm);
      this.destroy();
    });
  }
}
