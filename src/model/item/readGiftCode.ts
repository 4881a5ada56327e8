/** Reads the data of a gift code (礼券), which the server sends as JSON. */
import { readJson } from '../../core/util/readJson';
import type { CdkInfo } from './ItemVO';

/** Reads the JSON in `ext`. Returns null if it is empty or invalid. */
export function readGiftCode(ext: string): CdkInfo | null {
  return readJson<CdkInfo | null>(ext, null);
}
