/** A tab of the bag. */
import { BagViewItemUI } from '../../../../gen/ui/ui/bag/item/BagViewItemUI';

export class BagViewItem extends BagViewItemUI {
  setData(tag: number, text: string) {
    this.$varName = `BagViewItem${tag}`;
    this.name = this.$varName;
    this.lbName.text = text;
  }

  set isSelect(selected: boolean) {
    this.imgSelect.visible = selected;
    this.imgNormal.visible = !selected;
    this.lbName.fontSize = selected ? 34 : 32;
    this.lbName.color = selected ? '#fff3d6' : '#5a3a22';
  }
}
