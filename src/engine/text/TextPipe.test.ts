/** Tests that the graphics card always has the right pixels for each text. An imitation of the card keeps them. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import {
  type BatchableSprite,
  InstructionSet,
  type Renderer,
  type Texture,
  TexturePool,
  type TextureSource,
} from 'pixi.js';
import { afterEach, expect, it } from 'vitest';
import { Label } from './Label';
import { TextPipe } from './TextPipe';

/** Returns the rectangles with which a label is drawn. */
const quadsOf = (label: Label) => (label as unknown as { _gpuData: { quads: BatchableSprite[] }[] })._gpuData[1].quads;

/** Keeps a copy of each canvas that was uploaded. Like PixiJS, ignores changed textures until they are first used. */
class Card {
  readonly pipe: TextPipe;
  uploads = 0;
  private readonly uploaded = new Map<TextureSource, Canvas>();

  constructor() {
    // Stands in for the parts of a renderer that the tests need. `initSource` leads to `use`, so a
    // source that the pipe initialises counts as an upload right away.
    this.pipe = new TextPipe({
      uid: 1,
      resolution: 1,
      gc: { now: 0, addResourceHash() {} },
      runners: { contextChange: { add() {} } },
      texture: { initSource: (source: TextureSource) => this.use(source) },
      renderPipes: { batch: { addToBatch() {} } },
    } as unknown as Renderer);
  }

  private use(source: TextureSource) {
    // Subscribing twice would run `upload` twice for each update and spoil the count in `uploads`.
    if (this.uploaded.has(source)) return;
    source.on('update', this.upload, this);
    this.upload(source);
  }

  private upload(source: TextureSource) {
    // A copy is needed because the pipe can paint on its canvas later. Such changes stay invisible
    // here until the source emits "update".
    const copy = createCanvas(source.pixelWidth, source.pixelHeight);
    if (source.resource) copy.getContext('2d').drawImage(source.resource, 0, 0);
    this.uploaded.set(source, copy);
    this.uploads++;
  }

  losesContent() {
    // Must run before `clear`, because the map holds the only list of sources. A listener left
    // behind would be added again by the next `use`.
    for (const source of this.uploaded.keys()) source.off('update', this.upload, this);
    this.uploaded.clear();
    this.pipe.contextChange();
  }

  /** Draws all labels in one frame, and returns the colour of each label. */
  draws(labels: Label[]) {
    const set = new InstructionSet();
    for (const label of labels) this.pipe.addRenderable(label as never, set);
    if (set.instructionSize) this.pipe.execute();
    return labels.map((label) => this.colorOf(label));
  }

  colorOf(label: Label) {
    const [{ texture }] = quadsOf(label);
    const pixels = this.pixelsOf(texture);
    // Finds the first fully opaque pixel by its alpha byte, then steps back to its red byte. If
    // the third pixel is the first opaque one, alpha is at 11 and the colour at 8 to 10. Without a
    // match, -1 - 3 gives -4, hence "nothing".
    const at = pixels.data().findIndex((value, index) => index % 4 === 3 && value === 255) - 3;
    return at < 0 ? 'nothing' : `rgb(${[...pixels.data().subarray(at, at + 3)].join(', ')})`;
  }

  pixelsOf({ source, frame }: Texture) {
    this.use(source);
    const part = createCanvas(frame.width, frame.height);
    part.getContext('2d').drawImage(this.uploaded.get(source)!, -frame.x, -frame.y);
    return part;
  }
}

const labels: Label[] = [];
afterEach(() => {
  // `splice(0)` also empties the list, so that no label is carried over into the next test.
  for (const label of labels.splice(0)) label.destroy();
});

/** Returns an underlined label. The line is visible even if the machine has no font. */
function underlined(color: string, text = '12345') {
  const label = Object.assign(new Label(text), { fontSize: 20, color, underline: true });
  labels.push(label);
  return label;
}

it('paints all texts again after the graphics card has lost its content', () => {
  const card = new Card();
  // Each label has its own red value, so a label that gets the pixels of another one is noticed.
  const colors = Array.from({ length: 100 }, (_, index) => `rgb(${index}, 0, 200)`);
  const all = colors.map((color) => underlined(color));
  const before = card.draws(all);
  card.losesContent();
  expect([before, card.draws(all)]).toEqual([colors, colors]);
});

it('uploads all new texts of a frame at once', () => {
  const card = new Card();
  const colors = ['rgb(200, 0, 0)', 'rgb(0, 200, 0)', 'rgb(0, 0, 200)'];
  const [first, second, late] = colors.map((color) => underlined(color));
  // The elements are evaluated from left to right, so `uploads` is read once after each frame: 1
  // for the first two labels together, then 2.
  const shown = [...card.draws([first, second]), card.uploads, ...card.draws([late]), card.uploads];
  expect(shown).toEqual([colors[0], colors[1], 1, colors[2], 2]);
});

it('uploads a changed text immediately if a new label has the same text', () => {
  const card = new Card();
  const changing = underlined('rgb(0, 0, 200)', '1');
  card.draws([changing]);
  changing.text = '2';
  card.pipe.addRenderable(underlined('rgb(0, 0, 200)', '2') as never, new InstructionSet());
  // `execute` is never called for this change, so the new pixels can't wait for it.
  card.pipe.validateRenderable(changing as never);
  expect(card.colorOf(changing)).toBe('rgb(0, 0, 200)');
});

it('gives textures back to their pool with their usual alpha mode, because cached nodes use them, too', () => {
  const size = { width: 500, height: 30 };
  // This texture isn't returned to the pool, so the label has to get a different one.
  const usual = TexturePool.getOptimalTexture(size).source.alphaMode;
  const label = underlined('rgb(0, 0, 200)', '1'.repeat(40));
  new Card().draws([label]);
  const texture = quadsOf(label)[0].texture;
  label.destroy();
  const reused = TexturePool.getOptimalTexture(size);
  // The first comparison gives the second its meaning: a texture that the label never used would
  // have the usual mode anyway.
  expect([reused === texture, reused.source.alphaMode]).toEqual([true, usual]);
});

it('cuts a text that is too wide for a texture, without changing a pixel', () => {
  // These 800 characters stay on one line, as wrapping is off. They exceed 4096 pixels if they are
  // wider than 5.12 pixels on average.
  const label = underlined('rgb(0, 0, 200)', '123456789 '.repeat(80));
  label.stroke = 3;
  const card = new Card();
  card.draws([label]);
  const [{ width, height, paint }] = label.parts();
  const [whole, joined] = [0, 0].map(() => createCanvas(Math.ceil(width), Math.ceil(height)).getContext('2d'));
  paint?.(whole as never, 1);
  for (const { texture, bounds } of quadsOf(label)) {
    expect(texture.source.pixelWidth).toBeLessThanOrEqual(4096);
    // Moves each rectangle from label coordinates to those of the canvas, which begins at the left
    // edge of the part. With a part at -4, a rectangle at 2044 is drawn at 2048.
    joined.drawImage(card.pixelsOf(texture), bounds.minX - label.parts()[0].x, 0);
  }
  expect(joined.canvas.data().equals(whole.canvas.data())).toBe(true);
});
