/** Queue for downloads: limits how many run at once, starts the urgent ones first, and retries those that fail. */

/**
 * Place of a file in the download queue. Files with the smallest `priority` number are the most urgent and start first.
 * The number may change while the file waits.
 */
export interface Turn {
  priority: number;
  /** True if the file is no longer needed. */
  cancelled: boolean;
}

interface Waiting {
  turn: Turn;
  start: () => void;
}

export class FileQueue {
  parallel = 10;
  retries = 1;
  private running = 0;
  private readonly waiting: Waiting[] = [];

  /** Runs `fetch` when it is the file's turn. Resolves to null if all attempts fail. */
  async run(url: string, turn: Turn, fetch: () => Promise<unknown>): Promise<unknown> {
    await new Promise<void>((start) => {
      this.waiting.push({ turn, start });
      this.next();
    });
    try {
      return await this.attempt(url, turn, fetch);
    } finally {
      this.running--;
      this.next();
    }
  }

  private async attempt(url: string, turn: Turn, fetch: () => Promise<unknown>): Promise<unknown> {
    let reason: unknown;
    for (let tries = 0; tries <= this.retries; tries++) {
      if (turn.cancelled) return null;
      try {
        return await fetch();
      } catch (error) {
        reason = error;
      }
    }
    if (!turn.cancelled) console.warn(`can't load ${url}`, reason);
    return null;
  }

  private next() {
    while (this.running < this.parallel && this.waiting.length) {
      let first = 0;
      this.waiting.forEach(({ turn }, index) => {
        if (turn.priority < this.waiting[first].turn.priority) first = index;
      });
      this.running++;
      this.waiting.splice(first, 1)[0].start();
    }
  }
}
