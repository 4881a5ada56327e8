/** Data table: how many times a day players can refresh the random items of a shop. This depends on their VIP level. */
import { RefLoader } from '../../core/config/RefLoader';
import { single } from '../../framework/single';

export interface ShopRefreshRef {
  id: number;
  shopRefId: number;
  vipRefId: number;
  freeRefreshCount: number;
  /** How many times a day players can pay to refresh the shop's items. */
  itemRefreshCount: number;
}

export class ShopRefreshRefMgr {
  static get it() {
    return single(this);
  }

  readonly shopRefreshRefDict = RefLoader.it.gainDict<ShopRefreshRef>(
    'ShopRefreshRef',
    '${id}',
    (a, b) => a.vipRefId - b.vipRefId,
  );

  getShopRefreshRefById(shopId: number, vipLevel: number) {
    const rows = this.shopRefreshRefDict.values().filter(({ shopRefId }) => shopRefId === shopId);
    return rows.find(({ vipRefId }) => vipRefId === vipLevel) ?? rows.at(-1) ?? null;
  }
}
