/** Contains the layers of the stage, in which all screens are shown, and fills the space around them with pictures. */
import { Image, loader, Node, stage } from '../../../engine';
import { ScreenAdapter } from '../../../framework/ScreenAdapter';
import { single } from '../../../framework/single';
import { LogEventConst } from '../../../runtime/log/LogEventConst';
import { ELayerType } from './ELayerType';
import { Layer } from './Layer';
import { ViewMgr } from './ViewMgr';

/** Minimum size of a gap to fill with a picture, in layout pixels. Smaller gaps are only rounding errors. */
const THINNEST_BAR = 0.01;

export class LayerMgr {
  static get it() {
    return single(this);
  }

  readonly spUpperSkinUrl1 = 'ui/preLoad/scale9_yst_01.png';
  readonly spUpperSkinUrl2 = 'ui/preLoad/scale9_yst_02.png';
  readonly container = new Node();
  imgSpUpper: Image | null = null;
  private readonly layers: Layer[] = [];
  private readonly bars = new Map<string, Image>();
  private fillsBars = false;

  init() {
    if (this.layers.length) return;
    const { container } = this;
    container.name = 'page';
    container.mouseThrough = true;
    stage.addChild(container);
    this.fit();
    for (let type = ELayerType.Scene; type <= ELayerType.Logo; type++)
      this.layers[type] = Layer.create(type, container);
    stage.hooks.on('resize', this, this.onStageResize);
  }

  getLayer(type: ELayerType) {
    return this.layers[type];
  }

  get sceneLayer() {
    return this.getLayer(ELayerType.Scene);
  }

  get mainUILayer() {
    return this.getLayer(ELayerType.MainUI);
  }

  get uiLayer() {
    return this.getLayer(ELayerType.UI);
  }

  get topLayer() {
    return this.getLayer(ELayerType.Top);
  }

  get guideLayer() {
    return this.getLayer(ELayerType.Guide);
  }

  get tipsLayer() {
    return this.getLayer(ELayerType.Tips);
  }

  get logoLayer() {
    return this.getLayer(ELayerType.Logo);
  }

  getContainerWidth() {
    return this.container.width;
  }

  getContainerHeight() {
    return this.container.height;
  }

  clear() {}

  /** Shows pictures in the gaps between the screens and the edges of the display. */
  fillWithImage() {
    this.fillsBars = true;
    const { container } = this;
    const width = container.displayWidth;
    const height = container.displayHeight;
    const below = ScreenAdapter.renderH - (container.y + height);
    const beside = ScreenAdapter.renderW - (container.x + width);
    // Height of the pictures "left" and "right" below. They also cover the area behind the phone's home bar.
    const long = height + ScreenAdapter.footH;
    this.fillBar('upper', container.y, this.spUpperSkinUrl1, (bar) =>
      across(bar, container.x, 0, width, container.y, true),
    );
    this.fillBar('lower', below, 'ui/preLoad/sp_lower.jpg', (bar) =>
      across(bar, container.x, container.y + height, width, below, false),
    );
    this.fillBar('left', container.x, 'ui/preLoad/sp_1.png', (bar) =>
      along(bar, container.x, container.y, container.x, long, false),
    );
    this.fillBar('right', beside, 'ui/preLoad/sp_1.png', (bar) =>
      along(bar, container.x + width, container.y, beside, long, true),
    );
    this.imgSpUpper = this.bars.get('upper') ?? null;
  }

  /**
   * Chooses the picture for the gap above the screens: one for the city and the guild, another one for all other
   * screens. Hides the pictures in all gaps until the first full screen opens.
   */
  changeSpUpper() {
    const top = ViewMgr.it.getTop();
    for (const bar of this.bars.values()) bar.visible = this.hasPage();
    if (!this.imgSpUpper || !top) return;
    const isCity = [LogEventConst.MAIN_CITY_VIEW, 'GuildMainView'].includes(top.getMediatorName());
    this.imgSpUpper.skin = isCity ? this.spUpperSkinUrl1 : this.spUpperSkinUrl2;
  }

  private hasPage() {
    return ViewMgr.it.hasFullScreen;
  }

  private fit() {
    const { container } = this;
    ScreenAdapter.adjust(container);
    container.x = (ScreenAdapter.renderW - container.displayWidth) / 2;
  }

  private onStageResize() {
    this.fit();
    if (this.fillsBars) this.fillWithImage();
    ViewMgr.it.fitScreens();
  }

  private fillBar(side: string, gap: number, skin: string, place: (bar: Image) => void) {
    if (gap < THINNEST_BAR) {
      this.bars.get(side)?.destroy();
      this.bars.delete(side);
      return;
    }
    loader.load(skin, {
      complete: () => {
        const bar = this.bars.get(side) ?? new Image();
        this.bars.set(side, bar);
        if (!bar.skin) bar.skin = skin;
        place(bar);
        bar.visible = this.hasPage();
        if (!bar.parent) stage.addChildAt(bar, 0);
        if (side === 'upper') this.imgSpUpper = bar;
      },
    });
  }
}

/** Fills the gap above or below the screens with a picture as wide as the screens and at least as high as the gap. */
function across(bar: Image, x: number, y: number, width: number, gap: number, endsAtEdge: boolean) {
  natural(bar);
  const scale = width / (bar.width || width);
  const height = Math.max(bar.height * scale, gap);
  bar.size(width, height);
  bar.pos(x, endsAtEdge ? gap - height : y);
}

/**
 * Fills the gap at one side of the screens with a picture as high as the screens and at least as wide as the gap. On
 * the right side, the picture is mirrored.
 */
function along(bar: Image, edge: number, y: number, gap: number, height: number, mirrored: boolean) {
  natural(bar);
  const scale = height / (bar.height || height);
  const width = Math.max(bar.width * scale, gap);
  bar.size(width, height);
  bar.scaleX = mirrored ? -1 : 1;
  bar.pos(mirrored ? edge + width : edge - width, y);
}

/** Gives the picture its original size. */
function natural(bar: Image) {
  bar.width = bar.height = Number.NaN;
}
