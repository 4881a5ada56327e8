/** Label with one bonus of a title: the name of the attribute, and how much the title adds to it. */
import { IdentityTitleAttrItemUI } from '../../../../gen/ui/ui/identity/item/IdentityTitleAttrItemUI';
import type { AttrLine } from '../../../../model/player/titleBonuses';
import { lineValue } from '../../common/attr/lineValue';

const GAP = 5;
const MARGIN = 25;

export class IdentityTitleAttrItem extends IdentityTitleAttrItemUI {
  override $varName = 'IdentityTitleAttrItem';

  setData(line: AttrLine) {
    const { lblName, lblValue } = this;
    lblName.text = line.name;
    lblValue.text = `+${lineValue(line)}`;
    lblValue.x = lblName.width + GAP;
    this.width = lblName.width + lblValue.width + MARGIN;
  }
}
