/**
 * Watches the connection while files load. If no more data arrives, the game stops waiting for files that it can do
 * without.
 */
import { clock } from '../Clock';
import { timer } from '../Timer';
import type { Turn } from './FileQueue';

/** Milliseconds without any data after which the connection counts as down. */
const SILENCE = 3000;
/** Shorter limit that replaces `SILENCE` after the connection was down, until data arrives again. */
const DOUBT = 1000;
/** Priority of files that may be needed later. Checks of the connection ignore them, because nobody waits for them. */
const LATER = 4;
/**
 * Milliseconds between two checks of the connection. If no data has arrived for `SILENCE` milliseconds, a second check
 * must confirm that the connection is down, because the first check may fall between two requests.
 */
const LOOK = 100;

export class Line {
  /**
   * Time when each file was requested, or when its latest data arrived. Minus infinity if the request has failed and
   * will be repeated.
   */
  private readonly files = new Map<Turn, number>();
  private isDoubtful = false;

  /** Called when a file is requested. */
  ask(file: Turn) {
    this.files.set(file, clock.now());
  }

  /** Called when data arrives for a file. */
  hear(file: Turn) {
    this.isDoubtful = false;
    this.ask(file);
  }

  /** Called when the request for a file has failed. */
  lose(file: Turn) {
    if (this.files.has(file)) this.files.set(file, Number.NEGATIVE_INFINITY);
  }

  /** Called when a file has loaded or is given up. */
  end(file: Turn) {
    this.files.delete(file);
  }

  /** Resolves when the connection is down, or when `isOver` returns true. */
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
