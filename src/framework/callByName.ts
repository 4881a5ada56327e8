/**
 * Calls methods of classes by name. This is for classes in higher layers, which can't be imported here, and for classes
 * in script files that load later.
 */
import { classRegistry, reportLater } from '../engine';
import type { Classes } from '../gen/classes';
import { AppFacade } from './AppFacade';

/**
 * Method call that is stored as data: class, method and arguments. The method can belong to the class, to its single
 * instance or to a proxy.
 */
export type NamedCall = readonly [className: string, operation: string, ...args: unknown[]];

/** Members of a class and of its instances, which can all be called by name. */
type Owner<Name extends keyof Classes> = Classes[Name] & Classes[Name]['prototype'];
type Args<Member> = Member extends (...args: infer A) => unknown ? A : [];
type Result<Member> = Member extends (...args: any[]) => infer R ? R : Member;

/**
 * Calls a method by name; the compiler checks the name and the arguments. Returns undefined if the class isn't loaded
 * yet.
 */
export function callByName<Name extends keyof Classes, Member extends keyof Owner<Name>>(
  name: Name,
  operation: Member,
  ...args: Args<Owner<Name>[Member]>
): Result<Owner<Name>[Member]> | undefined {
  return callNamed(name, operation as string, ...args) as Result<Owner<Name>[Member]> | undefined;
}

/** Runs a call that is stored as data. `src/start/names.test.ts` checks that the methods of all such calls exist. */
export function callNamed(...[name, operation, ...args]: NamedCall): unknown {
  const owner = ownerOf(name, operation);
  return owner && perform(owner, name, operation, args);
}

/** Calls a method of an object. If the method is missing, reports an error and lets the game continue. */
export function perform(owner: any, name: string, operation: string, args: readonly unknown[]) {
  if (typeof owner[operation] === 'function') return owner[operation](...args);
  // Properties can be read by name as well.
  if (operation in owner) return owner[operation];
  reportLater(new Error(`${name} lacks the operation ${operation}, which is called by name`));
  return undefined;
}

/**
 * Returns the object that has this method: a proxy, a class or its single instance. Undefined if the class isn't
 * loaded.
 */
export function ownerOf(name: string, operation: string): any {
  const proxy = AppFacade.it.retrieveProxy(name);
  if (proxy) return proxy;
  const type = classRegistry.get(name) as any;
  if (!type || operation in type) return type;
  return ('it' in type ? type.it : type.ins?.()) ?? type;
}
