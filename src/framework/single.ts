/** The one instance of a class, made at its first use; `static get it()` of every manager ends here. */
const instances = new Map<new () => unknown, unknown>();

export function single<T>(type: new () => T): T {
  let instance = instances.get(type) as T | undefined;
  if (instance === undefined) {
    instance = new type();
    instances.set(type, instance);
  }
  return instance;
}

/** Forgets every instance, so that each test starts a client of its own. */
export function forgetSingles() {
  instances.clear();
}
