/** A street's tab; a star tells that one of her teams stands there. */
import { StallStreetNameItemUI } from '../../../../gen/ui/ui/stall/item/StallStreetNameItemUI';
import { StallProxy } from '../../../../model/stall/StallProxy';

export class StallStreetNameItem extends StallStreetNameItemUI {
  setData(areaId: number, street: number, isCurrent: boolean) {
    this.btnTab.label = StallProxy.re.getStreetName(areaId, street);
    this.btnTab.selected = isCurrent;
    this.imgMine.visible = StallProxy.re.hasStallByStreet(areaId, street);
  }
}
