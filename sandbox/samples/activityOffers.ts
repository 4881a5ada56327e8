/** Sample data with which `npm run shot` draws the screens where players buy limited packs and small daily packs. */
import { DyLimitBuyGiftProxy } from '../../src/model/limitBuyGift/DyLimitBuyGiftProxy';
import { DyOneYuanBuyProxy } from '../../src/model/oneYuanBuy/DyOneYuanBuyProxy';

const gifts = (index: number) => DyLimitBuyGiftProxy.re.activityIds[index] ?? '';

export const DyLimitBuyGiftNewDialog = () => [gifts(1)];
export const DyLimitBuyGiftNewDialog$daily = () => [gifts(0)];
export const DyLimitBuyGiftNewDialog$monthly = () => [gifts(0), 1];
export const DyOneYuanBuyNewDialog = () => DyOneYuanBuyProxy.re.activityIds[0] ?? '';
/** Shows an activity that sells only one pack. */
export const DyOneYuanBuyNewDialog$single = () => DyOneYuanBuyProxy.re.activityIds[1] ?? '';
