/** Data table: how often players can request new random items in a shop each day. It depends on their VIP level. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface ShopRefreshRef {
  id: number;
  shopRefId: number;
  vipRefId: number;
  freeRefreshCount: number;
  /** How often players can pay for new items each day. */
  itemRefreshCount: number;
}

export class ShopRefreshRefMgr {
  static get it() {
    return single(this);
  }

  readonly shopRefreshRefDict = RefLoader.it.gainDict<ShopRefreshRef>('ShopRefreshRef', '${id}');

  getShopRefreshRefById(shopId: number, vipLevel: number) {
    const rows = this.shopRefreshRefDict.values().filter(({ shopRefId }) => shopRefId === shopId);
    return rows.find(({ vipRefId }) => vipRefId === vipLevel) ?? rows.at(-1) ?? null;
  }
}
