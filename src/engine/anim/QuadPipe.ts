/**
 * Extension of PixiJS that draws nodes made of many textured rectangles, such as skeletons or numbers whose digits
 * are small pictures.
 */
import {
  type Batch,
  type Batcher,
  type BLEND_MODES,
  Bounds,
  type DefaultBatchableQuadElement,
  ExtensionType,
  extensions,
  type InstructionSet,
  Matrix,
  type Renderer,
  type Texture,
} from 'pixi.js';
import type { Node } from '../Node';

/** Rectangle with a texture, a position in its node, and a tint of its own. */
export class Quad implements DefaultBatchableQuadElement {
  readonly matrix = new Matrix();
  readonly bounds = new Bounds();
  /** Red, green, blue and alpha from 0 to 1. The node's tint is multiplied by them. */
  tint: readonly number[] = [1, 1, 1, 1];
  additive = false;

  // Fields that PixiJS needs to combine rectangles into one draw call.
  readonly batcherName = 'default';
  readonly topology = 'triangle-list';
  readonly packAsQuad = true;
  readonly attributeSize = 4;
  readonly indexSize = 6;
  readonly roundPixels = 0;
  readonly transform = new Matrix();
  color = 0xffffffff;
  blendMode: BLEND_MODES = 'normal';
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher: Batcher = null as never;
  _batch: Batch = null as never;

  constructor(public texture: Texture) {}

  /** Shows a texture so that the top left corner of its untrimmed picture is at x, y. */
  show(texture: Texture, x = 0, y = 0) {
    this.texture = texture;
    const { x: left, y: top, width, height } = texture.trim ?? { x: 0, y: 0, ...sizeOf(texture) };
    this.bounds.set(x + left, y + top, x + left + width, y + top + height);
  }
}

function sizeOf({ orig }: Texture) {
  return { width: orig.width, height: orig.height };
}

/** Node that consists of textured rectangles. Its `quads` are ordered from back to front. */
export interface QuadNode extends Node {
  readonly quads: Quad[];
}

/**
 * Rectangles that PixiJS currently draws for a node. If the node's own list differs, the draw calls are built again.
 */
class Drawn {
  quads: Quad[] = [];

  destroy() {
    this.quads = [];
  }
}

type View = QuadNode & { _gpuData: Record<number, Drawn> };

class QuadPipe {
  static readonly extension = { type: [ExtensionType.WebGLPipes, ExtensionType.WebGPUPipes], name: 'quads' } as const;

  constructor(private readonly renderer: Renderer) {}

  addRenderable(node: View, instructions: InstructionSet) {
    node._gpuData[this.renderer.uid] ??= new Drawn();
    const drawn = node._gpuData[this.renderer.uid];
    drawn.quads = node.quads.slice();
    for (const quad of drawn.quads) {
      place(quad, node);
      this.renderer.renderPipes.batch.addToBatch(quad, instructions);
    }
  }

  updateRenderable(node: View) {
    for (const quad of node._gpuData[this.renderer.uid]?.quads ?? []) {
      place(quad, node);
      quad._batcher.updateElement(quad);
    }
  }

  /** Returns true if PixiJS must build the draw calls again. */
  validateRenderable(node: View): boolean {
    const drawn = node._gpuData[this.renderer.uid]?.quads;
    if (drawn?.length !== node.quads.length) return true;
    return node.quads.some(
      (quad, index) =>
        quad !== drawn[index] ||
        quad.blendMode !== blendOf(quad, node) ||
        !quad._batcher.checkAndUpdateTexture(quad, quad.texture),
    );
  }

  destroy() {}
}

function blendOf(quad: Quad, node: View): BLEND_MODES {
  return quad.additive ? 'add' : node.groupBlendMode;
}

function place(quad: Quad, node: View) {
  quad.transform.appendFrom(quad.matrix, node.groupTransform);
  quad.blendMode = blendOf(quad, node);
  quad.color = tinted(node.groupColorAlpha, quad.tint);
}

/** Multiplies a colour by a tint. The bytes of the colour are alpha, blue, green and red. */
function tinted(color: number, [red, green, blue, alpha]: readonly number[]): number {
  if (red === 1 && green === 1 && blue === 1 && alpha === 1) return color;
  const r = (color & 0xff) * red;
  const g = ((color >>> 8) & 0xff) * green;
  const b = ((color >>> 16) & 0xff) * blue;
  const a = (color >>> 24) * alpha;
  return ((a << 24) | (b << 16) | (g << 8) | r) >>> 0;
}

extensions.add(QuadPipe);
