/**
 * Functions about the player's caravan on the silk road (丝绸之路): its capacity, the prices of trade goods, and the profit
 * from selling them.
 */
import { Hour } from '../../core/defs/Constants';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { Parcel } from './SilkRoadProxy';
import { SilkRoadProxy } from './SilkRoadProxy';
import { SilkRoadRefMgr } from './SilkRoadRefMgr';
import { buyPrice, salePrice } from './tradePrices';

export class SilkRoadUtil {
  /** Returns how many units of trade goods the caravan can carry. */
  static getTotal() {
    return SilkRoadRefMgr.it.getConfigRef()?.capacity ?? 0;
  }

  /** Returns false until the server has sent the prices of these trade goods. */
  static isPriceKnown(itemRefId: number) {
    return !!SilkRoadProxy.re.getPrice(itemRefId);
  }

  /** Returns the current price of one unit of these trade goods in the city where they are made. */
  static getPrice(itemRefId: number) {
    const prices = SilkRoadProxy.re.getPrice(itemRefId);
    return prices ? buyPrice(prices, hourNow()) : 0;
  }

  /** Returns the profit from selling one unit of these trade goods in the current city. Negative for a loss. */
  static getProfit({ itemRefId, price }: Pick<Parcel, 'itemRefId' | 'price'>) {
    const prices = SilkRoadProxy.re.getPrice(itemRefId);
    return prices ? salePrice(prices, SilkRoadProxy.re.getCurCity(), hourNow()) - price : 0;
  }
}

/** Returns the current hour of the server's day. */
const hourNow = () => Math.floor((TimerUtils.serverTime - TimerUtils.getNowZeroPoint()) / Hour);
