/** List entry for one step of automatic trade on the silk road: what the caravan has sold and bought in a city. */
import { eItem } from '../../../../core/defs/eItem';
import { longToNumber } from '../../../../core/util/longToNumber';
import { MathUtil } from '../../../../core/util/MathUtil';
import type { List } from '../../../../engine';
import type { CmdSilkRoadDealResult, CmdSilkRoadItem } from '../../../../gen/proto/silkRoad_pb';
import { SilkRoadAutoItemUI } from '../../../../gen/ui/ui/silkRoad/item/SilkRoadAutoItemUI';
import { ItemVO } from '../../../../model/item/ItemVO';
import { SilkRoadRefMgr } from '../../../../model/silkRoad/SilkRoadRefMgr';
import { SilkRoadAutoListItem } from './SilkRoadAutoListItem';

/**
 * Shows a deal as two blocks, sold goods above all in `listSale` and bought goods in `listBuy`,
 * with up to four cells in a row. The height depends on the data: `rowsOf` counts rows, and
 * `heightOf` turns them into pixels. `setData` and TradeRow both rely on `heightOf`, so a change
 * to the layout has to go there too.
 */
const [PER_ROW, WIDE, HIGH] = [4, 101, 120];
/** Height of the entry if the sold goods and the bought goods take one line each. */
const PLAIN = 300;
/**
 * At least 1, because an empty or missing list leaves room for the label that replaces it: 0 and 4
 * parcels give 1, 5 give 2.
 */
const rowsOf = (parcels: readonly unknown[] = []) => Math.max(1, Math.ceil(parcels.length / PER_ROW));

export class SilkRoadAutoItem extends SilkRoadAutoItemUI {
  override $varName = 'SilkRoadAutoItem';

  static heightOf({ sale, buy }: CmdSilkRoadDealResult) {
    // PLAIN contains one row per block, hence the 2: five sold and none bought give 300 + 120 * (2
    // + 1 - 2) = 420.
    return PLAIN + HIGH * (rowsOf(sale?.items) + rowsOf(buy?.items) - 2);
  }

  setData(result: CmdSilkRoadDealResult, startCity: number) {
    const { tradeCity, sale, buy } = result;
    this.height = SilkRoadAutoItem.heightOf(result);
    this.boxBuy.height = HIGH * rowsOf(buy?.items);
    this.lbCity.text = SilkRoadRefMgr.it.getCityRef(tradeCity)?.name ?? '';
    // Hides the cost of the move for a deal in the city where the trade began.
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
  list.size(Math.min(PER_ROW, parcels.length) * WIDE, rowsOf(parcels) * HIGH);
  list.itemRender = SilkRoadAutoListItem;
  // Looks the parcel up at render time, so `index` refers to the array that the list holds then.
  list.renderHandler = (cell: SilkRoadAutoListItem, index: number) => cell.setParcel(list.array[index], isSale);
  list.array = [...parcels];
}
