/** What changes as one: what a feature keeps, for a player or for all, a player's own fields, or the times. */
import { Watch } from './Watch';

export class Entry {
  /** As it was when everything was kept last; unknown until somebody asks. */
  private before?: string;
  /** As it is since its last change; unknown until somebody asks. */
  private present?: string;
  private isChanged = false;
  /** Something was put in whole: whoever made it may go on changing it, unnoticed. */
  private isOpen = false;
  readonly watch = new Watch((_, isWhole) => this.change(isWhole));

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
    if (this.isOpen) return textOf(this.read());
    if (!this.isChanged) this.before ??= textOf(this.read());
    else this.present ??= textOf(this.read());
    return this.present ?? this.before ?? '';
  }

  /** For what is reckoned from it. */
  get state() {
    return this.text;
  }

  /** It is about to. */
  change(isWhole = false) {
    if (!this.isChanged) {
      this.before = this.text;
      this.isChanged = true;
      this.onChange(this);
    }
    this.present = undefined;
    this.isOpen ||= isWhole;
  }

  /** What it was before it changed. */
  get earlier(): unknown {
    return this.before ? JSON.parse(this.before) : undefined;
  }

  get isNews() {
    return this.before !== this.text;
  }

  /** From now on it is as it is. */
  settle() {
    this.before = this.isOpen ? undefined : this.present;
    this.present = undefined;
    this.isChanged = false;
    this.isOpen = false;
  }
}

const textOf = (value: unknown) => JSON.stringify(value) ?? '';
