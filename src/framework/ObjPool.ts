/** Hands out used records again instead of making new ones. */
import { single } from './single';

type PooledClass<T> = new () => T;

export class ObjPool {
  static get it() {
    return single(this);
  }

  private readonly free = new Map<PooledClass<unknown>, unknown[]>();

  /** An instance out of the pool, or a new one; the caller sets every field it uses. */
  getObj<T>(type: PooledClass<T>): T {
    return (this.free.get(type)?.pop() as T | undefined) ?? new type();
  }

  giveBack(object: object) {
    const type = object.constructor as PooledClass<unknown>;
    const list = this.free.get(type);
    if (!list) this.free.set(type, [object]);
    else if (!list.includes(object)) list.push(object);
  }
}

/** The base of pooled records: `onRecycle` puts every field back to its empty value. */
export abstract class ObjPoolVO {
  abstract onRecycle(): void;

  /** Gives the record back; the holder drops it. */
  recycleSelf() {
    this.onRecycle();
    ObjPool.it.giveBack(this);
  }
}
