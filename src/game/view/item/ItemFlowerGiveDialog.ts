/**
 * Dialog that opens after the player has given flowers to another player. Shows how much friendship and charm the
 * flowers have added.
 */
import { ItemFlowerGiveDialogUI } from '../../../gen/ui/ui/item/ItemFlowerGiveDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';
import { type FlowerArgs, showFlowers } from './flowerResult';

declare global {
  interface ScreenArgs {
    ItemFlowerGiveDialog: FlowerArgs;
  }
}

export class ItemFlowerGiveDialog extends BaseMediator<ItemFlowerGiveDialogUI> {
  static override readonly NAME = 'ItemFlowerGiveDialog';
  override readonly layout = ItemFlowerGiveDialogUI;

  override onInitUI() {
    showFlowers(this.view, this.getArgs<'ItemFlowerGiveDialog'>());
  }

  override onReopen() {
    showFlowers(this.view, this.getArgs<'ItemFlowerGiveDialog'>());
  }
}
