/** What screens must know of the device and the page address; the start-up hands it down. */
export const screenSettings = {
  /** Room to leave at the top, for the host's menu button, and at the bottom, in design units. */
  topHeight: 0,
  controlButtonHeight: 0,
  bottomHeight: 0,
  /** Shows every screen's name, for layout work. */
  labels: false,
};
