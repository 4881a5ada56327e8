/** Loads files for classes that don't use the engine's loader directly. */
import { loader, type ResType } from '../engine';

export class MGUtils {
  /** Resolves when all files have loaded or failed. Returns true if none failed. */
  static load(urls: string | readonly string[], type?: ResType): Promise<boolean> {
    return loader.loadAsync(urls, { type });
  }
}
