/**
 * Fits screens to the size of the device. Long phones show more of a screen, and wide displays have bars at the sides.
 */
import { device, type Node } from '../engine';

const DESIGN_WIDTH = 750;
const DESIGN_HEIGHT = 1334;
/**
 * Maximum height of screens, in layout pixels. Longer devices have bars above and below, so that the controls at the
 * top and at the bottom aren't too far apart.
 */
const LONGEST_PAGE = 1820;

export class ScreenAdapter {
  static readonly designW = DESIGN_WIDTH;
  static readonly designH = DESIGN_HEIGHT;
  /** Centre of the area for which layouts are designed. */
  static readonly middle = { x: DESIGN_WIDTH / 2, y: DESIGN_HEIGHT / 2 };
  /** Size of the stage in layout pixels. It has the same proportions as the device's display. */
  static renderW = DESIGN_WIDTH;
  static renderH = DESIGN_HEIGHT;
  /** Size of the area in which screens are shown, in layout pixels. */
  static contentW = DESIGN_WIDTH;
  static contentH = DESIGN_HEIGHT;
  /** How far the phone's notch covers the top of a screen, in layout pixels. */
  static headH = 0;
  /**
   * Height of the phone's home bar in layout pixels. Screens end above it, but backgrounds also fill the space behind
   * it.
   */
  static footH = 0;
  /** Factor from layout pixels to pixels of the stage. Always 1, because the stage is measured in layout pixels. */
  static scale = 1;

  /** Calculates all sizes from the proportions of the display. Width and height can have any unit. */
  static init(screenWidth = device.screen().width, screenHeight = device.screen().height) {
    const isWide = screenWidth / screenHeight > DESIGN_WIDTH / DESIGN_HEIGHT;
    ScreenAdapter.renderW = isWide ? (DESIGN_HEIGHT * screenWidth) / screenHeight : DESIGN_WIDTH;
    ScreenAdapter.renderH = isWide ? DESIGN_HEIGHT : (DESIGN_WIDTH * screenHeight) / screenWidth;
    const unit = ScreenAdapter.renderW / device.screen().width;
    const signs = device.signs();
    // `signs.bottom` is negative if the host app reports a safe area that ends below its window.
    ScreenAdapter.footH = Math.max(0, Math.round(signs.bottom * unit));
    ScreenAdapter.contentH = Math.min(ScreenAdapter.renderH - ScreenAdapter.footH, LONGEST_PAGE);
    ScreenAdapter.headH = Math.max(0, Math.round(signs.top * unit - ScreenAdapter.top));
    return { width: ScreenAdapter.renderW, height: ScreenAdapter.renderH };
  }

  /** Distance from the top of the stage to the top of a screen. Screens are centred in the space above the home bar. */
  static get top() {
    return (ScreenAdapter.renderH - ScreenAdapter.footH - ScreenAdapter.contentH) / 2;
  }

  /** Sets the size and vertical position of a node that fills the whole screen. */
  static adjust(container: Node) {
    ScreenAdapter.adjustSize(container);
    container.y = ScreenAdapter.top;
  }

  /** Enlarges and centres a background picture so that it fills the screen and the space behind the home bar. */
  static adjustBigMap(image: Node) {
    const { contentW } = ScreenAdapter;
    const contentH = ScreenAdapter.contentH + ScreenAdapter.footH;
    const scale = Math.max(contentW / (image.width || contentW), contentH / (image.height || contentH));
    image.scale.set(scale);
    image.pos(
      (contentW - image.width * scale) / 2 + image.pivotX * scale,
      (contentH - image.height * scale) / 2 + image.pivotY * scale,
    );
  }

  static adjustSize(node: Node) {
    node.size(ScreenAdapter.contentW, ScreenAdapter.contentH);
  }
}
