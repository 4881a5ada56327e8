/** Trade goods that the caravan carries on the silk road. A tap shows what each city pays for them. */
import type { CmdSilkRoadItem } from '../../../../gen/proto/silkRoad_pb';
import { ItemVO } from '../../../../model/item/ItemVO';
import { ItemBox } from '../../item/item/ItemBox';

export class HoldCell extends ItemBox {
  override isSilkRoadItem = true;

  setParcel({ itemRefId, count }: Pick<CmdSilkRoadItem, 'itemRefId' | 'count'>) {
    this.setData(new ItemVO(itemRefId, count));
  }
}
