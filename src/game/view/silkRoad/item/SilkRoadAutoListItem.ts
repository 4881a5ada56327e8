/**
 * Trade goods that the caravan has bought or sold by automatic trade on the silk road, with the price of a single
 * piece.
 */
import { eItem } from '../../../../core/defs/eItem';
import { MathUtil } from '../../../../core/util/MathUtil';
import type { CmdSilkRoadItem } from '../../../../gen/proto/silkRoad_pb';
import { SilkRoadAutoListItemUI } from '../../../../gen/ui/ui/silkRoad/item/SilkRoadAutoListItemUI';
import { ItemVO } from '../../../../model/item/ItemVO';

const [GAINED, SPENT] = ['#499450', '#ea4d49'];

export class SilkRoadAutoListItem extends SilkRoadAutoListItemUI {
  override $varName = 'SilkRoadAutoListItem';

  setParcel({ itemRefId, count, price }: CmdSilkRoadItem, isSale: boolean) {
    this.uiItem.setData(new ItemVO(itemRefId, count));
    this.imgPrice.skin = new ItemVO(eItem.SILK_ROAD_COIN1).getItemIcon();
    this.lbPrice.text = MathUtil.brief(price);
    this.lbPrice.color = isSale ? GAINED : SPENT;
  }
}
