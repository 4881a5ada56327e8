/**
 * Label with one bonus that an honorary title (称号) gives the player: the attribute's name, and how much is added to it.
 */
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
