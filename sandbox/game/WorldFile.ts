/** The file in which a world is kept, with a journal beside it: what stands there is safe however the server ends. */
import {
  appendFileSync,
  closeSync,
  existsSync,
  fstatSync,
  ftruncateSync,
  mkdirSync,
  openSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { dirname } from 'node:path';

/** From this length on the journal is taken into the file. */
const FULL = 16 * 2 ** 20;

export class WorldFile {
  private readonly journalPath: string;
  private journal: number | undefined;
  private length = 0;

  constructor(private readonly path: string) {
    this.journalPath = `${path}.journal`;
  }

  /** The whole as it was written last, and the lines that were noted since. */
  read(): { whole: string | null; lines: string[] } {
    // The journal only continues the file. If somebody deleted the file to start anew, the journal must not bring back a part.
    if (!existsSync(this.path)) return { whole: null, lines: [] };
    const lines = existsSync(this.journalPath) ? readFileSync(this.journalPath, 'utf8').split('\n') : [];
    // A line without its end was cut off, and nobody had heard of it.
    return { whole: readFileSync(this.path, 'utf8'), lines: lines.slice(0, -1) };
  }

  /** True when it is time to write the whole again. */
  note(line: string) {
    this.journal ??= openSync(this.journalPath, 'a');
    const { size } = fstatSync(this.journal);
    try {
      appendFileSync(this.journal, `${line}\n`);
    } catch (error) {
      // Half a line would spoil the next one.
      ftruncateSync(this.journal, size);
      throw error;
    }
    this.length += line.length;
    return this.length > FULL;
  }

  write(whole: string) {
    mkdirSync(dirname(this.path), { recursive: true });
    // Never half a file. Where the old journal outlives this, it only leads to the same again.
    writeFileSync(`${this.path}.new`, whole);
    renameSync(`${this.path}.new`, this.path);
    // A journal of its own: another server on the same file goes on in the old one.
    if (this.journal !== undefined) closeSync(this.journal);
    rmSync(this.journalPath, { force: true });
    this.journal = undefined;
    this.length = 0;
  }
}
