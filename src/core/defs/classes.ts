/** Finds classes by name. Used to create screens, widgets and guide steps without importing their files. */
import { classRegistry } from '../../engine';

type AnyClass<T> = new () => T;

/** Registers a class under a name. */
export const REG = (name: string, type: AnyClass<unknown>) => classRegistry.add(name, type);

/** Returns the class with this name, or undefined if there is none. */
export const REQ = <T = any>(name: string) => classRegistry.get(name) as AnyClass<T> | undefined;

/** Creates an instance of the class with this name, or returns undefined if there is none. */
export function INS<T = any>(name: string): T | undefined {
  const type = REQ<T>(name);
  return type && new type();
}
