/** Arrow button with which the player switches to the previous or next shop or talent. */
export enum eBUILDING_DIRECTION {
  left = 0,
  right = 1,
}
