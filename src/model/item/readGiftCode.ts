/** Reads what a gift's record says of its code. */
import { readJson } from '../../core/util/readJson';
import type { CdkInfo } from './ItemVO';

/** Null where it says nothing, or nothing that can be read. */
export function readGiftCode(ext: string): CdkInfo | null {
  return readJson<CdkInfo | null>(ext, null);
}
