/** Lets ten files through at once, the urgent ones first, and asks a second time for those that fail. */

interface Waiting {
  priority: number;
  start: () => void;
}

export class FileQueue {
  parallel = 10;
  retries = 1;
  private running = 0;
  private readonly waiting: Waiting[] = [];

  /** Runs a fetch when its turn comes; gives null once every try has failed. `wanted` false skips what is left. */
  async run(url: string, priority: number, fetch: () => Promise<unknown>, wanted: () => boolean): Promise<unknown> {
    await this.turn(priority);
    try {
      return await this.attempt(url, fetch, wanted);
    } finally {
      this.running--;
      this.next();
    }
  }

  private async attempt(url: string, fetch: () => Promise<unknown>, wanted: () => boolean): Promise<unknown> {
    let reason: unknown;
    for (let tries = 0; tries <= this.retries; tries++) {
      if (!wanted()) return null;
      try {
        return await fetch();
      } catch (error) {
        reason = error;
      }
    }
    console.warn(`can't load ${url}`, reason);
    return null;
  }

  private turn(priority: number): Promise<void> {
    return new Promise((start) => {
      const before = this.waiting.findIndex((other) => other.priority > priority);
      this.waiting.splice(before < 0 ? this.waiting.length : before, 0, { priority, start });
      this.next();
    });
  }

  private next() {
    while (this.running < this.parallel && this.waiting.length) {
      this.running++;
      this.waiting.shift()!.start();
    }
  }
}
