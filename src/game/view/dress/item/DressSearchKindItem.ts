/** List entry that selects whether to search for clothes or for suits. */
import type { Label } from '../../../../engine';
import { DressSearchKindItemUI } from '../../../../gen/ui/ui/dress/item/DressSearchKindItemUI';

export class DressSearchKindItem extends DressSearchKindItemUI {
  override $varName = 'DressSearchKindItem';

  setData(text: string) {
    (this.getChildByName<Label>('lbl') as Label).text = text;
  }

  select(selected: boolean) {
    const mark = this.getChildByName('imgSelect');
    if (mark) mark.visible = selected;
  }
}
