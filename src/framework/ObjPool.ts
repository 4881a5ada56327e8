/** Pool of objects that are used again, so that fewer new ones are created. */
import { single } from './single';

type PooledClass<T> = new () => T;

export class ObjPool {
  static get it() {
    return single(this);
  }

  private readonly free = new Map<PooledClass<unknown>, unknown[]>();

  /**
   * Returns a used object or a new one. Used objects can contain old values, so the caller must set all fields it
   * needs.
   */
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

/** Base class of objects that an object pool keeps for reuse. `onRecycle` must reset all fields. */
export abstract class ObjPoolVO {
  abstract onRecycle(): void;

  /** Returns the object to the pool. It must not be used afterwards. */
  recycleSelf() {
    this.onRecycle();
    ObjPool.it.giveBack(this);
  }
}
