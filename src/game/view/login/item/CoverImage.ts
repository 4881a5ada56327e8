/** Background picture of the login screen. It fills the whole display, and its centre is always in the middle. */
import { Image, stage } from '../../../../engine';
import { ScreenAdapter } from '../../../../framework/ScreenAdapter';

/** Minimum height of the picture on the screen, in layout pixels. It doesn't depend on the resolution of the file. */
const PAINTED_HEIGHT = 1624;
/**
 * `wideSkin` is shown if the display is more than this many times as wide as the game's screens. On such displays, too
 * much of `tallSkin` would be cut off.
 */
const WIDE = 1.03;

export class CoverImage extends Image {
  /** Picture for phones. */
  tallSkin = '';
  /** Picture for displays that are wider than the game's screens. */
  wideSkin = '';

  protected override onStaged(staged: boolean) {
    super.onStaged(staged);
    if (!staged) {
      stage.hooks.off('resize', this, this.fit);
      return;
    }
    stage.hooks.on('resize', this, this.fit);
    this.fit();
  }

  protected override onResize() {
    super.onResize();
    this.fill();
  }

  private fit() {
    const isWide = ScreenAdapter.renderW > ScreenAdapter.contentW * WIDE;
    // Keeps a picture that the platform has set.
    if ([this.tallSkin, this.wideSkin, ''].includes(this.skin)) this.skin = isWide ? this.wideSkin : this.tallSkin;
    // Screens end above the phone's home bar, but this picture also fills the space behind it.
    this.centerY = ScreenAdapter.footH / 2;
    this.fill();
  }

  private fill() {
    const { width, height } = this;
    if (!width || !height) return;
    const { renderW, renderH } = ScreenAdapter;
    // Unlike `scale.set()`, these setters also centre the picture again.
    this.scaleX = this.scaleY = Math.max(PAINTED_HEIGHT / height, renderW / width, renderH / height);
  }
}
