/** A picture: a texture or the file it comes from, stretched to the node's box, with borders that keep their size where a grid is set. */
import 'pixi.js/sprite-nine-slice';
import { Bounds, type Texture } from 'pixi.js';
import { loader } from './assets/Loader';
import { engineHooks } from './hooks';
import { Node } from './Node';
import { NodeEvent } from './NodeEvent';

const origin = { x: 0, y: 0, _x: 0, _y: 0 };

export class Image extends Node {
  override renderPipeId = '';
  /** What PixiJS's pipes read. */
  _texture: Texture | null = null;
  readonly anchor = origin;
  readonly _anchor = origin;
  leftWidth = 0;
  rightWidth = 0;
  topHeight = 0;
  bottomHeight = 0;

  private path = '';
  private grid = '';
  private quad: Bounds | undefined;

  constructor(skin = '') {
    super();
    if (skin) this.skin = skin;
  }

  /** The picture's logical path or web address, as set; "" shows nothing. */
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
    if (held) this.arrived(held);
    else loader.load(skin, { type: 'image', complete: () => this.late(skin) });
  }

  private late(skin: string) {
    if (this.destroyed || skin !== this.path) return;
    const texture = loader.getTexture(skin);
    if (texture) this.arrived(texture);
  }

  private arrived(texture: Texture) {
    this.show(texture);
    this.event(NodeEvent.Loaded, this);
  }

  get texture(): Texture | null {
    return this._texture;
  }

  /** Shows a texture that has no path of its own. */
  set texture(texture: Texture | null) {
    if (this.destroyed) return;
    this.path = '';
    this.show(texture);
  }

  /** "top,right,bottom,left" in points of the picture: the borders that don't stretch. */
  get sizeGrid(): string {
    return this.grid;
  }

  set sizeGrid(grid: string) {
    this.grid = grid ?? '';
    const [top = 0, right = 0, bottom = 0, left = 0] = this.grid.split(',').map((part) => Number(part) || 0);
    this.topHeight = top;
    this.rightWidth = right;
    this.bottomHeight = bottom;
    this.leftWidth = left;
    this.choosePipe();
    this.onViewUpdate();
  }

  private show(texture: Texture | null) {
    if (this._texture === texture) return;
    this._texture = texture;
    this.choosePipe();
    this.sizeChanged();
  }

  private choosePipe() {
    const sliced = this.topHeight || this.rightWidth || this.bottomHeight || this.leftWidth;
    const pipe = this._texture ? (sliced ? 'nineSliceSprite' : 'sprite') : '';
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

  get originalWidth() {
    return this._texture?.width ?? 0;
  }

  get originalHeight() {
    return this._texture?.height ?? 0;
  }

  get trim() {
    return this._texture?.trim ?? null;
  }

  /** Where the pixels lie in the node's box: a trimmed picture leaves its margins free. */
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
