/** Reads the data of a gift code (礼券), which the server sends as JSON. */
import { readJson } from '../../core/util/readJson';
import type { CdkInfo } from './ItemVO';

/** Returns null if there is no data, or if it can't be read. */
export function readGiftCode(ext: string): CdkInfo | null {
  return readJson<CdkInfo | null>(ext, null);
}
