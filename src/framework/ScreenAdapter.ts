/** Fits the portrait design page to any screen: long phones see more of it, wide screens get bars at its sides. */
import { device, type Node } from '../engine';

const DESIGN_WIDTH = 750;
const DESIGN_HEIGHT = 1334;
/** As long as today's phones. Beyond this the page would fall apart into a top and a bottom; longer screens get bars. */
const LONGEST_PAGE = 1820;

export class ScreenAdapter {
  static readonly designW = DESIGN_WIDTH;
  static readonly designH = DESIGN_HEIGHT;
  /** The middle of the design page. */
  static readonly middle = { x: DESIGN_WIDTH / 2, y: DESIGN_HEIGHT / 2 };
  /** The stage's size in design units; its proportions are the screen's. */
  static renderW = DESIGN_WIDTH;
  static renderH = DESIGN_HEIGHT;
  /** The visible page. */
  static contentW = DESIGN_WIDTH;
  static contentH = DESIGN_HEIGHT;
  /** What the device's own signs cover of the page: a notch at its head. */
  static headH = 0;
  /** The home bar's room, below the page: backgrounds reach into it. */
  static footH = 0;
  /** From design to stage units; callers divide by it to undo the adaptation. */
  static scale = 1;

  /** Takes the screen's size in any unit. */
  static init(screenWidth = device.screen().width, screenHeight = device.screen().height) {
    const isWide = screenWidth / screenHeight > DESIGN_WIDTH / DESIGN_HEIGHT;
    ScreenAdapter.renderW = isWide ? (DESIGN_HEIGHT * screenWidth) / screenHeight : DESIGN_WIDTH;
    ScreenAdapter.renderH = isWide ? DESIGN_HEIGHT : (DESIGN_WIDTH * screenHeight) / screenWidth;
    const unit = ScreenAdapter.renderW / device.screen().width;
    const signs = device.signs();
    // On some hosts the free part reaches further than the page.
    ScreenAdapter.footH = Math.max(0, Math.round(signs.bottom * unit));
    ScreenAdapter.contentH = Math.min(ScreenAdapter.renderH - ScreenAdapter.footH, LONGEST_PAGE);
    ScreenAdapter.headH = Math.max(0, Math.round(signs.top * unit - ScreenAdapter.top));
    return { width: ScreenAdapter.renderW, height: ScreenAdapter.renderH };
  }

  /** Where the page begins: in the middle of what the home bar leaves. */
  static get top() {
    return (ScreenAdapter.renderH - ScreenAdapter.footH - ScreenAdapter.contentH) / 2;
  }

  /** Gives a full-screen container the page's size and place. */
  static adjust(container: Node) {
    ScreenAdapter.adjustSize(container);
    container.y = ScreenAdapter.top;
  }

  /** Scales a large background until it covers the page down to the screen's edge, centred. */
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
