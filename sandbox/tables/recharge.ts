/** Recharging: its functions, and why an order is refused. */
import type { ResultCodeRef as Result } from '../../src/core/config/ResultCodeRefMgr';

export const ResultCodeRef: Result[] = [{ refId: 2301, tip: '此商品现在不能购买' }];
