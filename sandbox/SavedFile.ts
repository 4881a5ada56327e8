/** A JSON file that is always replaced as a whole, so that neither a crash nor a power cut leaves an incomplete one. */
import {
  closeSync,
  existsSync,
  fsyncSync,
  mkdirSync,
  openSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { dirname } from 'node:path';

export class SavedFile {
  constructor(private readonly path: string) {}

  /** False if there is no file yet, or if somebody has deleted it. */
  get isThere() {
    return existsSync(this.path);
  }

  /** Returns the file's content, or null if there is no file. */
  read() {
    return this.isThere ? JSON.parse(readFileSync(this.path, 'utf8')) : null;
  }

  write(text: string, mode?: number) {
    const [folder, draft] = [dirname(this.path), `${this.path}.new`];
    mkdirSync(folder, { recursive: true });
    try {
      writeFileSync(draft, text, { mode, flush: true });
      renameSync(draft, this.path);
    } finally {
      // On a full disk, an incomplete draft would take the space that other files need.
      rmSync(draft, { force: true });
    }
    flushFolder(folder);
  }
}

/** Waits until the names of new and renamed files in this folder are on the disk. */
export function flushFolder(folder: string) {
  const handle = openSync(folder, 'r');
  try {
    fsyncSync(handle);
  } catch {
    // Some file systems can't do this for folders.
  } finally {
    closeSync(handle);
  }
}
