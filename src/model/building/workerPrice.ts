/** The price of the next workers, the same for the client and the game's server. */
import type { WorkerPriceRef } from './config/WorkerPriceRefMgr';

/** What `count` more cost when `workerNum` are there. */
export function workerPrice({ price, startNum, rise }: WorkerPriceRef, workerNum: number, count: number) {
  let sum = 0;
  for (let next = workerNum; next < workerNum + count; next++) {
    sum += Math.ceil(price * (1 + rise / 10_000) ** Math.max(0, next - startNum) - 1e-6);
  }
  return sum;
}
