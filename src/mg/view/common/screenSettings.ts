/** Settings that screens need from the device and from the address of the web page. They are set at startup. */
export const screenSettings = {
  /** Space to leave free at the top, in layout pixels, for example for the notch. */
  topHeight: 0,
  /** Height of the host app's menu button, in layout pixels. */
  controlButtonHeight: 0,
  /** Space to leave free at the bottom, in layout pixels. */
  bottomHeight: 0,
  /** True if each screen shows its name, which helps to find its layout. */
  labels: false,
};
