/** Tab for a street with stalls (摆摊) that players can take. A star marks streets where the player has a team. */
import { StallStreetNameItemUI } from '../../../../gen/ui/ui/stall/item/StallStreetNameItemUI';
import { StallProxy } from '../../../../model/stall/StallProxy';

export class StallStreetNameItem extends StallStreetNameItemUI {
  setData(areaId: number, street: number, isCurrent: boolean) {
    this.btnTab.label = StallProxy.re.getStreetName(areaId, street);
    this.btnTab.selected = isCurrent;
    this.imgMine.visible = StallProxy.re.hasStallByStreet(areaId, street);
  }
}
