/** Number of workers that the player hires for a shop with one tap. */
export enum eBUILDING_WORKER_NUM {
  one = 1,
  tween = 10,
}
