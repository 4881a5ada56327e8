/**
 * Arrow buttons that show the previous (`left`) or next (`right`) shop. Screens of talents (staff members) have them,
 * too.
 */
export enum eBUILDING_DIRECTION {
  left = 0,
  right = 1,
}
