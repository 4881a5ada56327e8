/** What the caravan holds, and what its goods cost and bring right now. */
import { Hour } from '../../core/defs/Constants';
import { TimerUtils } from '../../core/util/TimerUtils';
import type { Parcel } from './SilkRoadProxy';
import { SilkRoadProxy } from './SilkRoadProxy';
import { SilkRoadRefMgr } from './SilkRoadRefMgr';
import { buyPrice, salePrice } from './tradePrices';

export class SilkRoadUtil {
  /** So many units of goods. */
  static getTotal() {
    return SilkRoadRefMgr.it.getConfigRef()?.capacity ?? 0;
  }

  /** Before the server has told, nothing is for sale. */
  static isPriceKnown(itemRefId: number) {
    return !!SilkRoadProxy.re.getPrice(itemRefId);
  }

  static getPrice(itemRefId: number) {
    const prices = SilkRoadProxy.re.getPrice(itemRefId);
    return prices ? buyPrice(prices, hourNow()) : 0;
  }

  /** Of one unit, where the caravan stands. */
  static getProfit({ itemRefId, price }: Pick<Parcel, 'itemRefId' | 'price'>) {
    const prices = SilkRoadProxy.re.getPrice(itemRefId);
    return prices ? salePrice(prices, SilkRoadProxy.re.getCurCity(), hourNow()) - price : 0;
  }
}

/** Of the server's day. */
const hourNow = () => Math.floor((TimerUtils.serverTime - TimerUtils.getNowZeroPoint()) / Hour);
