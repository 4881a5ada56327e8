/** One layer of the stage. It is as large as a full screen, and taps go through it where it is empty. */
import { Node } from '../../../engine';
import { ELayerType } from './ELayerType';

export class Layer extends Node {
  static create(type: ELayerType, container: Node): Layer {
    const layer = new Layer();
    layer.name = ELayerType[type];
    layer.mouseThrough = true;
    layer.left = layer.right = layer.top = layer.bottom = 0;
    container.addChild(layer);
    return layer;
  }
}
