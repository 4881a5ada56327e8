/** A file that is being loaded, shared by all callers that have requested it. */
export class Job {
  cancelled = false;
  /** True if the loader keeps the content after loading. */
  keep = false;
  /** Job of another file that must load first, such as the atlas of a picture. */
  waitsFor: Job | undefined;
  /** Content of the file, or null if it can't be loaded. */
  readonly result: Promise<unknown>;
  settle: (content: unknown) => void = () => {};
  private readonly listeners: ((part: number) => void)[] = [];

  constructor(public priority: number) {
    this.result = new Promise((resolve) => {
      this.settle = resolve;
    });
  }

  /** Adds another caller that requests this file. If callers give different priorities, the most urgent one counts. */
  join(priority: number, keep: boolean, progress?: (part: number) => void) {
    this.keep ||= keep;
    if (progress) this.listeners.push(progress);
    this.hurry(priority);
  }

  /** Tells all `listeners` how much of the file has loaded, from 0 to 1. */
  report(part: number) {
    for (const listener of this.listeners) listener(part);
  }

  private hurry(priority: number) {
    this.priority = Math.min(this.priority, priority);
    this.waitsFor?.hurry(priority);
  }
}
