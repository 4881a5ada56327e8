/** The framework's own helpers. */
import { loader, type ResType } from '../engine';

export class MGUtils {
  /** Resolves once every file has arrived or failed; the loader then holds what arrived. */
  static load(urls: string | readonly string[], type?: ResType): Promise<boolean> {
    return loader.loadAsync(urls, { type });
  }
}
