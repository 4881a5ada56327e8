/** Where the arrows beside a building or a talent lead. */
export enum eBUILDING_DIRECTION {
  left = 0,
  right = 1,
}
