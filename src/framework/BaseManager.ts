/** Base class of managers. Each manager class has one instance, which `ins()` returns. */
import { single } from './single';

export abstract class BaseManager {
  static ins<T>(this: new () => T): T {
    return single(this);
  }
}
