/**
 * Saves all data of the game server (the world) to a file, and later changes to a journal beside the file, so that a
 * crash loses nothing.
 */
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

/** When the journal has this many characters, the whole world is written again, and the journal is deleted. */
const FULL = 16 * 2 ** 20;

export class WorldFile {
  private readonly journalPath: string;
  private journal: number | undefined;
  private length = 0;

  constructor(private readonly path: string) {
    this.journalPath = `${path}.journal`;
  }

  /** Returns the world as it was last written, and the lines that were added to the journal since then. */
  read(): { whole: string | null; lines: string[] } {
    // If somebody has deleted the world's file to start anew, the journal must be ignored, too: it contains only later
    // changes.
    if (!existsSync(this.path)) return { whole: null, lines: [] };
    const lines = existsSync(this.journalPath) ? readFileSync(this.journalPath, 'utf8').split('\n') : [];
    // The last line is empty, or incomplete because the server was killed. No player has seen its changes.
    return { whole: readFileSync(this.path, 'utf8'), lines: lines.slice(0, -1) };
  }

  /** False if somebody has deleted the world or its journal while the server runs, for example with `git clean`. */
  get isThere() {
    return existsSync(this.path) && (this.journal === undefined || existsSync(this.journalPath));
  }

  /** True if it is time to write the whole world again. */
  get isFull() {
    return this.length > FULL;
  }

  /** Adds a line to the journal. */
  note(line: string) {
    this.journal ??= openSync(this.journalPath, 'a');
    const { size } = fstatSync(this.journal);
    try {
      appendFileSync(this.journal, `${line}\n`);
    } catch (error) {
      // An incomplete line would make the next one unreadable.
      ftruncateSync(this.journal, size);
      throw error;
    }
    this.length += line.length;
  }

  write(whole: string) {
    mkdirSync(dirname(this.path), { recursive: true });
    // Writes a new file and then renames it, so that a crash never leaves a half-written file. If a crash leaves the
    // old journal behind, it does no harm: the new file contains the same changes.
    writeFileSync(`${this.path}.new`, whole);
    renameSync(`${this.path}.new`, this.path);
    // Deletes the journal instead of emptying it, because another server process may still be writing to it.
    if (this.journal !== undefined) closeSync(this.journal);
    rmSync(this.journalPath, { force: true });
    this.journal = undefined;
    this.length = 0;
  }
}
