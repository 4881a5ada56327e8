/** Button for a type of furniture in the furnishing panel. It shows how many different pieces can still be placed. */
import { ManorTypeItemUI } from '../../../../../gen/ui/ui/manor/item/ManorTypeItemUI';
import type { FurnitureTypeRef } from '../../../../../model/manor/config/ManorRefMgr';
import { ManorProxy } from '../../../../../model/manor/ManorProxy';
import { mayBeIn } from '../../../../../model/manor/roomContent';

const PICTURES = 'ui/manor/';
const [SELECTED, PLAIN] = ['#b23a22', '#5a3a22'];

export class ManorTypeItem extends ManorTypeItemUI {
  readonly $f4 = 'ManorTypeItem';
  /**
   * Kept by setData because select builds the picture's path from it. While it is empty, select
   * leaves imgIcon alone.
   */
  private icon = '';

  /**
   * Sets the texts and badges but not the pictures or the text colour. Those come from select,
   * which has to run after this for the icon of a new type to appear.
   */
  setData({ refId, name, icon }: FurnitureTypeRef) {
    const manor = ManorProxy.re;
    this.icon = icon;
    this.txtName.text = name;
    this.imgIcon.visible = !!icon;
    this.imgNew.visible = manor.checkSubTypeHasNewFurniture(refId);
    const waiting = manor.getOwnedFurnitureByType(refId, true);
    // Counts rows, not copies, and only those that mayBeIn accepts for the area being managed,
    // with 0 as the area if none is set.
    const count = waiting.filter((row) => mayBeIn(row, manor.curManageArea ?? 0)).length;
    this.boxCount.visible = count > 0;
    this.txtCount.text = String(count);
  }

  select(selected: boolean) {
    // For an icon named bed, select(true) gives home_btn_01.png and bed_1.png, and select(false)
    // gives home_btn_00.png and bed.png.
    this.imgBg.skin = `${PICTURES}home_btn_0${selected ? 1 : 0}.png`;
    if (this.icon) this.imgIcon.skin = `${PICTURES}${this.icon}${selected ? '_1' : ''}.png`;
    this.txtName.color = selected ? SELECTED : PLAIN;
  }
}
