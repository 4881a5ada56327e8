/** List entry for one source of an attribute, with the value that it adds. */
import { AttrSourceItemUI } from '../../../../gen/ui/ui/common/AttrSourceItemUI';
import { AttrGroupIndex, type AttrValue, rangeText } from './attrValues';

export class AttrSourceItem extends AttrSourceItemUI {
  setData(groupIndex: AttrGroupIndex, source: string, [min, max = 0]: AttrValue) {
    this.lbName.text = source;
    this.lbValue.text = rangeText([min, max], groupIndex === AttrGroupIndex.Percent);
  }
}
