/**
 * Picture that is divided into cells of equal size. Shows one cell by its index, or plays all cells as an animation.
 */
import type { Texture } from 'pixi.js';
import { FrameStrip } from './anim/FrameStrip';
import { cellsOf } from './assets/cells';

export class Clip extends FrameStrip {
  private sheet: Texture | null = null;
  private columns = 1;
  private rows = 1;

  constructor(skin = '', clipX = 1, clipY = 1) {
    super();
    this.columns = clipX;
    this.rows = clipY;
    if (skin) this.skin = skin;
  }

  /** Number of columns in the picture. */
  get clipX() {
    return this.columns;
  }

  set clipX(value: number) {
    this.columns = Math.max(1, Number(value) || 1);
    this.show(this.sheet);
  }

  /** Number of rows in the picture. */
  get clipY() {
    return this.rows;
  }

  set clipY(value: number) {
    this.rows = Math.max(1, Number(value) || 1);
    this.show(this.sheet);
  }

  protected override show(sheet: Texture | null) {
    this.sheet = sheet;
    this.setFrames(sheet ? cellsOf(sheet, this.columns, this.rows) : []);
  }
}
