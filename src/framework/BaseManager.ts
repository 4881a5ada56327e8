/** The base of managers that are reached through `ins()`. */
import { single } from './single';

export abstract class BaseManager {
  static ins<T>(this: new () => T): T {
    return single(this);
  }
}
