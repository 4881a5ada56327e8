/** Dialog that opens when another player has given flowers to the player. A button gives flowers in return. */
import { NodeEvent, type PointerEvent } from '../../../engine';
import { ItemFlowerReceiveDialogUI } from '../../../gen/ui/ui/item/ItemFlowerReceiveDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { ViewMgr } from '../../../mg/view/common/ViewMgr';
import { type FlowerArgs, showFlowers } from './flowerResult';

declare global {
  interface ScreenArgs {
    ItemFlowerReceiveDialog: FlowerArgs;
  }
}

export class ItemFlowerReceiveDialog extends BaseMediator<ItemFlowerReceiveDialogUI> {
  static override readonly NAME = 'ItemFlowerReceiveDialog';
  override readonly layout = ItemFlowerReceiveDialogUI;

  override onInitUI() {
    showFlowers(this.view, this.getArgs<'ItemFlowerReceiveDialog'>());
    this.view.btnReturn.on(NodeEvent.Tap, this, this.onReturn);
  }

  /** Shows flowers that arrive while the dialog is open, perhaps from a different player. */
  override onReopen() {
    showFlowers(this.view, this.getArgs<'ItemFlowerReceiveDialog'>());
  }

  private onReturn(click: PointerEvent) {
    const [partner] = this.getArgs<'ItemFlowerReceiveDialog'>();
    this.destroy();
    if (partner) ViewMgr.it.pushFrom(click.target, 'ItemFlowerUseDialog', [partner.playerId, partner.nickname]);
  }
}
