/** Button for one tab of the bag. */
import { BagViewItemUI } from '../../../../gen/ui/ui/bag/item/BagViewItemUI';

/**
 * Names each button after its tab index, such as BagViewItem2, so that a single tab can be found
 * by name.
 */
export class BagViewItem extends BagViewItemUI {
  setData(tag: number, text: string) {
    this.$varName = `BagViewItem${tag}`;
    this.name = this.$varName;
    this.btnTab.label = text;
  }

  set isSelect(selected: boolean) {
    this.btnTab.selected = selected;
  }
}
