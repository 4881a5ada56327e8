/** What an effect shall look like; the effect player gives the record back once the effect stands. */
import type { Point } from '../../core/util/MathUtil';
import { ObjPool, ObjPoolVO } from '../../framework/ObjPool';

export class EffectParams extends ObjPoolVO {
  /** Within the effects' folders, without an ending. */
  path = '';
  x = 0;
  y = 0;
  /** "lighter" adds its light to what lies below. */
  blendMode = '';
  loop = false;
  /** Whether a skeleton goes away when it has played once, or stands still at its end. */
  autoRemove = true;
  /** The skeleton's motion; the first one by default. */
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
