/** Shows how many vehicles the player needs to make a better one, and how many of them the player has. */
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
