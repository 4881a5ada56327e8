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
  openSync,
  readFileSync,
  rmSync,
} from 'node:fs';
import { dirname } from 'node:path';
import { flushFolder, readSaved, SavedFile } from '../SavedFile';

/** When the journal has this many characters, the whole world is written again, and the journal is deleted. */
const FULL = 16 * 2 ** 20;

export class WorldFile {
  private readonly whole: SavedFile;
  private readonly journalPath: string;
  private journal: number | undefined;
  private length = 0;

  constructor(path: string) {
    this.whole = new SavedFile(path);
    this.journalPath = `${path}.journal`;
  }

  /** Returns the world as it was last written, and what the lines contain that were added to the journal since then. */
  read(): { whole: object | null; lines: any[] } {
    const whole = this.whole.read();
    // If somebody has deleted the world's file to start anew, the journal must be ignored, too: it contains only later
    // changes.
    if (!whole || !existsSync(this.journalPath)) return { whole, lines: [] };
    return readSaved(this.journalPath, () => {
      const lines = readFileSync(this.journalPath, 'utf8').split('\n');
      // The last line is empty, or incomplete because the server was killed. No player has seen its changes.
      return { whole, lines: lines.slice(0, -1).map((line) => JSON.parse(line)) };
    });
  }

  /** False if somebody has deleted the world or its journal while the server runs, for example with `git clean`. */
  get isThere() {
    return this.whole.isThere && (this.journal === undefined || existsSync(this.journalPath));
  }

  /** True if it is time to write the whole world again. */
  get isFull() {
    return this.length > FULL;
  }

  /** Adds a line to the journal. If `flush` is true, waits until the journal is on the disk. */
  note(line: string, flush: boolean) {
    const journal = this.journal ?? this.openJournal();
    const { size } = fstatSync(journal);
    try {
      appendFileSync(journal, `${line}\n`, { flush });
    } catch (error) {
      // An incomplete line would make the next one unreadable.
      ftruncateSync(journal, size);
      throw error;
    }
    this.length += line.length;
  }

  private openJournal() {
    this.journal = openSync(this.journalPath, 'a');
    flushFolder(dirname(this.journalPath));
    return this.journal;
  }

  /** Writes the whole world, and deletes the journal. */
  write(whole: string) {
    // If a crash leaves the old journal behind, it does no harm: the new file contains the same changes.
    this.whole.write(whole);
    // Deletes the journal instead of emptying it, because another server process may still be writing to it.
    if (this.journal !== undefined) closeSync(this.journal);
    rmSync(this.journalPath, { force: true });
    this.journal = undefined;
    this.length = 0;
  }
}
