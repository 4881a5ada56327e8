/** Offers that come and go, as a newcomer finds them. */
import { DyLimitBuyGiftProxy } from '../../src/model/limitBuyGift/DyLimitBuyGiftProxy';
import { DyOneYuanBuyProxy } from '../../src/model/oneYuanBuy/DyOneYuanBuyProxy';

const gifts = (index: number) => DyLimitBuyGiftProxy.re.activityIds[index] ?? '';

export const DyLimitBuyGiftNewDialog = () => [gifts(1)];
export const DyLimitBuyGiftNewDialog$daily = () => [gifts(0)];
export const DyLimitBuyGiftNewDialog$monthly = () => [gifts(0), 1];
export const DyOneYuanBuyNewDialog = () => DyOneYuanBuyProxy.re.activityIds[0] ?? '';
/** Only one of its packs is sold. */
export const DyOneYuanBuyNewDialog$single = () => DyOneYuanBuyProxy.re.activityIds[1] ?? '';
