/** How the files on their way fare: who can do without them needn't wait for a line that brings nothing. */
import { clock } from '../Clock';
import { timer } from '../Timer';
import type { Turn } from './FileQueue';

/** After so many milliseconds without a byte, files don't come. */
const SILENCE = 3000;
/** The same, once the line has been silent and nothing has come since. */
const DOUBT = 1000;
/** What may be needed later; nobody waits for it. */
const LATER = 4;
/** Between two looks; one alone might fall between a file and the next that it asks for. */
const LOOK = 100;

export class Line {
  /** When something last came of each file; minus infinity while it waits for the line to come back. */
  private readonly files = new Map<Turn, number>();
  private isDoubtful = false;

  /** The file is asked for: its silence begins. */
  ask(file: Turn) {
    this.files.set(file, clock.now());
  }

  hear(file: Turn) {
    this.isDoubtful = false;
    this.ask(file);
  }

  lose(file: Turn) {
    if (this.files.has(file)) this.files.set(file, Number.NEGATIVE_INFINITY);
  }

  end(file: Turn) {
    this.files.delete(file);
  }

  /** Resolves once nothing more comes of any file, unless what she waits for is over by then. */
  async silence(isOver: () => boolean): Promise<null> {
    for (let looks = 0; looks < 2; ) {
      await new Promise((resolve) => timer.once(LOOK, {}, resolve));
      if (isOver()) break;
      looks = this.isSilent ? looks + 1 : 0;
    }
    return null;
  }

  private get isSilent(): boolean {
    const since = clock.now() - (this.isDoubtful ? DOUBT : SILENCE);
    const times = [...this.files].filter(([{ priority }]) => priority < LATER).map(([, time]) => time);
    if (!times.length || times.some((time) => time > since)) return false;
    this.isDoubtful ||= times.some(Number.isFinite);
    return true;
  }
}
