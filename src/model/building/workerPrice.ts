/** Price of new workers in a player's shop, calculated in the same way by client and server. */
import type { WorkerPriceRef } from './config/WorkerPriceRefMgr';

/** Returns the price of `count` more workers for a shop that has `workerNum` workers. */
export function workerPrice({ price, startNum, rise }: WorkerPriceRef, workerNum: number, count: number) {
  let sum = 0;
  for (let next = workerNum; next < workerNum + count; next++) {
    sum += Math.ceil(price * (1 + rise / 10_000) ** Math.max(0, next - startNum) - 1e-6);
  }
  return sum;
}
