/**
 * One part of the saved game data, such as a feature's data for one player. Notices when the data changes, so that only
 * changed parts are saved.
 */
import { Watch } from './Watch';

export class Entry {
  /** JSON of the data at the last save. Undefined until the JSON is needed. */
  private before?: string;
  /** JSON of the data after its latest change. Undefined until the JSON is needed. */
  private present?: string;
  private isChanged = false;
  /**
   * True if an object was added to the data since the last save. Code that still holds the original object can change
   * it without `watch` noticing, so the JSON isn't cached.
   */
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

  /** The data as JSON; empty if there is none. */
  get text(): string {
    if (this.isOpen) return textOf(this.read());
    if (!this.isChanged) this.before ??= textOf(this.read());
    else this.present ??= textOf(this.read());
    return this.present ?? this.before ?? '';
  }

  /** The data as JSON. `reckon.ts` compares it to find out whether cached values must be calculated again. */
  get state() {
    return this.text;
  }

  /**
   * Called before each change, to keep the earlier data. `isWhole` is true if the new value is an object. `watch` may
   * miss later changes inside this object.
   */
  change(isWhole = false) {
    if (!this.isChanged) {
      this.before = this.text;
      this.isChanged = true;
      this.onChange(this);
    }
    this.present = undefined;
    this.isOpen ||= isWhole;
  }

  /** The data before its first change since the last save. */
  get earlier(): unknown {
    return this.before ? JSON.parse(this.before) : undefined;
  }

  /** True if the data differs from the last save. */
  get isNews() {
    return this.before !== this.text;
  }

  /** Marks the current data as saved. */
  settle() {
    this.before = this.isOpen ? undefined : this.present;
    this.present = undefined;
    this.isChanged = false;
    this.isOpen = false;
  }
}

const textOf = (value: unknown) => JSON.stringify(value) ?? '';
