/** What a step of the trade that runs by itself has sold and bought in a city. */
import { eItem } from '../../../../core/defs/eItem';
import { longToNumber } from '../../../../core/util/longToNumber';
import { MathUtil } from '../../../../core/util/MathUtil';
import type { List } from '../../../../engine';
import type { CmdSilkRoadDealResult, CmdSilkRoadItem } from '../../../../gen/proto/silkRoad_pb';
import { SilkRoadAutoItemUI } from '../../../../gen/ui/ui/silkRoad/item/SilkRoadAutoItemUI';
import { ItemVO } from '../../../../model/item/ItemVO';
import { SilkRoadRefMgr } from '../../../../model/silkRoad/SilkRoadRefMgr';
import { SilkRoadAutoListItem } from './SilkRoadAutoListItem';

const WIDE = 101;

export class SilkRoadAutoItem extends SilkRoadAutoItemUI {
  override $varName = 'SilkRoadAutoItem';

  setData({ tradeCity, sale, buy }: CmdSilkRoadDealResult, startCity: number) {
    this.lbCity.text = SilkRoadRefMgr.it.getCityRef(tradeCity)?.name ?? '';
    this.boxStamina.visible = tradeCity !== startCity;
    this.imgStamina.skin = new ItemVO(eItem.SILK_ROAD_COIN2).getItemIcon();
    this.lbStamina.text = `-${SilkRoadRefMgr.it.getMinMoveCost()}`;
    const money = new ItemVO(eItem.SILK_ROAD_COIN1).getItemIcon();
    this.imgSale.skin = this.imgBuy.skin = money;
    const [sold, bought] = [sale?.items ?? [], buy?.items ?? []];
    fill(this.listSale, sold, true);
    fill(this.listBuy, bought, false);
    this.boxSold.visible = sold.length > 0;
    this.boxBought.visible = bought.length > 0;
    this.lbNoSale.visible = !sold.length;
    this.lbNoBuy.visible = !bought.length;
    this.lbSale.text = `+${MathUtil.brief(longToNumber(sale?.saleReward))}`;
    this.lbBuy.text = `-${MathUtil.brief(longToNumber(buy?.buyCost))}`;
  }
}

function fill(list: List, parcels: readonly CmdSilkRoadItem[], isSale: boolean) {
  list.visible = parcels.length > 0;
  list.width = Math.min(4, parcels.length) * WIDE;
  list.itemRender = SilkRoadAutoListItem;
  list.renderHandler = (cell: SilkRoadAutoListItem, index: number) => cell.setParcel(list.array[index], isSale);
  list.array = [...parcels];
}
