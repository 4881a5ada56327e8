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
import { dirname, relative } from 'node:path';
import { StartError } from './StartError';

export class SavedFile {
  constructor(private readonly path: string) {}

  /** False if there is no file yet, or if somebody has deleted it. */
  get isThere() {
    return existsSync(this.path);
  }

  /** Returns the file's content, or null if there is no file. */
  read() {
    return this.isThere ? readSaved(this.path, () => JSON.parse(readFileSync(this.path, 'utf8'))) : null;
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

/** Runs `read`, which reads a saved file. If it fails, the start ends with a message that names the file. */
export function readSaved<T>(path: string, read: () => T): T {
  try {
    return read();
  } catch (error) {
    const file = relative('', path);
    const fault = error instanceof SyntaxError ? 'is damaged' : `can't be read (${(error as Error).message})`;
    throw new StartError(`${file} ${fault}. To start without its data, move ${file}* away.`);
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
