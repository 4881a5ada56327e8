/**
 * Tab of the furnishing panel: for the furniture in the room, or for one group of the player's furniture, such as wall
 * decorations.
 */
import { Lang } from '../../../../../core/text/Lang';
import { ManorParentTypeItemUI } from '../../../../../gen/ui/ui/manor/item/ManorParentTypeItemUI';
import { ManorProxy } from '../../../../../model/manor/ManorProxy';
import { mayBeIn } from '../../../../../model/manor/roomContent';

const selectedLook = { color: '#fff3d6', y: 35 };
const plainLook = { color: '#8a6a4a', y: 38 };

export class ManorParentTypeItem extends ManorParentTypeItemUI {
  private parentType = 0;

  setData(parentType: number) {
    const manor = ManorProxy.re;
    this.parentType = parentType;
    this.$f4 = `ManorParentTypeItem${parentType}`;
    this.txtName.text = parentType ? manor.getFurnitureParentTypeName(parentType) : Lang.m210;
    const waiting = manor.getOwnedFurnitureByParentType(parentType, true);
    const count = waiting.filter((row) => mayBeIn(row, manor.curManageArea ?? 0)).length;
    this.boxCount.visible = count > 0;
    this.txtCount.text = String(count);
  }

  select(selected: boolean) {
    this.imgSelect.visible = selected;
    Object.assign(this.txtName, selected ? selectedLook : plainLook);
    this.imgNew.visible = this.parentType > 0 && ManorProxy.re.checkTypeHasNewFurniture(this.parentType);
  }

  /** Name under which taps on this tab are logged. */
  $f4 = '';
}
