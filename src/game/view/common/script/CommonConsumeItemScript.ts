/**
 * Shows a price: the icon of an item, and a text with the amount.
 * Add this script to a node that has the children `imgItem` and `lbCount`, as in the layout `ui/common/ConsumeItem`.
 */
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
