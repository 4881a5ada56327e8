/** Shows which vehicles are needed to make a better one: how many the player has, and how many are needed. */
import { VehicleProduceItemUI } from '../../../../gen/ui/ui/vehicle/item/VehicleProduceItemUI';
import { ItemUtils } from '../../../../model/item/ItemUtils';
import { ItemVO } from '../../../../model/item/ItemVO';

export class VehicleProduceItem extends VehicleProduceItemUI {
  override $varName = 'VehicleProduceItem';

  setData({ itemRefId, count }: ItemVO) {
    const owned = ItemUtils.getResItemNum(itemRefId);
    this.txt.text = `${owned}/${count}`;
    this.pb.value = Math.min(1, owned / count);
    this.viewNeed1.setData(new ItemVO(itemRefId));
  }

  isShowHc(isShown: boolean) {
    this.lbHc.visible = isShown;
    this.pb.visible = !isShown;
  }
}
