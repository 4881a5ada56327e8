/** List entry for a numbered slot in which the player can save an outfit. Locked slots can be bought. */
import { DressPlanSlotItemUI } from '../../../../gen/ui/ui/dress/item/DressPlanSlotItemUI';
import { DressProxy } from '../../../../model/dress/DressProxy';

export class DressPlanSlotItem extends DressPlanSlotItemUI {
  override $varName = 'DressPlanSlotItem';

  setData(index: number) {
    const isOpen = DressProxy.re.isCollocationPlanOpen(index - 1);
    this.lbIndex.text = String(index);
    this.lbIndex.visible = isOpen;
    this.imgLock.visible = !isOpen;
    this.imgFavorite.visible = isOpen && index === DressProxy.re.getCollocationPlanIndex();
  }

  select(selected: boolean) {
    this.imgBg.skin = `ui/common/row${selected ? '_on' : ''}.png`;
  }
}
