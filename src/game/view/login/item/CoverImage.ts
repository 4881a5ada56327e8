/** The login's picture: covers the whole screen, past the page's edges, with the merchant always in its middle. */
import { Image, stage } from '../../../../engine';
import { ScreenAdapter } from '../../../../framework/ScreenAdapter';

/** What is painted for the cover is so high in points of the page, however many pixels it has. */
const PAINTED_HEIGHT = 1624;
/** From here on the picture for phones would be cut too much. */
const WIDE = 1.03;

export class CoverImage extends Image {
  tallSkin = '';
  /** For screens that are wider than the page. */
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
    // A channel's own picture stays.
    if ([this.tallSkin, this.wideSkin, ''].includes(this.skin)) this.skin = isWide ? this.wideSkin : this.tallSkin;
    // The page ends above the home bar, the picture doesn't.
    this.centerY = ScreenAdapter.footH / 2;
    this.fill();
  }

  private fill() {
    const { width, height } = this;
    if (!width || !height) return;
    const { renderW, renderH } = ScreenAdapter;
    // One by one: each places the picture's middle anew.
    this.scaleX = this.scaleY = Math.max(PAINTED_HEIGHT / height, renderW / width, renderH / height);
  }
}
