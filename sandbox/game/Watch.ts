/**
 * Shows plain data so that whoever changes it, however deep, is noticed without a word.
 * What was just put in is read as another object: tell the two apart by an id, not by `===` or `includes`.
 */
type Data = Record<string, any>;

/** The data behind each view. */
const shown = new WeakMap<object, object>();

/** Quicker to read through, and as it is: nobody may change it. */
export const dataOf = <T extends object>(view: T): Readonly<T> => (shown.get(view) as T | undefined) ?? view;

const isData = (value: unknown): value is Data => typeof value === 'object' && value !== null;

export class Watch implements ProxyHandler<Data> {
  private readonly views = new WeakMap<object, object>();

  /**
   * Hears of a change just before it, and whether something is put in whole that its maker may still hold; `watchOf`
   * says who watches what lies within, where that is somebody else.
   */
  constructor(
    private readonly changes: (key: string, isWhole?: boolean) => void,
    private readonly watchOf: (key: string) => Watch = () => this,
  ) {}

  /** The same one for the same data. */
  view<T extends object>(data: T): T {
    let view = this.views.get(data) as T | undefined;
    if (!view) {
      view = new Proxy(data, this) as T;
      this.views.set(data, view);
      shown.set(view, data);
    }
    return view;
  }

  get(data: Data, key: string) {
    const watch = this.watchOf(key);
    const value = data[key];
    return isData(value) ? watch.view(value) : value;
  }

  set(data: Data, key: string, value: unknown) {
    this.changes(key, isData(value));
    data[key] = plain(value);
    return true;
  }

  deleteProperty(data: Data, key: string) {
    this.changes(key);
    return delete data[key];
  }
}

/** What is put in may hold views of what was there. */
function plain(value: unknown): unknown {
  if (!isData(value)) return value;
  const data = shown.get(value);
  if (data) return data;
  for (const [key, part] of Object.entries(value)) if (isData(part)) value[key] = plain(part);
  return value;
}
