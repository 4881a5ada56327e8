/**
 * Shows a number or a short text with pictures of its characters. `skin` is one picture that contains all characters,
 * and `sheet` lists them in the same order.
 */
import type { Texture } from 'pixi.js';
import { Quad } from './anim/QuadPipe';
import { cellsOf } from './assets/cells';
import { Image } from './Image';

const shifts = { left: 0, center: 0.5, right: 1 };

export class FontClip extends Image {
  /** Textured rectangles to draw, one for each character of the text. `QuadPipe.ts` draws them. */
  quads: Quad[] = [];
  private strip: Texture | null = null;
  private shown: Texture[] = [];
  private characters = '0123456789';
  private text = '';
  private gap = 0;
  private side: keyof typeof shifts = 'left';

  constructor(skin = '', sheet = '') {
    super();
    if (sheet) this.sheet = sheet;
    if (skin) this.skin = skin;
  }

  /** Characters that the picture `skin` contains, from left to right. A space starts the next row of the picture. */
  get sheet() {
    return this.characters;
  }

  set sheet(value: string) {
    this.characters = String(value);
    this.arrange();
  }

  /** Text to show. Characters that the picture `skin` doesn't contain are left out. */
  get value(): string {
    return this.text;
  }

  set value(value: string | number) {
    const text = String(value ?? '');
    if (text === this.text || this.destroyed) return;
    this.text = text;
    this.arrange();
  }

  /** Space between two characters, in layout pixels. */
  get spaceX() {
    return this.gap;
  }

  set spaceX(value: number) {
    this.gap = Number(value) || 0;
    this.arrange();
  }

  /** Alignment of the text, if the node is wider than the text. */
  get align() {
    return this.side;
  }

  set align(value: keyof typeof shifts) {
    this.side = value;
    this.arrange();
  }

  protected override pipeName() {
    return 'quads';
  }

  protected override show(texture: Texture | null) {
    this.strip = texture;
    this.arrange();
    super.show(texture);
  }

  private arrange() {
    if (this.destroyed) return;
    this.shown = this.cells();
    this.quads = this.shown.map((cell, index) => this.quads[index] ?? new Quad(cell));
    this.sizeChanged();
  }

  private cells(): Texture[] {
    if (!this.strip) return [];
    const rows = this.characters.split(' ');
    const columns = Math.max(...rows.map((row) => row.length));
    const cells = cellsOf(this.strip, columns, rows.length);
    const shown: Texture[] = [];
    for (const character of this.text) {
      const row = rows.findIndex((characters) => characters.includes(character));
      if (row >= 0) shown.push(cells[row * columns + rows[row].indexOf(character)]);
    }
    return shown;
  }

  protected override onResize() {
    let x = (this.width - this.contentWidth()) * (shifts[this.side] ?? 0);
    this.shown.forEach((cell, index) => {
      this.quads[index]?.show(cell, x, 0);
      x += cell.width + this.gap;
    });
  }

  protected override contentWidth() {
    return this.shown.reduce((width, cell) => width + cell.width + this.gap, this.shown.length ? -this.gap : 0);
  }

  protected override contentHeight() {
    return this.shown[0]?.height ?? 0;
  }
}
