/** A cost: an item's picture and a text with how many. Stands in `ui/common/ConsumeItem`, and on any node with the same two children. */
import { Component, type Image, type Label } from '../../../../engine';
import { ItemVO } from '../../../../model/item/ItemVO';

export class CommonConsumeItemScript extends Component {
  setData(refId: number, count: string) {
    const icon = this.owner.findByName<Image>('imgItem');
    const label = this.owner.findByName<Label>('lbCount');
    if (icon) icon.skin = new ItemVO(refId, 1).getItemIcon();
    if (label) label.text = count;
  }
}
