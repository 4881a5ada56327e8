/** Tests that the graphics card always has the right pixels for each text. An imitation of the card keeps them. */
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { InstructionSet, type Renderer, type Texture, TexturePool, type TextureSource } from 'pixi.js';
import { afterEach, expect, it } from 'vitest';
import { Label } from './Label';
import { TextPipe } from './TextPipe';

/** Returns the texture with which a label is drawn. */
const textureOf = (label: Label) =>
  (label as unknown as { _gpuData: { quads: { texture: Texture }[] }[] })._gpuData[1].quads[0].texture;

/** Keeps a copy of each canvas that was uploaded. Like PixiJS, ignores changed textures until they are first used. */
class Card {
  readonly pipe: TextPipe;
  private readonly uploaded = new Map<TextureSource, Canvas>();

  constructor() {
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
    if (this.uploaded.has(source)) return;
    source.on('update', this.upload, this);
    this.upload(source);
  }

  private upload(source: TextureSource) {
    const copy = createCanvas(source.pixelWidth, source.pixelHeight);
    if (source.resource) copy.getContext('2d').drawImage(source.resource, 0, 0);
    this.uploaded.set(source, copy);
  }

  losesContent() {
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
    const texture = textureOf(label);
    this.use(texture.source);
    const { x, y, width, height } = texture.frame;
    const pixels = this.uploaded.get(texture.source)!.getContext('2d').getImageData(x, y, width, height).data;
    const at = pixels.findIndex((value, index) => index % 4 === 3 && value === 255) - 3;
    return at < 0 ? 'nothing' : `rgb(${pixels.slice(at, at + 3).join(', ')})`;
  }
}

const labels: Label[] = [];
afterEach(() => {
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
  const colors = Array.from({ length: 100 }, (_, index) => `rgb(${index}, 0, 200)`);
  const all = colors.map((color) => underlined(color));
  const before = card.draws(all);
  card.losesContent();
  expect([before, card.draws(all)]).toEqual([colors, colors]);
});

it('uploads a changed text immediately if a new label has the same text', () => {
  const card = new Card();
  const changing = underlined('rgb(0, 0, 200)', '1');
  card.draws([changing]);
  changing.text = '2';
  card.pipe.addRenderable(underlined('rgb(0, 0, 200)', '2') as never, new InstructionSet());
  card.pipe.validateRenderable(changing as never);
  expect(card.colorOf(changing)).toBe('rgb(0, 0, 200)');
});

it('gives textures back to their pool with their usual alpha mode, because cached nodes use them, too', () => {
  const size = { width: 500, height: 30 };
  const usual = TexturePool.getOptimalTexture(size).source.alphaMode;
  const label = underlined('rgb(0, 0, 200)', '1'.repeat(40));
  new Card().draws([label]);
  const texture = textureOf(label);
  label.destroy();
  const reused = TexturePool.getOptimalTexture(size);
  expect([reused === texture, reused.source.alphaMode]).toEqual([true, usual]);
});
