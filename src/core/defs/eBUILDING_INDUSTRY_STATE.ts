/** How far a building is on its way to being owned. */
export enum eBUILDING_INDUSTRY_STATE {
  notUnlock = 0,
  canUnlock = 1,
  isUnlock = 2,
}
