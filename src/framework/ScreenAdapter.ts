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
  /** From design to stage units; callers divide by it to undo the adaptation. */
  static scale = 1;

  /** Takes the screen's size in any unit. */
  static init(screenWidth = device.screen().width, screenHeight = device.screen().height) {
    const isWide = screenWidth / screenHeight > DESIGN_WIDTH / DESIGN_HEIGHT;
    ScreenAdapter.renderW = isWide ? (DESIGN_HEIGHT * screenWidth) / screenHeight : DESIGN_WIDTH;
    ScreenAdapter.renderH = isWide ? DESIGN_HEIGHT : (DESIGN_WIDTH * screenHeight) / screenWidth;
    ScreenAdapter.contentH = Math.min(ScreenAdapter.renderH, LONGEST_PAGE);
    return { width: ScreenAdapter.renderW, height: ScreenAdapter.renderH };
  }

  /** Gives a full-screen container the page's size and centres it from top to bottom. */
  static adjust(container: Node) {
    ScreenAdapter.adjustSize(container);
    container.y = (ScreenAdapter.renderH - ScreenAdapter.contentH) / 2;
  }

  /** Scales a large background until it covers the page, centred. */
  static adjustBigMap(image: Node) {
    const { contentW, contentH } = ScreenAdapter;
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
