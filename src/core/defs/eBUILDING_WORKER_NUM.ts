/** How many workers are recruited at once. */
export enum eBUILDING_WORKER_NUM {
  one = 1,
  tween = 10,
}
