/**
 * Keeps a single instance of each class, created when it is first needed. Managers use `single` in `static get it()`.
 */
const instances = new Map<new () => unknown, unknown>();

export function single<T>(type: new () => T): T {
  let instance = instances.get(type) as T | undefined;
  if (instance === undefined) {
    instance = new type();
    instances.set(type, instance);
  }
  return instance;
}

/** Deletes the single instances of all classes, so that each test can start a new client. */
export function forgetSingles() {
  instances.clear();
}
