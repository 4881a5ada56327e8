/** Classes by name, for what is opened or run by its name: screens, floating widgets, the guide's steps. */
import { classRegistry } from '../../engine';

type AnyClass<T> = new () => T;

export const REG = (name: string, type: AnyClass<unknown>) => classRegistry.add(name, type);

export const REQ = <T = any>(name: string) => classRegistry.get(name) as AnyClass<T> | undefined;

/** A new instance of the class, or nothing for an unknown name. */
export function INS<T = any>(name: string): T | undefined {
  const type = REQ<T>(name);
  return type && new type();
}
