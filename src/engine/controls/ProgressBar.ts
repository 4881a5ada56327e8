/** Progress bar that fills from left to right. Its value is between 0 and 1. */
import type { Texture } from 'pixi.js';
import { type Callback, runCallback } from '../Handler';
import { Image } from '../Image';
import { NodeEvent } from '../NodeEvent';
import { partOf } from './parts';

export class ProgressBar extends Image {
  /** Runs with the new value whenever it changes. */
  changeHandler: Callback | null = null;
  /** Picture of the filled part. */
  readonly bar = new Image();
  private part = 0;

  constructor(skin = '') {
    super();
    this.addChild(this.bar);
    this.bar.on(NodeEvent.Loaded, this, this.onResize);
    if (skin) this.skin = skin;
  }

  override get skin() {
    return super.skin;
  }

  override set skin(skin: string) {
    super.skin = skin;
    this.bar.skin = partOf(super.skin, 'bar');
  }

  override get sizeGrid() {
    return super.sizeGrid;
  }

  override set sizeGrid(grid: string) {
    super.sizeGrid = grid;
    this.bar.sizeGrid = grid;
  }

  get value() {
    return this.part;
  }

  set value(value: number) {
    const part = Math.max(0, Math.min(1, Number(value) || 0));
    if (part === this.part || this.destroyed) return;
    this.part = part;
    this.onResize();
    this.event(NodeEvent.Change, part);
    runCallback(this.changeHandler, part);
  }

  protected override show(texture: Texture | null) {
    super.show(texture);
    this.onResize();
  }

  /** Resizes the filled part. If its picture is smaller than the background, a margin stays free around it. */
  protected override onResize() {
    const { bar, texture } = this;
    const filling = bar.texture;
    const edgeX = filling && texture ? Math.max(0, (texture.width - filling.width) / 2) : 0;
    const edgeY = filling && texture ? Math.max(0, (texture.height - filling.height) / 2) : 0;
    bar.visible = this.part > 0;
    bar.pos(edgeX, edgeY).size((this.width - edgeX * 2) * this.part, this.height - edgeY * 2);
  }
}
