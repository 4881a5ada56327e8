/** What changes as one: what a feature keeps, for a player or for all, a player's own fields, or the times. */
import { Watch } from './Watch';

export class Entry {
  /** As it was when everything was kept last; unknown until somebody asks. */
  private before?: string;
  private isChanged = false;
  readonly watch = new Watch(() => this.change());

  constructor(
    readonly playerId: number,
    readonly feature: string,
    private readonly read: () => unknown,
    private readonly onChange: (entry: Entry) => void,
    isNew = false,
  ) {
    if (isNew) this.before = '';
  }

  /** Empty for what isn't there. */
  get text(): string {
    if (this.isChanged) return textOf(this.read());
    this.before ??= textOf(this.read());
    return this.before;
  }

  /** It is about to. */
  change() {
    if (this.isChanged) return;
    this.before = this.text;
    this.isChanged = true;
    this.onChange(this);
  }

  /** What it was before it changed. */
  get earlier(): unknown {
    return this.before ? JSON.parse(this.before) : undefined;
  }

  /** From now on it is as it is; true where that is news. */
  settle() {
    const { before, text } = this;
    this.isChanged = false;
    this.before = text;
    return before !== text;
  }
}

const textOf = (value: unknown) => JSON.stringify(value) ?? '';
