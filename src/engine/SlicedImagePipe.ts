/**
 * Extension of PixiJS that draws pictures with borders that don't stretch. Supports pictures whose transparent margins
 * were cut off in the atlas.
 */
import 'pixi.js/sprite-nine-slice';
import {
  ExtensionType,
  extensions,
  type InstructionPipe,
  type NineSliceGeometry,
  type NineSliceGeometryOptions,
  NineSliceSpritePipe,
  type Renderer,
  type Texture,
} from 'pixi.js';

/** Fields that a node needs so that `SlicedImagePipe` can draw it. */
export interface Sliced {
  _texture: Texture;
  slices(): NineSliceGeometryOptions;
}

interface GpuPicture {
  geometry: NineSliceGeometry;
  setTexture(texture: Texture): void;
}

// `_updateBatchableSprite` is private in PixiJS. This type allows us to override it.
const BasePipe = NineSliceSpritePipe as unknown as new (
  renderer: Renderer,
) => InstructionPipe<any> & { _updateBatchableSprite(node: Sliced, picture: GpuPicture): void };

class SlicedImagePipe extends BasePipe {
  static extension = { type: [ExtensionType.WebGLPipes, ExtensionType.WebGPUPipes], name: 'slicedImage' } as const;

  override _updateBatchableSprite(node: Sliced, picture: GpuPicture) {
    picture.geometry.update(node.slices());
    picture.setTexture(node._texture);
  }
}

extensions.add(SlicedImagePipe);
