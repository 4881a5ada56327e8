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

/** How many such workers a sum pays for, at most `most`. */
export function affordableWorkers(row: WorkerPriceRef, workerNum: number, money: number, most: number) {
  let count = 0;
  for (let rest = money; count < most; count++) {
    rest -= workerPrice(row, workerNum + count, 1);
    if (rest < 0) break;
  }
  return count;
}
