/**
 * Wraps plain data in proxies that report each change, however deep it is in the data.
 * Reading a stored object returns its proxy, which isn't `===` to the original. So compare objects by their ids.
 */
type Data = Record<string, any>;

/** The original data of each proxy. */
const shown = new WeakMap<object, object>();

/**
 * Returns the original data, which is faster to read than the proxy. Don't change it, because the change wouldn't be
 * noticed.
 */
export const dataOf = <T extends object>(view: T): Readonly<T> => (shown.get(view) as T | undefined) ?? view;

const isData = (value: unknown): value is Data => typeof value === 'object' && value !== null;

export class Watch implements ProxyHandler<Data> {
  private readonly views = new WeakMap<object, object>();

  /**
   * `changes` is called before each change. Its `isWhole` is true if the new value is an object, not a number or text.
   * This `Watch` also reports changes inside nested objects, unless `watchOf` returns another one for their key.
   */
  constructor(
    private readonly changes: (key: string, isWhole?: boolean) => void,
    private readonly watchOf: (key: string) => Watch = () => this,
  ) {}

  /** Returns the proxy for an object, always the same one. */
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

/** Replaces proxies in a new value by their original data. */
function plain(value: unknown): unknown {
  if (!isData(value)) return value;
  const data = shown.get(value);
  if (data) return data;
  for (const [key, part] of Object.entries(value)) if (isData(part)) value[key] = plain(part);
  return value;
}
