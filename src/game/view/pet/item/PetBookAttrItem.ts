/** List entry that shows an attribute, and how much a pet or a set of pets adds to it. */
import { Lang } from '../../../../core/text/Lang';
import { PetBookAttrItemUI } from '../../../../gen/ui/ui/pet/item/PetBookAttrItemUI';
import { PetUtil } from '../../../../model/pet/PetUtil';
import type { FightAttrVO } from '../../../../model/talent/FightAttrVO';

export type AttributeEntry = readonly [
  entry: FightAttrVO,
  isPercent?: boolean,
  nameColor?: string,
  valueColor?: string,
  isSpread?: boolean,
  spacing?: number,
];

/**
 * Put between the two characters of a short name to widen it towards the length of longer names.
 */
const GAP = ' '.repeat(9);

export class PetBookAttrItem extends PetBookAttrItemUI {
  /**
   * With isSpread, a name of two characters such as 攻击 becomes 攻, nine spaces and 击. Percentages
   * are excluded, as their name gets a suffix instead.
   */
  setData([entry, isPercent = false, nameColor, valueColor, isSpread = false, spacing]: AttributeEntry) {
    const name = PetUtil.getPetAttrChineseName(entry.attrRefId);
    const isShort = isSpread && !isPercent && name.length === 2;
    this.lbName.text = `${isShort ? name[0] + GAP + name[1] : name}${isPercent ? Lang.t38 : ''}:`;
    this.lbValue.text = PetUtil.getPetAttrShowStr(entry, isPercent);
    // Without a colour, the label keeps the one it has, so an entry that is reused doesn't return
    // to its default.
    if (nameColor) this.lbName.color = nameColor;
    if (valueColor) this.lbValue.color = valueColor;
    // Compared with undefined so that a spacing of 0 is applied as well.
    if (spacing !== undefined) this.boxLine.space = spacing;
  }
}
