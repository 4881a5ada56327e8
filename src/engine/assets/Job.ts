/** One file on its way, for all who asked for it. */
export class Job {
  cancelled = false;
  /** Whether the content stays in the loader. */
  keep = false;
  /** The file this one can't go on without. */
  waitsFor: Job | undefined;
  /** Null when the file can't be had. */
  readonly result: Promise<unknown>;
  settle: (content: unknown) => void = () => {};
  private readonly listeners: ((part: number) => void)[] = [];

  constructor(public priority: number) {
    this.result = new Promise((resolve) => {
      this.settle = resolve;
    });
  }

  /** Somebody else asks for the same: the most urgent one counts. */
  join(priority: number, keep: boolean, progress?: (part: number) => void) {
    this.keep ||= keep;
    if (progress) this.listeners.push(progress);
    this.hurry(priority);
  }

  /** From 0 to 1. */
  report(part: number) {
    for (const listener of this.listeners) listener(part);
  }

  private hurry(priority: number) {
    this.priority = Math.min(this.priority, priority);
    this.waitsFor?.hurry(priority);
  }
}
