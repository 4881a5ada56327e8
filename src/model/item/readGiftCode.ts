/** Reads what a gift's record says of its code. */
import type { CdkInfo } from './ItemVO';

/** Null where it says nothing, or nothing that can be read. */
export function readGiftCode(ext: string): CdkInfo | null {
  try {
    return ext ? JSON.parse(ext) : null;
  } catch {
    return null;
  }
}
