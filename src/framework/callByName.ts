/** Calls into classes that a lower room can't import, or that come with a later part of the script. */
import { classRegistry, reportLater } from '../engine';
import type { Classes } from '../gen/classes';
import { AppFacade } from './AppFacade';

/** A call as data: the class, its operation (of the class, its one instance or its registered proxy), the arguments. */
export type NamedCall = readonly [className: string, operation: string, ...args: unknown[]];

/** What answers for a class: the class itself, its one instance or its proxy. */
type Owner<Name extends keyof Classes> = Classes[Name] & Classes[Name]['prototype'];
type Args<Member> = Member extends (...args: infer A) => unknown ? A : [];
type Result<Member> = Member extends (...args: any[]) => infer R ? R : Member;

/** Held to the class's own types. Nothing answers before its part of the script is in. */
export function callByName<Name extends keyof Classes, Member extends keyof Owner<Name>>(
  name: Name,
  operation: Member,
  ...args: Args<Owner<Name>[Member]>
): Result<Owner<Name>[Member]> | undefined {
  return callNamed(name, operation as string, ...args) as Result<Owner<Name>[Member]> | undefined;
}

/** Runs a call that is kept as data. `names.test.ts` (`src/start/`) holds these to what stands. */
export function callNamed(...[name, operation, ...args]: NamedCall): unknown {
  const owner = ownerOf(name, operation);
  return owner && perform(owner, name, operation, args);
}

/** One that stands without the operation is a fault: it goes into the log, and the player plays on. */
export function perform(owner: any, name: string, operation: string, args: readonly unknown[]) {
  if (typeof owner[operation] === 'function') return owner[operation](...args);
  // What a class keeps is asked for like what it does.
  if (operation in owner) return owner[operation];
  reportLater(new Error(`${name} lacks the operation ${operation}, which is called by name`));
  return undefined;
}

/** Who answers a call, if anybody stands. */
export function ownerOf(name: string, operation: string): any {
  const proxy = AppFacade.it.retrieveProxy(name);
  if (proxy) return proxy;
  const type = classRegistry.get(name) as any;
  if (!type || operation in type) return type;
  return ('it' in type ? type.it : type.ins?.()) ?? type;
}
