/** Draws pictures with fixed borders; where an atlas cut empty margins off, the borders are drawn shorter by them. */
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

/** What this pipe needs of a node. */
export interface Sliced {
  _texture: Texture;
  slices(): NineSliceGeometryOptions;
}

interface GpuPicture {
  geometry: NineSliceGeometry;
  setTexture(texture: Texture): void;
}

// The base keeps the step that differs here to itself.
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
