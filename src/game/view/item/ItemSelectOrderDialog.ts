/** Dialog where the player chooses which qualities of unused pets or vehicles to sell. */
import { Lang } from '../../../core/text/Lang';
import { type Callback, type CheckBox, type Label, NodeEvent, runCallback } from '../../../engine';
import { ItemSelectOrderDialogUI } from '../../../gen/ui/ui/item/ItemSelectOrderDialogUI';
import { BaseMediator } from '../../../mg/view/common/BaseMediator';

/**
 * `ownedNums` says how many unused pets or vehicles the player has of each quality, starting with quality 1. `callback`
 * gets the selected qualities.
 */
type Args = [ownedNums: readonly number[], callback: Callback | null];

declare global {
  interface ScreenArgs {
    ItemSelectOrderDialog: Args;
  }
}

export class ItemSelectOrderDialog extends BaseMediator<ItemSelectOrderDialogUI> {
  static override readonly NAME = 'ItemSelectOrderDialog';
  override readonly layout = ItemSelectOrderDialogUI;

  /** Indexes of the selected boxes. The box with index 0 is for quality 1. */
  private selectedIndex: number[] = [];

  private get boxes() {
    const { boxQuality1, boxQuality2, boxQuality3, boxQuality4 } = this.view;
    return [boxQuality1, boxQuality2, boxQuality3, boxQuality4];
  }

  override onInitUI() {
    this.boxes.forEach((box, index) => {
      box.on(NodeEvent.Tap, this, () => this.toggle(index));
    });
    this.view.btnOk.on(NodeEvent.Tap, this, this.onOk);
    this.draw();
  }

  private toggle(index: number) {
    const isChosen = this.selectedIndex.includes(index);
    this.selectedIndex = isChosen
      ? this.selectedIndex.filter((other) => other !== index)
      : [...this.selectedIndex, index];
    this.draw();
  }

  private draw() {
    const [ownedNums] = this.getArgs<'ItemSelectOrderDialog'>();
    this.boxes.forEach((box, index) => {
      const check = box.getChildByName('imgSelect') as CheckBox;
      const owned = box.getChildByName('txtOwnedNum') as Label | null;
      check.selected = this.selectedIndex.includes(index);
      if (owned) owned.text = `(${Lang.t44}:${ownedNums[index] ?? 0})`;
    });
  }

  private onOk() {
    const [, callback] = this.getArgs<'ItemSelectOrderDialog'>();
    const orders = this.selectedIndex.map((index) => index + 1);
    this.destroy();
    runCallback(callback, orders);
  }
}
