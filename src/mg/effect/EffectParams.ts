/** Describes an effect: its file, location and look. Don't keep the object, because `EffectHelper` uses it again. */
import type { Point } from '../../core/util/MathUtil';
import { ObjPool, ObjPoolVO } from '../../framework/ObjPool';

export class EffectParams extends ObjPoolVO {
  /** Path in the folder for effects, without an extension. */
  path = '';
  x = 0;
  y = 0;
  /** Any text, such as "lighter", makes the effect brighten what is behind it. Empty for normal drawing. */
  blendMode = '';
  loop = false;
  /** True if a skeleton disappears after playing once, false if it stays in its last pose. */
  autoRemove = true;
  /** Name of the skeleton's motion. If it is empty, the first one plays. */
  name = '';
  rate = 1;

  static create(path: string, position: Point, blendMode = '', loop = false, autoRemove = true): EffectParams {
    const { x, y } = position;
    return Object.assign(ObjPool.it.getObj(EffectParams), { path, x, y, blendMode, loop, autoRemove });
  }

  static recover(params: EffectParams) {
    params.recycleSelf();
  }

  setName(name: string): this {
    this.name = name;
    return this;
  }

  override onRecycle() {
    Object.assign(this, empty);
  }
}

const empty = new EffectParams();
