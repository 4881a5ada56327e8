/**
 * Node that shows a picture, stretched to the size of the node. With `sizeGrid`, the borders of the picture don't
 * stretch.
 */
import './SlicedImagePipe';
import { Bounds, type NineSliceGeometryOptions, type Texture } from 'pixi.js';
import { loader } from './assets/Loader';
import { engineHooks } from './hooks';
import { Node } from './Node';
import { NodeEvent } from './NodeEvent';

const origin = { _x: 0, _y: 0 };
const noBorders = [0, 0, 0, 0];
/** Result of `slices()`. All pictures can share this object, because PixiJS reads its values immediately. */
const slices = { width: 0, height: 0, anchor: { x: 0, y: 0 } } as Required<NineSliceGeometryOptions>;

export class Image extends Node {
  override renderPipeId = '';
  /** Texture to draw. PixiJS's render pipes read this field and `_anchor`. */
  _texture: Texture | null = null;
  readonly _anchor = origin;

  private path = '';
  /** True while the picture at `path` is loading. Until then, the node shows the old picture. */
  private isLoading = false;
  private grid = '';
  /** Widths of the borders that don't stretch: top, right, bottom, left. */
  private borders = noBorders;
  private quad: Bounds | undefined;

  constructor(skin = '') {
    super();
    if (skin) this.skin = skin;
  }

  /**
   * Path or web address of the picture. An empty string shows nothing. The old picture stays until the new one has
   * loaded, so that buttons and backgrounds don't blink. If it would be wrong, call `hideOldPictures`.
   */
  get skin(): string {
    return this.path;
  }

  set skin(path: string) {
    const skin = path ?? '';
    if (skin === this.path || this.destroyed) return;
    this.path = skin;
    if (!skin) {
      this.show(null);
      return;
    }
    engineHooks.imageSet?.(skin, this);
    const held = loader.getTexture(skin);
    this.isLoading = !held;
    if (held) this.arrived(held);
    else loader.load(skin, { type: 'image', complete: () => this.late(skin) });
  }

  private late(skin: string) {
    if (this.destroyed || skin !== this.path) return;
    this.isLoading = false;
    const texture = loader.getTexture(skin);
    if (texture) this.arrived(texture);
    else this.show(null);
  }

  /** Shows nothing until the picture has loaded. */
  hideOld() {
    if (this.isLoading) this.show(null);
  }

  private arrived(texture: Texture) {
    this.show(texture);
    this.event(NodeEvent.Loaded, this);
  }

  get texture(): Texture | null {
    return this._texture;
  }

  /** Shows a texture directly, instead of loading a picture by its path. */
  set texture(texture: Texture | null) {
    if (this.destroyed) return;
    this.path = '';
    this.isLoading = false;
    this.show(texture);
  }

  /** Widths of the borders that don't stretch, as "top,right,bottom,left" in pixels of the picture. */
  get sizeGrid(): string {
    return this.grid;
  }

  set sizeGrid(grid: string) {
    this.grid = grid ?? '';
    const [top, right, bottom, left] = this.grid.split(',').map((part) => Math.max(0, Number(part) || 0));
    this.borders = [top, right ?? 0, bottom ?? 0, left ?? 0];
    this.choosePipe();
    this.onViewUpdate();
  }

  /** Shows a texture. Subclasses override this method to show only a part of the texture. */
  protected show(texture: Texture | null) {
    if (this._texture === texture) return;
    this._texture = texture;
    this.choosePipe();
    this.sizeChanged();
  }

  /** Returns the name of the PixiJS render pipe that draws the picture. */
  protected pipeName(): string {
    return this.borders.some((border) => border > 0) ? 'slicedImage' : 'sprite';
  }

  private choosePipe() {
    const pipe = this._texture ? this.pipeName() : '';
    if (pipe === this.renderPipeId) return;
    this.unload();
    this.renderPipeId = pipe;
    const group = this.renderGroup ?? this.parentRenderGroup;
    if (group) group.structureDidChange = true;
  }

  protected override contentWidth() {
    return this._texture?.width ?? super.contentWidth();
  }

  protected override contentHeight() {
    return this._texture?.height ?? super.contentHeight();
  }

  /**
   * Returns the size of the picture and of its borders, without the transparent margins that were cut off in the atlas.
   */
  slices(): NineSliceGeometryOptions {
    const { orig, trim } = this._texture!;
    const [top, right, bottom, left] = this.borders;
    const cutLeft = trim ? trim.x : 0;
    const cutTop = trim ? trim.y : 0;
    const cutRight = trim ? orig.width - trim.x - trim.width : 0;
    const cutBottom = trim ? orig.height - trim.y - trim.height : 0;
    slices.width = Math.max(1e-3, this.width - cutLeft - cutRight);
    slices.height = Math.max(1e-3, this.height - cutTop - cutBottom);
    slices.originalWidth = orig.width;
    slices.originalHeight = orig.height;
    slices.leftWidth = Math.max(0, left - cutLeft);
    slices.rightWidth = Math.max(0, right - cutRight);
    slices.topHeight = Math.max(0, top - cutTop);
    slices.bottomHeight = Math.max(0, bottom - cutBottom);
    slices.anchor.x = -cutLeft / slices.width;
    slices.anchor.y = -cutTop / slices.height;
    slices.trim = trim ?? null;
    return slices;
  }

  /**
   * Area of the node that the texture covers. It is smaller than the node if transparent margins were cut off in the
   * atlas.
   */
  get visualBounds(): Bounds {
    this.quad ??= new Bounds();
    const { width, height } = this;
    const { orig, trim } = this._texture!;
    if (!trim) this.quad.set(0, 0, width, height);
    else {
      const x = width / orig.width;
      const y = height / orig.height;
      this.quad.set(trim.x * x, trim.y * y, (trim.x + trim.width) * x, (trim.y + trim.height) * y);
    }
    return this.quad;
  }

  protected override onDestroy() {
    this._texture = null;
  }
}

/**
 * Call this when a node has got the pictures of something else, such as another player. Pictures that are still loading
 * then leave their places empty, instead of showing the old ones.
 */
export function hideOldPictures(node: Node) {
  if (node instanceof Image) node.hideOld();
  for (const child of node.children) hideOldPictures(child as Node);
}
